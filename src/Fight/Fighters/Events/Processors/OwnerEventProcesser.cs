using Yearlight.Data.Events;
using Yearlight.Fighters.Events.Variables;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Acts on the player fighter that a helper belongs to.</summary>
public sealed class OwnerEventProcesser : EventProcesser<OwnerEventParam>
{
    protected override void Process(OwnerEventParam param)
    {
        if (baseFighter.getCtrl<FighterOwnerCtrl>() is not { } ownerCtrl) return;
        baseActionHandler(ownerCtrl, param);
        ctrlActionHandler(ownerCtrl, param);
        if (ownerCtrl.getOwnerFighter() is not { } owner) return;
        if (param.ownerTempNoHurtTime > 0) owner.tempNoHurt(new Fix64(param.ownerTempNoHurtTime), waitIdle: false);
        FighterGauges.Add(owner, param.hp, param.qi, param.energy);
    }

    private static void baseActionHandler(FighterOwnerCtrl ownerCtrl, OwnerEventParam param)
    {
        if (param.directSet == OwnerEventParam.DirectSet.SameOwner) ownerCtrl.sameOwnerDirect();
        else if (param.directSet == OwnerEventParam.DirectSet.FaceOwner || param.setDirectToOwner) ownerCtrl.setDirectToOwner();
        if (param.moveToOwner.Enable) ownerCtrl.moveToOwner(EventParamUtil.ConvertMoveToTargetParam(param.moveToOwner));
        if (param.followOwner.endFollow) ownerCtrl.endFollowTarget();
        else if (param.followOwner.Enable) ownerCtrl.followOwner(EventParamUtil.ConvertFollowTargetParam(param.followOwner));
    }

    private static void ctrlActionHandler(FighterOwnerCtrl ownerCtrl, OwnerEventParam param)
    {
        if (param.ownerVisible.IsSet(out bool visible)) ownerCtrl.SetOwnerVisible(visible);
        if (!param.ownerLockPosParam.enable.IsSet(out bool hold)) return;
        if (hold) ownerCtrl.LockOwnerPosition(EventParamUtil.ConvertLockTargetParam(param.ownerLockPosParam));
        else ownerCtrl.EndLockTargetPosition();
    }
}
