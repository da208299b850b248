namespace Yearlight.Fighters.Events.Model;

/// <summary>One thing that an event group does.</summary>
public abstract class BaseEventParam
{
    public bool Enable { get; set; } = true;

    /// <summary>Smaller runs earlier within the group.</summary>
    public int Order { get; set; }
}
