using Yearlight.Battle.Effects.Behaviours;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Battle.Effects;

/// <summary>What one definition sets off, in a fixed order, and the objects made for it in advance.</summary>
public sealed partial class EffectCtrl
{
    /// <summary>Plays a definition with all that it asks for, except what repeats too soon at one spot.</summary>
    public void doEffectImpl(EffectRunType runType, EffectParam? ev, EffectProps props)
    {
        if (ev == null) return;
        if (ev.isBackGround) runType = EffectRunType.BACKGROUND;
        if (!_effectRunModel.EffectTooOften(runType, ev, props.pos))
        {
            freeze(ev.freeze);
            if (ev.slowDown > 0) slowDown(ev.slowDown, 1 / ev.slowDownRate);
        }
        if (!_effectRunModel.DrawnTooOften(runType, ev, props.pos)) Show(runType, ev, props);
    }

    /// <summary>What is only seen and heard of an effect.</summary>
    private void Show(EffectRunType runType, EffectParam ev, EffectProps props)
    {
        float holdTime = props.holdTime == -1 ? ev.holdTime : props.holdTime;
        if (runType == EffectRunType.HIT) View.Tremble(props.target, ev.freeze);
        hitShake(ev.shake);
        hitFloorShake(ev.shakeFloor);
        shine(ev.shine, props.pos, ev.shineColor, ev.darkShine);
        if (ev.lightEffecTime > 0) lightEffect(ev.lightEffectType, ev.lightEffecTime);
        if (ev.cameraFocus > 0 && props.target != null) cameraEffect(new CameraEffectVO(CameraEffectType.FOCUS_ONE, props.target, ev.cameraFocus));
        if (ev.mapMaterial >= MapMaterialEffectType.Still) MapMaterial(ev.mapMaterial, holdTime);
        ShowVolume(ev.volumeEffect, props.pos);
        if (props.sound && ev.sound != null) View.SFX(ev.sound, ev.volume);
        WearMaterial(ev, props, holdTime);
        Spawn(runType, ev, props, holdTime);
    }

    private void ShowVolume(VolumeEffectSetVO? choice, Vector3 pos)
    {
        if (choice is { type: not (VolumeEffectType.UNSET or VolumeEffectType.CLEAR) }) View.volumeEffect(choice.Request(pos, priority: 1));
    }

    private void WearMaterial(EffectParam ev, EffectProps props, float holdTime)
    {
        if (ev.material == null || props.target == null) return;
        MaterialBehavior behavior = _effectBehaviorManager.Take<MaterialBehavior>(holdTime);
        behavior.Set(props.target, ev.material);
        _effectBehaviorManager.AddTargetBehavior(props.target, behavior);
    }

    private void Spawn(EffectRunType runType, EffectParam ev, EffectProps props, float holdTime)
    {
        if (ev.prefab == null) return;
        if (runType == EffectRunType.BACKGROUND) endEffects(EffectRunType.BACKGROUND);      // first the old one shows the stage, then the new one hides it
        if (GameFactory.createEffect(runType, ev, props.pos, ev.followDirect ? props.direct : 1, props.target) is not { } effect) return;
        if (effectContainer != null) effect.Owner.SetParent(effectContainer);
        effect.Ctrl = this;
        _effectRunModel.AddEffect(runType, effect);
        if (holdTime > 0) effect.StartEffect((Fix64)holdTime);
        else effect.StartEffect();
    }

    /// <summary>Makes the objects of the effect table before the fight, so that no logic frame has to.</summary>
    private void InitPrefabPool()
    {
        if (DEFINE is not { } define)
        {
            Log.Error("DEFINE is null!");
            return;
        }

        foreach ((EffectRunType type, EffectParam? effect) in define.All())
            if (type != EffectRunType.VOLUME || Settings.volmeEffect) GameCacheUtil.CacheEffect(effect, type);
        CacheFlashes(define);
    }

    private void CacheFlashes(EffectDefine define)
    {
        if (!Settings.baseLight) return;
        foreach ((Template? flash, int count) in new[]
                 {
                     (define.shineLite, 5), (define.shineMedium, 3), (define.shineHeavy, 2),
                     (define.darkShineLite, 5), (define.darkShineMedium, 3), (define.darkShineHeavy, 2),
                 })
            GameCacheUtil.CachePrefab(EffectConst.PREFIX_SHINE, flash, count, effectContainer);
    }
}
