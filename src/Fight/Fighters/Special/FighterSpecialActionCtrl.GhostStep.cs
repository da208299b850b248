using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Movement;
using Yearlight.Input;

namespace Yearlight.Fighters.Special;

/// <summary>The ghost step: half a second in which the fighter alone moves, and nothing touches it.</summary>
public sealed partial class FighterSpecialActionCtrl
{
    private static readonly Fix64 GhostTime = Fix64.Half, GhostCost = Fix64.Hundred;
    private static readonly Fix64 GhostWalkSpeed = new(5), GhostRiseSpeed = new(6);
    private const int GhostStart = 10, GhostEnd = 18;

    private Fix64 _ghostDashingDelay;

    private void renderGhostDash(IInput input)
    {
        if (State.actionState is FighterActionState.TOUCHING_FLOOR or FighterActionState.ZEL_TOR_ING or FighterActionState.KAI_CHANG
            || State.Hurting() || State.BishaIng() || !Run.isHitsInFrame(BreakOutFrames)) return;
        if (State.isInAir)
        {
            if (input.ghostDashUp()) doGhostStep(input, -1);
            else if (input.ghostDashDown()) doGhostStep(input, 1);
            return;
        }
        if (input.ghostDash()) doGhostStep(input, 0);
        if (input.ghostDashUp()) doGhostStep(input, -1);
    }

    /// <param name="dir">0 along the ground, -1 up, 1 down.</param>
    private void doGhostStep(IInput input, int dir)
    {
        if (Run.qiGhost < GhostCost || Run.energyOver) return;
        Run.loseEnergy((Fix64)Config.energyLoseGhostStep);
        Run.qiGhost -= GhostCost;
        if (dir == 0) ghostWalk(input);
        else ghostJump(input, dir < 0 ? GhostRiseSpeed : -GhostRiseSpeed);
        _ghostDashingDelay = GhostTime;
        EffectCtrl.I?.ghostStep(_fighter);
    }

    private void ghostJump(IInput input, Fix64 moveY)
    {
        DoActionParamVO request = Breaking(JumpFrames.Clip);
        request.Action.startFrame = GhostStart;
        request.Action.endFrame = GhostEnd;
        if (!Vanish(request)) return;
        _fighter.Movement.moveX(input.moveLeft() ? -GhostWalkSpeed : input.moveRight() ? GhostWalkSpeed : Fix64.Zero);
        _fighter.Movement.moveY(moveY);
    }

    private void ghostWalk(IInput input)
    {
        Vanish(Breaking("walk"));
        if (input.moveLeft()) _fighter.SetDir(Fix64.M1);
        else if (input.moveRight()) _fighter.SetDir(Fix64.One);
        else FaceTarget();
        _fighter.Movement.moveX(GhostWalkSpeed * _fighter.GetDir());
    }

    /// <summary>Out of reach of everything. What must outlive the action's own reset comes after it.</summary>
    private bool Vanish(DoActionParamVO request)
    {
        request.Action.isLoop = true;
        request.ResumeIdleOnFinish = false;
        if (!_fighter.Actions.doAction(request, ResetAllStatusOption.KeepStatusAction)) return false;
        _fighter.strenghCross = true;
        _fighter.isAllowBeHit = AllowBeHitType.NEVER;
        State.actionState = FighterActionState.GHOST_STEP;
        _fighter.Movement.setApplyG(false);
        _fighter.Movement.clearForce();
        return true;
    }

    /// <summary>Counts in frames, not in the fight's time, which stands still.</summary>
    private void renderGhostDashing()
    {
        State.actionState = FighterActionState.GHOST_STEP;
        _ghostDashingDelay -= GameUtils.fixDeltaTime;
        if (doingSpecialAction()) return;
        Log.Info("Ghost finish!!");
        EffectCtrl.I?.endGhostStep(_fighter);
        _fighter.Movement.stopMoveImmediately();
        _fighter.Movement.setApplyG(true);
        FaceTarget();
        _fighter.idle();
    }

    private void FaceTarget() => _fighter.Targets.setDirectToTarget();
}
