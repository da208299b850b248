using Yearlight.Battle.Effects.Behaviours;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Fighters;
using Yearlight.Fighters.Combat;

namespace Yearlight.Battle.Effects;

/// <summary>
/// The fight's effect director. What decides the fight (freeze, slow motion, which effect plays) happens here in logic frames;
/// everything that is only seen or heard goes to the <see cref="View"/>.
/// </summary>
public sealed partial class EffectCtrl
{
    private readonly EffectMainManager _effectRunModel = new();
    private readonly EffectBehaviorManager _effectBehaviorManager;

    public EffectCtrl(IFightView view, FightContainers containers)
    {
        View = view;
        effectContainer = containers.Effects;
        bulletContainer = containers.Bullets;
        _effectBehaviorManager = new EffectBehaviorManager(this);
    }

    /// <summary>The director of the running fight; null between fights.</summary>
    public static EffectCtrl I { get; private set; } = null!;

    /// <summary>The common effects; there while a fight's assets are loaded.</summary>
    public static EffectDefine? DEFINE { get; set; }

    /// <summary>The lights that the platform configuration wants. This edition has one kind, so it changes nothing.</summary>
    public static Light2DType lightType { get; set; }

    public IFightView View { get; }

    public SceneObject? effectContainer { get; }

    /// <summary>Backgrounds fill the picture of whatever camera looks, so they need no place of their own.</summary>
    public SceneObject? bgEffectContainer => effectContainer;

    public SceneObject? bulletContainer { get; }

    public EffectMainManager EffectMainManager => _effectRunModel;

    private static GameSettingModel Settings => GlobalModel.I.gameSettingModel;

    /// <summary>Makes this the director of the fight and its effect objects in advance.</summary>
    public void Init()
    {
        I = this;
        InitPrefabPool();
    }

    /// <summary>One logic frame, before the sprites move.</summary>
    /// <param name="isRenderLogicOrUpdate">False when the mode lets the fight rest in this frame.</param>
    public void FixRender(bool isRenderLogicOrUpdate)
    {
        if (isRenderLogicOrUpdate) EndAbandoned();
        _effectBehaviorManager.Render(isRenderLogicOrUpdate);
        _effectRunModel.Render(isRenderLogicOrUpdate);
    }

    public void OnDestroy()
    {
        if (I == this) I = null!;
        _effectBehaviorManager.Destory();
        _effectRunModel.Clear();
    }

    /// <summary>Undoes every change of the whole fight and removes all effects: a fight or a sequence starts.</summary>
    public void clearAllEffects()
    {
        _performers.Clear();
        _effectBehaviorManager.StopAllEffectBehaviors();
        _effectRunModel.Clear();
        GameUtils.unLockAllGameObjectTimeScale();
    }

    public void doEffect(EffectRunType effectRunType, EffectParam? ev) => doEffect(effectRunType, ev, Vector3.Zero, 1, null, -1);

    /// <summary>Plays a definition at a place; -1 as time takes the definition's own.</summary>
    public void doEffect(EffectRunType effectRunType, EffectParam? ev, Vector3 pos, int direct, IGameSprite? target, float holdTime)
    {
        if (ev == null || (effectRunType == EffectRunType.VOLUME && !Settings.volmeEffect)) return;
        doEffectImpl(effectRunType, ev, new EffectProps(pos) { direct = direct, target = target, holdTime = holdTime });
    }

    /// <summary>The usual effect of a kind of hit.</summary>
    public void hitEffect(HitType hitType, Vector3 pos, IGameSprite target) =>
        doEffect(EffectRunType.HIT, DEFINE?.getHitEffect(hitType), pos, target.getDirect(), target, -1);

    /// <summary>The usual effect of a hit and what the hit itself adds. Who is hurt performs no longer.</summary>
    public void hitEffect(HitVO hitVO, Vector3 pos, IGameSprite target)
    {
        EndPerformance(target);
        hitEffect(hitVO.HitType, pos, target);
        HitEffectVO own = hitVO.hitEffect;
        doEffect(EffectRunType.HIT, own.effectParam, pos, target.getDirect(), target, -1);
        if (own.slowDown > 0) slowDown(own.slowDown, 0.5f);
        if (own.focusTarget > 0) cameraEffect(new CameraEffectVO(CameraEffectType.FOCUS_ONE, target, own.focusTarget));
    }

    /// <summary>A guarded hit. Bare hands guard a blade with an effect of their own.</summary>
    public void defenseEffect(HitType hitType, DefenseType type, Vector3 pos, IGameSprite target)
    {
        bool isBladeOnHand = type == DefenseType.Hand && hitType is HitType.Slash or HitType.SlashMedium or HitType.SlashHeady;
        HitType key = isBladeOnHand ? hitType + 10 : hitType;
        doEffect(EffectRunType.DEFENSE, DEFINE?.getDefenseEffect(key), pos, target.getDirect(), target, -1);
    }

    /// <summary>An aura that its target wears until it is ended; it is worn once.</summary>
    public void doEffectBuff(EffectParam? ev, IGameSprite target, int direct)
    {
        if (ev == null || _effectRunModel.HasEffect(EffectRunType.BUFF, ev, target)) return;
        doEffectImpl(EffectRunType.BUFF, ev, new EffectProps(target.getPosition()) { direct = direct, target = target, holdTime = 0 });
    }

    /// <summary>Calls up an effect that fights: the burst of energy.</summary>
    public void doFighterEffect(FighterEffectParam? effectParam, IGameSprite owner)
    {
        if (effectParam == null) return;
        GameCtrl.I.spritesCtrl.addFighterEffect(effectParam, owner, default)?.startWithEffectParam(effectParam);
    }

    /// <summary>Dust under a fighter's feet, or what a ghost leaves instead.</summary>
    public void walk(BaseFighter fighter) => fighter.PlayEffect(DEFINE?.walk, 1);

    public void tailShadow(Transform? transform, Colour colour, ShadowTailType tailType) => View.tailShadow(transform, colour, tailType);

    public void tailShadow(Transform? transform) => tailShadow(transform, new Colour(0, 0, 0, 0.01f), ShadowTailType.Default);

    public void endTailShadow(Transform? transform) => View.endTailShadow(transform);

    /// <summary>Ends everything that plays in a role.</summary>
    public void endEffects(EffectRunType effectRunType)
    {
        if (_effectRunModel.GetEffects(effectRunType) is not { } list) return;
        for (int i = 0; i < list.Count; i++)
        {
            try
            {
                list[i].EndEffect();
            }
            catch (Exception failure)
            {
                Log.Warning(failure.Message);
            }
        }
    }

    /// <summary>Ends what a sprite wears in a role, materials too; on request only some definitions.</summary>
    public void endEffect(EffectRunType effectRunType, IGameSprite? target)
    {
        if (target == null) return;
        _effectRunModel.EndTargetEffects(effectRunType, target);
        _effectBehaviorManager.TargetBehaviorFinish(target);
    }

    public void endEffect(EffectRunType effectRunType, IGameSprite? target, EffectParam ev)
    {
        if (target == null) return;
        _effectRunModel.EndTargetEffects(effectRunType, target, ev);
        _effectBehaviorManager.TargetBehaviorFinish(target, ev);
    }
}
