namespace Yearlight.Data.Events;

/// <summary>Another group of the same fighter.</summary>
public sealed class EventParamGroupRef
{
    public string id { get; set; } = "";
}
