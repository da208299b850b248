using Yearlight.Data.Events;
using Yearlight.Fighters.Actions;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Opens what may follow the current action.</summary>
public sealed class ActionEventProcesser : EventProcesser<ActionEventParam>
{
    protected override void Process(ActionEventParam param)
    {
        FighterActionCtrl actionCtrl = baseFighter.Actions;
        if (param.endAct)
        {
            actionCtrl.endAction();
            return;
        }

        if (param.actionSetMode != ActionSetMode.Merge) actionCtrl.action.clearAction();
        if (param.actionSetMode == ActionSetMode.Clear) return;
        contActionHandler(actionCtrl, param);
        defaultActionHandler(actionCtrl.action, param);
        touchFloorActionHandler(actionCtrl, param);
        conditionActionHandler(actionCtrl.action, param);
    }

    /// <summary>What may follow now. The plain permissions are copied: an event that leaves them out takes them away.</summary>
    private static void contActionHandler(FighterActionCtrl actionCtrl, ActionEventParam param)
    {
        FighterAction action = actionCtrl.action;
        if (param.allowAllAction)
        {
            action.setAllAct();
            return;
        }

        if (param.allowAllAirAction)
        {
            actionCtrl.setAllAirActions();
        }
        else
        {
            action.allowDash = param.allowDash;
            action.allowJump = param.allowJump;
        }

        action.allowFace = param.allowFace;
        foreach (ContActionParamVO next in param.contActions)
        {
            if (FighterActionVO.TryCreate(next.actionParam, out FighterActionVO own)) actionCtrl.setActiveAction(next.type, own);
            else actionCtrl.setActiveAction(next.type);
        }

        foreach (ActionCDParamVO rest in param.actionCDs) action.setCD(rest.type, rest.cdTime);
    }

    private static void defaultActionHandler(FighterAction action, ActionEventParam param)
    {
        foreach (ContActionParamVO usual in param.defaultActions)
            if (FighterActionVO.TryCreate(usual.actionParam, out FighterActionVO own)) action.setDefaultAction(usual.type, own);
    }

    private void touchFloorActionHandler(FighterActionCtrl actionCtrl, ActionEventParam param)
    {
        if (param.crossAirGround.IsSet(out bool cross)) baseFighter.isCrossAirGround = cross;
        if (param.touchFloorBreakAct.IsSet(out bool breaks)) actionCtrl.action.touchFloorBreakAct = breaks;
        if (FighterActionVO.TryCreate(param.touchFloorAction, out FighterActionVO landing)) actionCtrl.setTouchFloorAction(landing);
    }

    private void conditionActionHandler(FighterAction action, ActionEventParam param)
    {
        if (FighterActionVO.TryCreate(param.checkHitTargetAction, out FighterActionVO grab))
            baseFighter.Targets.setCheckHitAction(grab, param.checkHitTargetBeHitType);
        if (FighterActionVO.TryCreate(param.beHitAction, out FighterActionVO counter)) action.hurtAction = counter;
    }
}
