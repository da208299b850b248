using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Cache;

/// <summary>An event group ready to run: only what is enabled, in the order in which it acts.</summary>
public sealed class EventGroupRunVO
{
    private bool _cycleReported;

    private EventGroupRunVO(EventParamGroup group)
    {
        id = group.id;
        conditionLogicType = group.conditionLogicType;
        advanceSet = group.advanceSet;
        actParams = InOrder(group.paramList);
        elseParams = InOrder(group.elseParamList);
        conditionParams = group.conditionParamList.GetAllParams(onlyEnable: true);
    }

    public string id { get; }

    public ConditionLogicType conditionLogicType { get; }

    /// <summary>Where and how often the group runs.</summary>
    public EventParamAdvanceSetVO advanceSet { get; }

    public List<BaseEventParam> actParams { get; }

    public List<BaseConditionParam> conditionParams { get; }

    /// <summary>Runs when the conditions fail.</summary>
    public List<BaseEventParam> elseParams { get; }

    public bool DoConditions => conditionParams.Count > 0;

    /// <summary>A group that would never do anything gives none.</summary>
    public static EventGroupRunVO? Of(EventParamGroup group)
    {
        if (!group.Enabled) return null;
        var run = new EventGroupRunVO(group);
        return run.actParams.Count > 0 || (run.DoConditions && run.elseParams.Count > 0) ? run : null;
    }

    /// <summary>Says once that the group leads back to itself.</summary>
    internal void ReportCycle()
    {
        if (!_cycleReported) Log.Error($"The event group {id} leads back to itself; the repeat is left out.");
        _cycleReported = true;
    }

    /// <summary>Params of one order keep the order of their lists.</summary>
    private static List<BaseEventParam> InOrder(EventParamListVO list) =>
        [.. list.GetAllParams(onlyEnable: true).OrderBy(param => param.Order)];
}
