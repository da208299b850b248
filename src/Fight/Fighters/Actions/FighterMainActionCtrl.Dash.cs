using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    public bool doDash(IInput input)
    {
        if (!StartsDash(FighterActionState.DASH_ING)) return false;
        if (input.moveLeft()) _fighter.SetDir(Fix64.M1);
        if (input.moveRight()) _fighter.SetDir(Fix64.One);
        return true;
    }

    public bool doDashAir()
    {
        if (!StartsDash(FighterActionState.DASH_AIR_ING)) return false;
        _action.airDashTimes--;
        _action.airJumpTimes = 0;
        return true;
    }

    /// <summary>While a fighter dashes nothing hits it, holds it down or stands in its way.</summary>
    public void setDashState(bool isDash, FighterActionState actionState)
    {
        _fighter.state.isDashing = isDash;
        _fighter.isAllowBeHit = isDash ? AllowBeHitType.NEVER : AllowBeHitType.ANY;
        _moveCtrl?.setApplyG(!isDash);
        _fighter.isCross = isDash;
        if (!isDash) _action.closeDashAct();
        else if (actionState != FighterActionState.UNSET)
        {
            _fighter.state.actionState = actionState;
            if (_fighterSpStateRender == null) _action.setDashAct();
            else _fighterSpStateRender.SetDashActions(_action.setDashAct);
        }
    }

    /// <summary>The clip says: go.</summary>
    public void dash(float speedPlus)
    {
        setDashState(true, FighterActionState.UNSET);
        _moveCtrl?.move((Fix64)speedPlus * _fighter.GetDir() * _fighter.speed, Fix64.Zero);
    }

    /// <summary>The clip says: slow down.</summary>
    public void dashStop(float loseSpdPercent)
    {
        setDashState(false, FighterActionState.DASH_ING);
        if (_fighter.assetSprite?.spriteTrial is { } trail) EffectCtrl.I?.endTailShadow(trail);
        _moveCtrl?.damping((Fix64)loseSpdPercent * _fighter.speed, Fix64.Zero);
    }

    private bool StartsDash(FighterActionState state)
    {
        if (_fighter.runData.energyOver) return false;
        DoActionParamVO request = DoActionParamVO.Create(getAnimByActionType(FighterActionType.Dash, "dash"));
        request.BreakDoingAction = true;
        if (!doAction(request)) return false;
        _fighter.runData.loseEnergy(new Fix64(GlobalModel.I.gameConfigModel.energyLoseDash));
        setDashState(true, state);
        return true;
    }
}
