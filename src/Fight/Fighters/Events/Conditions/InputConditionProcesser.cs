using Yearlight.Data.Events;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Held keys; a helper reads those of its owner.</summary>
public sealed class InputConditionProcesser : ConditionProcesser<InputConditionParam>
{
    protected override bool ProcessCondition(InputConditionParam param)
    {
        FighterInputActionCtrl? input = baseFighter.getCtrl<FighterInputActionCtrl>()
            ?? baseFighter.getCtrl<FighterOwnerCtrl>()?.getOwnerFighter()?.getCtrl<FighterInputActionCtrl>();
        if (input == null || param.isHoldAnyKey.Count + param.unHoldKeys.Count == 0) return false;
        foreach (FighterHoldInputType key in param.isHoldAnyKey)
            if (!input.IsHoldKey(key)) return false;
        foreach (FighterHoldInputType key in param.unHoldKeys)
            if (input.IsHoldKey(key)) return false;
        return true;
    }
}
