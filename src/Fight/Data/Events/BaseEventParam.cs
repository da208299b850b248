namespace Yearlight.Data.Events;

/// <summary>One thing that an event group does.</summary>
public abstract class BaseEventParam : SwitchedParam
{
    /// <summary>Smaller runs earlier within the group.</summary>
    public int Order { get; set; }
}
