using System.Drawing;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Particles;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters;

/// <summary>What a fighter is open to, and how it comes back to standing.</summary>
public abstract partial class BaseFighter
{
    private AllowBeHitType _allowBeHitType = AllowBeHitType.ANY;
    private bool _isCross;
    private bool _disCross;
    private bool _strenghCross;

    /// <summary>It also pushes fighters of its own side.</summary>
    public bool disCrossSameTeam { get; set; }

    /// <summary>Platforms do not carry it.</summary>
    public bool isCrossAirGround { get; set; }

    /// <summary>
    /// Which hits may land; none while players have no control. Setting stores the fighter's own answer, and who sets it last has
    /// the say: a blow, a guard, a fall, a dash, an escape, an event of the clip. Each status reset opens the fighter again, and a special
    /// state repeats its own answer whenever it opens actions. What has to outlast all of them is <see cref="FighterMain.tempNoHurt"/>.
    /// </summary>
    public virtual AllowBeHitType isAllowBeHit
    {
        get => GameCtrl.GLOBAL_CONTROL_ABLE ? _allowBeHitType : AllowBeHitType.NEVER;
        set
        {
            _allowBeHitType = value;
            Hurt?.EndGap();      // the moment after an earlier blow must not open what says no now; none before the first set-up
        }
    }

    /// <summary>Passes through fighters.</summary>
    public virtual bool isCross
    {
        get => _isCross || assetSprite?.runBodyArea == null;
        set
        {
            _isCross = value;
            updateCrossState();
        }
    }

    /// <summary>Stands like a wall.</summary>
    public bool disCross
    {
        get => _disCross;
        set
        {
            _disCross = value;
            updateCrossState();
        }
    }

    /// <summary>Passes through everything.</summary>
    public bool strenghCross
    {
        get => _strenghCross;
        set
        {
            _strenghCross = value;
            updateCrossState();
        }
    }

    public AllowBeHitType allowBeHit() => isAllowBeHit;

    public virtual void hit(HitVO hitvo, IGameSprite target)
    {
        lastHitVO = hitvo;
        lastHitTarget = target;
        GameCtrl.I?.spritesCtrl.SortFront(this, target);
    }

    public virtual void beHit(HitVO hitvo, RectangleF hitRect)
    {
        lastHurtHitVO = hitvo;
        Hurt.behit(hitvo, hitRect);
    }

    /// <summary>Notes a hit that the current action deals, here and with the player fighter behind it.</summary>
    public virtual void AddHitHistory(HitVO hitvo)
    {
        Actions.action.AddHitHistory(hitvo);
        if (hitvo.ownerFighter is { } main && main != this) main.Actions.action.AddHitHistory(hitvo);
    }

    public virtual void ResetAllStatus(ResetAllStatusOption? option = null)
    {
        ResetAllStatusOption reset = option ?? ResetAllStatusOption.Default;
        if (reset.clearCross)
        {
            _isCross = _disCross = _strenghCross = isCrossAirGround = false;
            updateCrossState();
        }
        if (reset.clearAllowBeHit) isAllowBeHit = AllowBeHitType.ANY;
        if (reset.clearSpStatus) getCtrl<FighterMainActionCtrl>()?.EndSpState(doEndAction: false);
        if (reset.clearFzStatus) state.assisterActionState = AssisterActionState.NONE;
        lastHurtHitVO = null;
        state.clear(reset.statusOption);
        state.actionState = FighterActionState.NORNAL;
        if (reset.statusOption.clearSteelBody) Effects.updateSteelBodyEffect();
        baseRunData.onResetStatus();
        assetSprite?.resetAreas();
        setVisible(true);
        assetSprite?.onReset();
        for (int i = 0; i < _ctrls.Count; i++) _ctrls[i].onResetStatus();
        if (reset.clearTailShadow && assetSprite?.spriteTrial is { } trail) EffectCtrl.I?.endTailShadow(trail);
    }

    /// <summary>Back to standing: everything may start again.</summary>
    public virtual void idle()
    {
        Movement.moveLogic.Render();
        baseRunData.onIdle();
        ResetAllStatus();
        StopParticles(StopParticleSysType.Idle);
        for (int i = 0; i < _ctrls.Count; i++) _ctrls[i].onIdle();
    }

    /// <summary>Out of hit points; the body still has to fall.</summary>
    public virtual void onDie()
    {
        ResetAllStatus();
        isAllowBeHit = AllowBeHitType.NEVER;
        for (int i = 0; i < _ctrls.Count; i++) _ctrls[i].onFighterDie();
    }

    /// <summary>Lies dead.</summary>
    public virtual void onDead() { }

    public virtual bool touchFloor(float floorY)
    {
        state.isInAir = false;
        return true;
    }

    public virtual bool touchAirGround(float groundY)
    {
        if (isCrossAirGround) return false;
        state.isInAir = false;
        return true;
    }

    public void unTouchGround() => state.isInAir = true;

    /// <summary>Layer, and who gives way at a wall.</summary>
    protected void updateCrossState()
    {
        (string layer, int priority) =
            assetSprite?.runBodyArea == null || _strenghCross ? ("fighter_strengh_cross", 2)
            : _disCross ? ("fighter_discross", 10)
            : _isCross ? ("fighter_iscross", 1)
            : ("fighter", 0);
        TouchSideProvity = priority;
        int number = GameHost.I.World.Layers.Number(layer);
        if (_inited) SetLayer(number);
        else Owner.Layer = number;
    }
}
