namespace Yearlight.Battle;

/// <summary>What the mode wants of a logic frame.</summary>
public enum RenderStatus
{
    /// <summary>Nothing is simulated.</summary>
    NO_RUNNING = 0,

    /// <summary>Simulated without player control.</summary>
    START_ING = 1,

    RUNNING = 2,

    /// <summary>Simulated, and the next logic frame follows at once.</summary>
    RUNNING_IMMEDIATE = 3,

    END_ING = 4,
    FOCUS_ING = 5,
}
