using Yearlight.Data.Fighters;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    private void renderGroundAction(IInput input)
    {
        if (renderTouchFloor()) return;
        if (_doingAction?.IsAirAction() == true)
        {
            renderAirAction(input);
            return;
        }
        if (_moveCtrl?.isJumpingUp() == true || StartsMove(input)) return;
        if (input.dash() && _action.allowDash) doDash(input);
        if (_fighter.state.isDashing)
        {
            CancelDashIntoSuper(input);
            return;
        }
        renderDefense(input);
        if (input.throw1() && doThrow(FighterActionType.Catch1)) _fighter.state.actionState = FighterActionState.CATCH_ING;
        if (input.throw2() && doThrow(FighterActionType.Catch2)) _fighter.state.actionState = FighterActionState.CATCH_ING;
        if (StartsGroundAttack(input)) return;
        if (_doingAction != null)
        {
            if (!StartsAirAttack(input)) renderFace(input);
        }
        else if (!_fighter.state.isDefensing) renderMove(input);
    }

    /// <summary>Jumps, drops and dashes that data put into the table come before the built-in ones.</summary>
    private bool StartsMove(IInput input) =>
        (input.jump() && doSkill(FighterActionType.Jump))
        || (input.jumpDown() && doSkill(FighterActionType.JumpDown))
        || (input.dash() && doSkill(FighterActionType.Dash))
        || (input.jumpDown() && _action.allowJumpDown && _moveCtrl?.jumpDown(_afterTakeOff) == true)
        || (input.jump() && _action.allowJump && _moveCtrl?.jump(JumpPower, _afterTakeOff) == true);

    /// <summary>Each is tried whatever became of the one before.</summary>
    private void CancelDashIntoSuper(IInput input)
    {
        if (input.spSkill()) doBisha(FighterActionType.Bisha, _action.bishaQi, isSuper: false);
        if (input.spSkillUp()) doBisha(FighterActionType.BishaUp, _action.bishaUPQi, isSuper: false);
        if (input.spSkillSuper()) doBisha(FighterActionType.BishaSuper, _action.bishaSUPERQi, isSuper: true);
    }

    private bool StartsGroundAttack(IInput input) =>
        (input.attack() && doAttack(FighterActionType.Attack, breakDoingAction: false, stopMove: true))
        || (input.skill1() && doSkill(FighterActionType.Skill1))
        || (input.skill2() && doSkill(FighterActionType.Skill2))
        || (input.magic1() && doSkill(FighterActionType.Zhao1))
        || (input.magic2() && doSkill(FighterActionType.Zhao2))
        || (input.magic3() && doSkill(FighterActionType.Zhao3))
        || (input.spSkill() && doBisha(FighterActionType.Bisha, _action.bishaQi, isSuper: false))
        || (input.spSkillUp() && doBisha(FighterActionType.BishaUp, _action.bishaUPQi, isSuper: false))
        || (input.spSkillSuper() && doBisha(FighterActionType.BishaSuper, _action.bishaSUPERQi, isSuper: true));

    private bool StartsAirAttack(IInput input) =>
        (input.attackAir() && doAttack(FighterActionType.AttackAir, breakDoingAction: false, stopMove: true))
        || (input.skillAir() && doSkill(FighterActionType.ZH_Air))
        || (input.spSkillAir() && doBisha(FighterActionType.BishaAir, _action.bishaAIRQi, isSuper: false));
}
