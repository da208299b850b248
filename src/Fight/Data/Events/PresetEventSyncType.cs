namespace Yearlight.Data.Events;

/// <summary>Which lists of a group come from its preset.</summary>
[Flags]
public enum PresetEventSyncType
{
    Action = 2,
    Condition = 4,
    ElseAction = 8,
    All = Action | Condition | ElseAction,
}
