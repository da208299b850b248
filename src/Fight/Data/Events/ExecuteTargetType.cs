namespace Yearlight.Data.Events;

/// <summary>Who runs an event group.</summary>
public enum ExecuteTargetType
{
    SELF = 0,
    FZ = 1,
    OWNER = 2,
    FIGHTER_EFFECT = 3,
    TARGET = 4,
}
