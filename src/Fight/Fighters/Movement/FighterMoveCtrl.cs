using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Events;
using Yearlight.Fighters.Snapshots;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Movement;

/// <summary>Moves a fighter: walking, jumping, falling and being pushed. It also plays the clips of a jump and tells of landings.</summary>
public sealed class FighterMoveCtrl : FighterCtrl
{
    private static readonly Fix64 TakingOff = Fix64.M1;
    private static readonly Fix64 JumpLock = new(0.5f), DropLock = new(0.3f), FastFallLock = new(0.2f);
    private static readonly Fix64 DropSpeed = new(-5), SlowRise = new(6);

    private readonly PlayParamEvent _leaveGround;
    private GameRenderMC? gmc;
    private bool _isTouchFloor = true;
    private bool _isJumpingDown;
    private bool _isQuickJumpingDown;
    private Fix64 _jumpPow;
    private JumpSuccessHandler? _afterTakeOff;

    /// <summary>-1 during a take-off, the seconds left of the lock after a jump or drop, else 0.</summary>
    private Fix64 _jumpTime;

    public FighterMoveCtrl() => _leaveGround = LeaveGround;

    /// <summary>Raised on landing.</summary>
    public event FighterMoveEventHandler? onTouchFloor;

    public FighterMoveLogic moveLogic { get; } = new();

    /// <summary>Has come down in this frame; the landing follows in the next one.</summary>
    public bool IsLanding => !_isTouchFloor && !_fighter.state.isInAir;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        gmc = fighter.MC;
        moveLogic.Init(fighter);
    }

    public override FighterCtrlRenderResult Render()
    {
        RenderProperties();
        moveLogic.Render();
        return FighterCtrlRenderResult.Normal;
    }

    /// <summary>What the last frame's ground test found: the air clips, or one landing.</summary>
    public void RenderProperties()
    {
        if (_fighter.state.isInAir) renderAir();
        else renderGround();
    }

    public void renderAir()
    {
        _isTouchFloor = false;
        if (_fighter.Actions.isDoingAction()) return;
        if (_fighter is FighterMain && _fighter.state.Hurting()) return;
        renderJump();
    }

    public void renderGround()
    {
        if (!_isTouchFloor) touchFloor();
    }

    public void touchFloor()
    {
        onTouchFloor?.Invoke();
        _isTouchFloor = true;
        _isJumpingDown = _isQuickJumpingDown = false;
        _jumpTime = Fix64.Zero;
    }

    /// <summary>The clip of a fighter that does nothing in the air follows its vertical speed.</summary>
    public void renderJump()
    {
        if (_jumpTime > Fix64.Zero) _jumpTime -= GameUtils.getFixedGameDeltaTime(_fighter);
        Fix64 speed = moveLogic.GetCurrentVelocity().Y;
        if (Fix64.Abs(speed) < SlowRise) JumpFrames.Play(gmc, JumpFrames.Top, isLoop: false);
        else JumpFrames.Play(gmc, speed > Fix64.Zero ? JumpFrames.Rise : JumpFrames.Fall, isLoop: true);
    }

    public override void onIdle()
    {
        stopMoveImmediately();
        clearForce();
    }

    public override void onResetStatus()
    {
        moveLogic.setApplyG(_fighter.defaultApplyG);
        _jumpTime = Fix64.Zero;
    }

    public override void onDestroy()
    {
        moveLogic.Destroy();
        gmc = null;
        onTouchFloor = null;
    }

    public override object? getSyncData() => new FighterMoveCtrlSyncData
    {
        ctrlType = nameof(FighterMoveCtrl),
        isApplyG = getApplyG(),
    };

    public override void updateSyncData(object? data)
    {
        if (data is FighterMoveCtrlSyncData saved) setApplyG(saved.isApplyG);
    }

    public void move(Fix64 spdX, Fix64 spdY) => moveLogic.Move(new Fix64Vector2(spdX, spdY), default);

    public void move(Fix64Vector2 moveVec, Fix64Vector2 dampingVec) => moveLogic.Move(moveVec, dampingVec);

    public void moveX(Fix64 v, Fix64 damping = default) => moveLogic.MoveX(v, damping);

    public void moveY(Fix64 v, Fix64 damping = default) => moveLogic.MoveY(v, damping);

    /// <summary>One step of walking.</summary>
    public void moveLR(Fix64 dir, bool changeDirect, string? walkAnimate)
    {
        Fix64 speed = _fighter.speed * dir;
        moveX(speed);
        if (changeDirect) _fighter.SetDir(speed > Fix64.Zero ? Fix64.One : Fix64.M1);
        if (!string.IsNullOrEmpty(walkAnimate) && gmc != null && gmc.getCurrentStateName() != walkAnimate)
            gmc.play(walkAnimate, true, null);
    }

    public void moveUD(Fix64 dir) => moveY(_fighter.speed * dir);

    public void damping(Fix64 x, Fix64 y)
    {
        dampingX(x);
        dampingY(y);
    }

    public void dampingX(Fix64 v) => moveLogic.DampingX(v);

    public void dampingY(Fix64 v) => moveLogic.DampingY(v);

    public void wakeX(Fix64 v) => moveLogic.MoveDissX(v);

    public void wakeY(Fix64 v) => moveLogic.MoveDissY(v);

    public void stopMove(bool stopX, bool stopY)
    {
        if (stopX) moveX(Fix64.Zero);
        if (stopY) moveY(Fix64.Zero);
    }

    public void stopMoveImmediately() => moveLogic.Move(default, default);

    /// <summary>Pushes the fighter, and whoever carries it when its definition says so.</summary>
    public void applyForce(Fix64Vector2 forceVec, Fix64Vector2 dampingVec)
    {
        for (FighterMoveCtrl? at = this; at != null; at = at.Carrier()) at.moveLogic.Force(forceVec, dampingVec);
    }

    /// <summary>Pushes along x; a push of 0 changes nothing.</summary>
    public void applyForceX(Fix64 vec, Fix64 dampingVec)
    {
        if (vec == Fix64.Zero) return;
        for (FighterMoveCtrl? at = this; at != null; at = at.Carrier()) at.moveLogic.ForceX(vec, dampingVec);
    }

    /// <summary>Pushes along y; a push of 0 changes nothing.</summary>
    public void applyForceY(Fix64 vec, Fix64 dampingVec)
    {
        if (vec == Fix64.Zero) return;
        for (FighterMoveCtrl? at = this; at != null; at = at.Carrier()) at.moveLogic.ForceY(vec, dampingVec);
    }

    public void dampingForce(Fix64Vector2 dampingVec)
    {
        for (FighterMoveCtrl? at = this; at != null; at = at.Carrier()) at.moveLogic.DampingForce(dampingVec);
    }

    public void clearForce() => moveLogic.Force(default, default);

    public Fix64Vector2 getForce() => moveLogic.GetForce();

    public void setApplyG(bool apply) => moveLogic.setApplyG(apply);

    public bool getApplyG() => moveLogic.getApplyG();

    /// <summary>Still on the ground, about to leave it.</summary>
    public bool isJumpingUp() => _jumpTime == TakingOff;

    /// <summary>No other jump starts for so long.</summary>
    public void setJumpTime(Fix64 t) => _jumpTime = t;

    /// <summary>Jumps off the ground, after the short clip of taking off.</summary>
    public bool jump(Fix64 power, JumpSuccessHandler? handler)
    {
        if (IsJumpLocked || gmc?.hasAnimate(JumpFrames.Clip) != true) return false;
        _jumpPow = power;
        _afterTakeOff = handler;
        PlayParam takeOff = JumpFrames.Request(JumpFrames.TakeOff, isLoop: false);
        takeOff.onPlayFinish = _leaveGround;
        gmc.play(takeOff);
        moveX(Fix64.Zero);
        _jumpTime = TakingOff;
        return true;
    }

    public bool jumpAir(Fix64 power)
    {
        if (IsJumpLocked || _isQuickJumpingDown) return false;
        moveLogic.jump();
        applyJumpVec(power);
        _fighter.PlayEffect(EffectCtrl.DEFINE?.jumpAir, _fighter.getDirect());
        _jumpTime = JumpLock;
        return true;
    }

    /// <summary>Drops through the platform under the fighter; the stage's floor holds.</summary>
    public bool jumpDown(JumpSuccessHandler? handler)
    {
        if (_isJumpingDown || moveLogic.IsOnFloor) return false;
        moveLogic.jumpDown();
        handler?.Invoke();
        moveY(DropSpeed);
        JumpFrames.Play(gmc, JumpFrames.Fall, isLoop: true);
        _jumpTime = DropLock;
        return _isJumpingDown = true;
    }

    public bool quickJumpDown(Fix64 power)
    {
        if (_isQuickJumpingDown || _isJumpingDown || _jumpTime > FastFallLock) return false;
        _isQuickJumpingDown = true;
        _fighter.isCross = false;
        moveX(Fix64.Zero);
        moveY(-power);
        JumpFrames.Play(gmc, JumpFrames.Fall, isLoop: true);
        return true;
    }

    public void MoveToTarget(BaseFighter target, MoveToTargetVO param) => MoveToTargetLogic.MoveToTarget(_fighter, target, param);

    /// <summary>Goes to one of the fighter's own effect fighters.</summary>
    public void MoveToFighterEffect(List<FighterEffectParam>? effects, MoveToTargetVO param, CommonConst.OrderType orderType)
    {
        if (effects is not [var first, ..]) return;
        using ListStack<FighterEffectMain>.Loan helpers = _fighter.Effects.getFighterEffects(first);
        MoveToTargetLogic.MoveToTarget(_fighter, helpers.List, param, orderType);
    }

    public void ResetStatus() => moveLogic.ResetStatus();

    private bool IsJumpLocked => _jumpTime == TakingOff || _jumpTime > Fix64.Zero;

    /// <summary>The take-off clip is over. The handler's resets come first: they would clear what follows.</summary>
    private void LeaveGround()
    {
        _afterTakeOff?.Invoke();
        moveLogic.jump();
        applyJumpVec(_jumpPow);
        _jumpTime = JumpLock;
        _fighter.PlayEffect(EffectCtrl.DEFINE?.jump, _fighter.getDirect());
    }

    private void applyJumpVec(Fix64 power)
    {
        _jumpPow = power * GameConst.JUMP_RATE;
        moveY(_jumpPow, _jumpPow * GameConst.JUMP_DAMPING_RATE);
    }

    /// <summary>The movement of the owner, when forces on this effect fighter are forces on it.</summary>
    private FighterMoveCtrl? Carrier() =>
        _fighter is FighterEffectMain { applyForceToOwner: true } ? _fighter.getOwnerFighter()?.Movement : null;
}
