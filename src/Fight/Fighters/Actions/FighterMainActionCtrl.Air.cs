using Yearlight.Data.Fighters;
using Yearlight.Fighters.Movement;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    private static readonly Fix64 AirJumpRate = new(0.8f);
    private static readonly Fix64 AirJumpLock = new(0.5f);

    private readonly JumpSuccessHandler _afterTakeOff;

    private Fix64 JumpPower => _fighter.jumpPow;

    private void renderAirAction(IInput input)
    {
        if (_fighter.state.isDashing)
        {
            if (input.spSkillAir()) doBisha(FighterActionType.BishaAir, _action.bishaAIRQi, isSuper: false);
            return;
        }
        if (StartsFastFall(input) || StartsAirJump(input) || StartsAirHit(input)) return;
        if (_action.airDashTimes > 0 && input.dash() && _action.allowDash && doDashAir()) return;
        renderAirMove(input);
        if (_doingAction != null) StartsGroundAttack(input);
    }

    private bool StartsFastFall(IInput input)
    {
        if (_action.airJumpTimes <= 0 || !_action.allowJumpDown || !input.quickJumpDown()
            || _moveCtrl?.quickJumpDown(JumpPower) != true) return false;
        _action.airJumpTimes--;
        _fighter.ResetAllStatus();
        _fighter.state.actionState = FighterActionState.JUMP_ING;
        return true;
    }

    private bool StartsAirJump(IInput input)
    {
        if (_action.airJumpTimes <= 0 || !_action.allowJump || !input.jump()
            || _moveCtrl?.jumpAir(JumpPower * AirJumpRate) != true) return false;
        _action.airJumpTimes--;
        Log.Info($"_action.airJumpTimes{_action.airJumpTimes}");
        _fighter.ResetAllStatus();
        setAllAirActions();
        _fighter.state.actionState = FighterActionState.JUMP_ING;
        _moveCtrl.setJumpTime(AirJumpLock);       // the reset has lifted the lock
        return true;
    }

    /// <summary>The first attack of an air phase costs an air hit and an air jump; what is chained from it is free.</summary>
    private bool StartsAirHit(IInput input)
    {
        if ((_doingAction == null && _action.airHitTimes <= 0) || !_action.AirHitCDOK()) return false;
        bool wasAttacking = _fighter.state.AirAttacking();
        if (!StartsAirAttack(input)
            && !(input.jump() && doSkill(FighterActionType.Jump))
            && !(input.jumpDown() && doSkill(FighterActionType.JumpDown))
            && !(input.dash() && doSkill(FighterActionType.Dash))) return false;
        if (wasAttacking) return true;
        _action.airHitTimes--;
        _action.airJumpTimes--;
        _action.setAirHitCD();
        return true;
    }

    /// <summary>Runs before the move controller gives the jump its velocity, which the reset would clear.</summary>
    private void AfterTakeOff()
    {
        _fighter.ResetAllStatus();
        setAllAirActions();
        _action.resetJumpActions();
        _fighter.state.actionState = FighterActionState.JUMP_ING;
    }
}
