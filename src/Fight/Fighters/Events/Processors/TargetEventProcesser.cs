using Yearlight.Data.Events;
using Yearlight.Fighters.Events.Variables;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Acts on the fighter's target.</summary>
public sealed class TargetEventProcesser : EventProcesser<TargetEventParam>
{
    protected override void Process(TargetEventParam param)
    {
        FighterTargetCtrl targetCtrl = baseFighter.Targets;
        baseActionHandler(targetCtrl, param);
        ctrlActionHandler(targetCtrl, param);
        if (targetCtrl.getCurrentTarget() is not { } target) return;
        if (target is FighterMain main) FighterGauges.Add(main, param.hp, param.qi, param.energy);
        CameraRequests.Show(param.cameraEffect, target);
    }

    private static void baseActionHandler(FighterTargetCtrl targetCtrl, TargetEventParam param)
    {
        if (param.setDirectToTarget) targetCtrl.setDirectToTarget();
        if (param.moveToTarget.Enable) targetCtrl.moveToTarget(EventParamUtil.ConvertMoveToTargetParam(param.moveToTarget));
        if (param.followTarget.endFollow) targetCtrl.endFollowTarget();
        else if (param.followTarget.Enable) targetCtrl.followTarget(EventParamUtil.ConvertFollowTargetParam(param.followTarget));
        if (param.buff.action == FighterBuffAction.Add) targetCtrl.addTargetBuff(EventParamUtil.ConvertFighterBuffVO(param.buff));
        else if (param.buff.action == FighterBuffAction.Remove) targetCtrl.removeTargetBuff(param.buff.type, param.buff.param);
    }

    private static void ctrlActionHandler(FighterTargetCtrl targetCtrl, TargetEventParam param)
    {
        if (param.targetVisible.IsSet(out bool visible)) targetCtrl.SetTargetVisible(visible);
        if (!param.targetLockPosParam.enable.IsSet(out bool hold)) return;
        if (hold) targetCtrl.LockTargetPosition(EventParamUtil.ConvertLockTargetParam(param.targetLockPosParam));
        else targetCtrl.EndLockTargetPosition();
    }
}
