using Yearlight.Data.Events;
using Yearlight.Fighters.Actions;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Waits until held keys are let go.</summary>
public sealed class InputEventProcesser : EventProcesser<InputEventParam>
{
    protected override void Process(InputEventParam param)
    {
        if (param.checkHoldKey == FighterHoldInputType.UNSET || baseFighter.getCtrl<FighterInputActionCtrl>() is not { } inputCtrl) return;
        if (param.checkHoldKey == FighterHoldInputType.End)
            inputCtrl.EndHoldAction();
        else if (param.unHoldAction is { Enable: true } release)
            inputCtrl.StartHoldAction(new FighterInputHoldVO { holdKey = param.checkHoldKey, unHoldAction = release.action, unHoldFrame = release.frame });
    }
}
