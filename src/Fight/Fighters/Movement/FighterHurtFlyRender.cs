using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Utils;

namespace Yearlight.Fighters.Movement;

/// <summary>
/// What becomes of a fighter that a hit throws through the air: pose, flight, impact with a bounce or a heavy fall,
/// lying, getting up or dying. One step at a time; any status reset ends it.
/// </summary>
public sealed class FighterHurtFlyRender
{
    private static readonly Step[] Thrown = [Step.Fly, Step.WaitForGround, Step.HitFloor, Step.Lie, Step.StandUp];
    private static readonly Step[] Flying = [Step.WaitForGround, Step.HitFloor, Step.Lie, Step.StandUp];
    private static readonly Step[] Down = [Step.Lie, Step.StandUp];

    private const string FlightClip = "hurt_fly";
    private const int FlightStart = 0, FlightEnd = 18;
    private const int ImpactFrame = 21;
    private const int HopStart = 31, HopEnd = 39;
    private static readonly Fix64 ShortPause = new(0.03f), FallTime = new(0.4f);
    private static readonly Fix64 FlightDamping = new(0.03f), LeastFlightDamping = new(0.05f);
    private static readonly Fix64 BounceDamping = new(0.1f), BounceBrake = new(0.3f);

    private readonly PlayParamEvent _stoodUp;
    private BaseFighter? _fighter;
    private FighterMain? _fighterMain;
    private GameRenderMC? _mc;
    private FighterMoveCtrl? _moveCtrl;
    private Step[]? _steps;
    private int _nextStep;
    private Step _curStep;
    private Fix64 _renderDelay;
    private Fix64 _hurtYMax;
    private Fix64Vector2 _hurtVec;

    public FighterHurtFlyRender() => _stoodUp = StoodUp;

    private enum Step
    {
        None,
        Fly,
        WaitForGround,
        HitFloor,
        Lie,
        StandUp,
    }

    /// <summary>The flight came from a strong hit downwards: no bounce, no fast stand.</summary>
    public bool IsHeavyDownAttack { get; private set; }

    /// <summary>Flies freely; one that is held up floats.</summary>
    private bool IsAirborne => _fighter?.state.isInAir == true && _moveCtrl?.getApplyG() == true && hasHurtFlyAnimate();

    private static GameConfigModel Config => GlobalModel.I.gameConfigModel;

    public void init(BaseFighter fighter)
    {
        _fighter = fighter;
        _fighterMain = fighter as FighterMain;
        _mc = fighter.MC;
        _moveCtrl = fighter.Movement;
    }

    public bool hasHurtAnimate() => _mc?.hasAnimate(HurtPoses.Clip) ?? false;

    public bool hasHurtFlyAnimate() => _mc?.hasAnimate(FlightClip) ?? false;

    /// <summary>Shows the hit: on the ground by one of the hurt poses, while in the air nobody stands.</summary>
    public void hurtAnimate()
    {
        if (IsAirborne) Tumble();
        else HurtPoses.Play(_mc);
    }

    /// <summary>Throws the fighter; with the hit shown, the flight begins two frames later. Who lies in the air already does not stand up for it.</summary>
    public void hurtFly(Fix64 hitx, Fix64 hity, bool showBeHit)
    {
        if (_fighterMain is not { } fighter) return;
        bool isLying = IsAirborne;
        _moveCtrl?.stopMoveImmediately();
        _moveCtrl?.setApplyG(false);
        _hurtVec = new Fix64Vector2(hitx, hity);
        fighter.state.isHurtFlying = true;
        MakeUntouchable(fighter, FighterActionState.HURT_FLYING);
        if (!showBeHit) hurtFlyIng(fighter);
        else if (isLying) TumbleAway(fighter);
        else HurtPoses.Play(_mc);
        Begin(showBeHit ? Thrown : Flying);
    }

    /// <summary>Knocks the fighter down where it stands.</summary>
    public void hurtDown()
    {
        if (_fighterMain is not { } fighter) return;
        MakeUntouchable(fighter, FighterActionState.HURT_DOWN_TAN);
        ShowFlight(FlightEnd, HopStart);
        _renderDelay = FallTime;
        fighter.PlayEffect(EffectCtrl.DEFINE?.hitFloor, 1, bound: true);
        Begin(Down);
    }

    /// <summary>One logic frame: each step takes one frame to be taken up and one or more to be done.</summary>
    public void Render()
    {
        if (_fighterMain is not { } fighter) return;
        if (_steps == null) FollowLaunch(fighter);
        else if (_curStep == Step.None && _nextStep == _steps.Length) return;
        else if (_renderDelay > Fix64.Zero) _renderDelay -= GameUtils.getFixedGameDeltaTime();
        else if (_curStep == Step.None) _curStep = _steps[_nextStep++];
        else if (Do(_curStep, fighter)) _curStep = Step.None;
    }

    public void onResetStatus()
    {
        if (_steps == null) return;
        _steps = null;
        _curStep = Step.None;
        _renderDelay = Fix64.Zero;
    }

    public void onDestroy()
    {
        _steps = null;
        _fighter = _fighterMain = null;
        _mc = null;
        _moveCtrl = null;
    }

    private static void MakeUntouchable(FighterMain fighter, FighterActionState state)
    {
        fighter.isAllowBeHit = AllowBeHitType.NEVER;
        fighter.isCross = true;
        fighter.state.actionState = state;
    }

    private void Begin(Step[] steps)
    {
        _steps = steps;
        _nextStep = 0;
        _curStep = Step.None;
    }

    /// <summary>
    /// A hit that does not throw may still lift: its pose changes as the fighter leaves the ground, and a frame after it has come down.
    /// Whose hurt ends with the fall lands instead.
    /// </summary>
    private void FollowLaunch(FighterMain fighter)
    {
        if (fighter.state.isHurting && _moveCtrl?.IsLanding != true && IsAirborne != (_mc?.getCurrentStateName() == FlightClip)) hurtAnimate();
    }

    private bool Do(Step step, FighterMain fighter) => step switch
    {
        Step.Fly => hurtFlyIng(fighter),
        Step.WaitForGround => hurtFlyDownIng(fighter),
        Step.HitFloor => touchFloorIng(fighter),
        Step.Lie => fallDownIng(fighter),
        _ => standUp(fighter),
    };

    private bool hurtFlyIng(FighterMain fighter)
    {
        TumbleAway(fighter);
        IsHeavyDownAttack = _hurtVec.Y < (Fix64)Config.hitDownByHitY;
        if (!IsHeavyDownAttack && fighter.state.isInAir && _hurtVec.Y == Fix64.Zero) _hurtVec.Y = Fix64.One;
        _renderDelay = IsHeavyDownAttack ? Fix64.Zero : (Fix64)Config.hurtJumpTime;
        if (_moveCtrl != null)
        {
            _moveCtrl.stopMoveImmediately();
            Fix64 damping = Fix64.Max(_hurtVec.Y * FlightDamping, LeastFlightDamping);
            _moveCtrl.applyForce(_hurtVec, new Fix64Vector2(Fix64.Zero, damping));
            _moveCtrl.setApplyG(true);
        }
        _hurtYMax = fighter.GetPos().Y;
        return true;
    }

    private bool hurtFlyDownIng(FighterMain fighter)
    {
        _hurtYMax = Fix64.Max(_hurtYMax, fighter.GetPos().Y);
        if (fighter.state.isInAir) return false;
        ShowFlight(ImpactFrame, ImpactFrame);
        _renderDelay = ShortPause;
        fighter.state.actionState = FighterActionState.HURT_JUST_DOWN;
        return true;
    }

    private bool touchFloorIng(FighterMain fighter)
    {
        fighter.Hurt.clearTargetHits();
        if (IsHeavyDownAttack) FallHeavily(fighter);
        else Bounce(fighter);
        return true;
    }

    private void FallHeavily(FighterMain fighter)
    {
        _renderDelay = (Fix64)Config.hitDownTimeHeavy;
        Play("fall_down");
        fighter.state.actionState = FighterActionState.HURT_DOWN;
        _moveCtrl?.dampingForce(new Fix64Vector2(Fix64.Two, Fix64.Zero));
        fighter.PlayEffect(EffectCtrl.DEFINE?.hitFloorHeavy, 1, bound: true);
    }

    /// <summary>The higher the fall, the higher the bounce, within limits.</summary>
    private void Bounce(FighterMain fighter)
    {
        ShowFlight(HopStart, HopEnd);
        GameConfigModel config = Config;
        Fix64 up = Fix64.MinMax((_hurtYMax - fighter.GetPos().Y) * (Fix64)config.hitFloorTanRate,
            (Fix64)config.hitFloorTanMinY, (Fix64)config.hitFloorTanMaxY);
        if (_moveCtrl != null)
        {
            Fix64 along = FixMathUtils.WakeNum(_moveCtrl.getForce().X, (Fix64)config.hitFloorBreak * BounceBrake);
            _moveCtrl.applyForce(new Fix64Vector2(along, up), new Fix64Vector2(Fix64.Zero, up * BounceDamping));
        }
        fighter.state.actionState = FighterActionState.HURT_DOWN_TAN;
        fighter.PlayEffect(EffectCtrl.DEFINE?.hitFloor, 1, bound: true);
        _renderDelay = ShortPause;
    }

    private bool fallDownIng(FighterMain fighter)
    {
        if (fighter.state.actionState == FighterActionState.HURT_DOWN) return true;      // fallen heavily, it lies already
        if (fighter.state.isInAir) return false;
        Play("fall_down");
        _renderDelay = (Fix64)Config.hitDownTime;
        _moveCtrl?.applyForceX(_moveCtrl.getForce().X, (Fix64)Config.hitFloorBreak);
        fighter.PlayEffect(EffectCtrl.DEFINE?.hitFloorDown, 1, bound: true);
        fighter.state.actionState = FighterActionState.HURT_DOWN;
        return true;
    }

    private bool standUp(FighterMain fighter)
    {
        fighter.state.isHurtFlying = false;
        if (!fighter.isAlive)
        {
            fighter.state.actionState = FighterActionState.DEAD;
            fighter.onDead();
        }
        else if (_mc?.hasAnimate("get_up") == true) _mc.play("get_up", false, _stoodUp);
        else StoodUp();
        return true;
    }

    private void StoodUp()
    {
        _fighterMain?.tempNoHurt((Fix64)Config.standInvincibleTime, waitIdle: false);
        _fighterMain?.idle();
    }

    /// <summary>Head first, the way the hit throws.</summary>
    private void TumbleAway(FighterMain fighter)
    {
        Tumble();
        if (_hurtVec.X != Fix64.Zero) fighter.SetDir(_hurtVec.X > Fix64.Zero ? Fix64.M1 : Fix64.One);
    }

    private void Tumble() => Play(FlightClip, isLoop: true, FlightStart, FlightEnd);

    private void Play(string clip, bool isLoop = false, ClipFrame start = default, ClipFrame end = default)
    {
        if (_mc?.hasAnimate(clip) == true) _mc.play(PlayParam.Create(clip, isPlay: true, isLoop, start, end));
    }

    /// <summary>A part of the flight clip from its first picture on; a single frame is held.</summary>
    private void ShowFlight(int start, int end)
    {
        if (!hasHurtFlyAnimate()) return;
        _mc!.play(PlayParam.Create(FlightClip, isPlay: end > start, isLoop: false, start, end));
        _mc.renderView();
    }
}
