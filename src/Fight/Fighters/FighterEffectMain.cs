using Yearlight.Battle.Clips;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters;

/// <summary>A fighter that another one calls up and owns: a summon, a trap, a beam, or an assist.</summary>
public sealed class FighterEffectMain : BaseFighter
{
    private bool _isRenderFirstTime;
    private FZAssetParam? _fzParam;
    private AllowBeHitType _ownAllowBeHit = AllowBeHitType.ANY;

    public FighterEffectMain() => baseRunData = new FighterEffectRunVO(this);

    public enum EffectType
    {
        特效 = 0,
        辅助 = 1,
    }

    /// <summary>Played when it leaves.</summary>
    public EffectParam? outEffect { get; set; }

    /// <summary>Forces on it are forces on its owner.</summary>
    public bool applyForceToOwner { get; private set; }

    public EffectType effectType { get; private set; }

    /// <summary>What the owner was doing when it called.</summary>
    public FighterActionState fighterActionState { get; private set; } = FighterActionState.NORNAL;

    public FighterActionType fighterActionType { get; private set; } = FighterActionType.None;

    public FighterEffectParam? Param { get; private set; }

    public FighterEffectRunVO runData => (FighterEffectRunVO)baseRunData;

    /// <summary>The owner's idle count when it called; -1 without one.</summary>
    public int ownerMainIdleTimes { get; private set; } = -1;

    protected override string UuidPrefix => "FE-";

    public EffectType GetEffectType() => effectType;

    public FighterEffectParam? getEffectParam() => Param;

    public override bool IsAllowOutMap() => Param?.isAllowOutMap ?? false;

    public override bool ApplyReactionForce() =>
        Param is { applyForceToOwner: true } or { isHurtAble: true } || effectType == EffectType.辅助;

    public override void setOwner(IGameSprite? owner)
    {
        base.setOwner(owner);
        if (owner is BaseFighter fighter)
        {
            fighterActionState = fighter.state.actionState;
            fighterActionType = fighter.state.actionType;
        }
        getCtrl<FighterOwnerCtrl>()?.OnChangeOwner();
        ownerMainIdleTimes = getOwnerFighter()?.baseRunData.idleTimes ?? -1;
    }

    public void startWithEffectParam(FighterEffectParam p)
    {
        Param = p;
        _fzParam = null;
        _isRenderFirstTime = true;
        effectType = EffectType.特效;
        defaultApplyG = p.isApplyG;
        Movement?.setApplyG(p.isApplyG);        // none before its first set-up
        IsCheckBound = !p.isAllowOutMap;
        TakeOutEffect(p.outEffectSameAsIn, p.inEffect, p.outEffect);
        SetShadowVisible(p.hasShadow);
        if (p.sameAsOwnerRender && RenderOwner() is { } pace) GameUtils.lockGameObjectByOwner(this, pace);
        applyForceToOwner = p.applyForceToOwner;
        Begin(p.isCross, p.isHurtAble ? AllowBeHitType.ANY : AllowBeHitType.NEVER, p.hp);
    }

    public void startWithFZParam(FZAssetParam p)
    {
        _fzParam = p;
        Param = null;
        _isRenderFirstTime = true;
        effectType = EffectType.辅助;
        TakeOutEffect(p.outEffectSameAsIn, p.inEffect, p.outEffect);
        if (getOwnerFighter() is { } caller) caller.state.assisterActionState = AssisterActionState.INTRO;
        Begin(p.startCross, p.hurtAnimate != null ? AllowBeHitType.ANY : AllowBeHitType.NEVER, p.hp);
    }

    public override void Init()
    {
        base.Init();
        runData.init();
        playDefaultAnim();
    }

    public override void Render()
    {
        if (_isRenderFirstTime) setVisible(true);
        base.Render();
        if (_isRenderFirstTime)
        {
            _isRenderFirstTime = false;
            PlayEffect(Param?.inEffect ?? _fzParam?.inEffect, 1);
        }
        if (MC is { isPlayFinish: true } player && player.getAnimateCount() <= 1) RemoveSelf();
    }

    /// <summary>What it achieves counts for its owner.</summary>
    public override void hit(HitVO hitvo, IGameSprite target)
    {
        base.hit(hitvo, target);
        getOwner()?.hit(hitvo, target);
    }

    public override void AddHitHistory(HitVO hitvo)
    {
        if (effectType == EffectType.辅助) Actions.action.AddHitHistory(hitvo);
        else base.AddHitHistory(hitvo);
    }

    /// <summary>What cannot be hit stays so, whatever it does.</summary>
    public override void ResetAllStatus(ResetAllStatusOption? option = null)
    {
        base.ResetAllStatus(option);
        if ((option ?? ResetAllStatusOption.Default).clearAllowBeHit) isAllowBeHit = _ownAllowBeHit;
    }

    public override bool touchFloor(float floorY) => Param is not { isAllowOutFloor: true } && base.touchFloor(floorY);

    public override void idle()
    {
        base.idle();
        playDefaultAnim();
    }

    public override void onDie()
    {
        base.onDie();
        strenghCross = true;
    }

    public override void onDead() => RemoveSelf();

    public override void RemoveSelf()
    {
        if (!IsActive) return;      // two reasons to go may meet in one frame
        PlayEffect(outEffect, 1);
        if (effectType == EffectType.辅助 && getOwnerFighter() is { } caller) caller.state.assisterActionState = AssisterActionState.NONE;
        base.RemoveSelf();
        GameUtils.unlockGameObjectByOwner(this);
    }

    /// <summary>"idle" for ever, or else the only clip once.</summary>
    public void playDefaultAnim()
    {
        if (MC is not { } player || player.getAnimateCount() == 0) return;
        PlayParam play = player.hasAnimate("idle")
            ? PlayParam.Create("idle", isPlay: true, isLoop: true)
            : PlayParam.Create(player.getAnimateClip(0)!.Name);
        play.forcePlay = true;
        player.play(play);
    }

    protected override void ReturnedToPool()
    {
        playDefaultAnim();
        ResetAllStatus();
        Movement.stopMoveImmediately();
        Movement.ResetStatus();
        ClearCollsioningList();
    }

    protected override void initCtrls()
    {
        base.initCtrls();
        addCtrl(new FighterOwnerCtrl());
    }

    private void Begin(bool cross, AllowBeHitType allowed, int hp)
    {
        isCross = cross;
        strenghCross = false;
        isAllowBeHit = _ownAllowBeHit = allowed;
        Init();
        runData.hpMax = new Fix64(hp);
        runData.hp = runData.hpMax;
        isAlive = true;
        setVisible(false);      // until its first frame, which turns it the right way and brings the effect it comes with
    }

    private void TakeOutEffect(bool sameAsIn, EffectParam? inEffect, EffectParam? ownOutEffect) =>
        outEffect = sameAsIn ? inEffect : ownOutEffect ?? outEffect;

    /// <summary>Whose time it shares: the first up the line of owners that has a pace of its own.</summary>
    private IGameSprite? RenderOwner()
    {
        IGameSprite? candidate = getOwner();
        while (candidate is FighterEffectMain { Param.sameAsOwnerRender: true } effect) candidate = effect.getOwner();
        return candidate;
    }
}
