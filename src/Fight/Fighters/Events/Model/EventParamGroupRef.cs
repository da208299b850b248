namespace Yearlight.Fighters.Events.Model;

/// <summary>Another group of the same fighter.</summary>
public sealed class EventParamGroupRef
{
    public string id { get; set; } = "";
}
