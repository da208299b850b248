namespace Yearlight.Data.Events;

/// <summary>Runs other groups, after everything else of its own.</summary>
public sealed class SeniorEventParam : BaseEventParam
{
    public SeniorEventParam() => Order = 99;

    public List<EventParamGroupRef> eventParamGroups { get; set; } = [];
}
