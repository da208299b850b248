using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Runs other groups of the fighter's own data, one after another.</summary>
public sealed class SeniorEventProcesser : EventProcesser<SeniorEventParam>
{
    protected override void Process(SeniorEventParam param)
    {
        if (baseFighter.assetSprite?.FighterEventSysManager is not { } events) return;
        foreach (EventParamGroupRef reference in param.eventParamGroups)
            if (events.getCachedEvent(reference.id) is { } group) events.DoEvent(group);
    }
}
