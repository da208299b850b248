using Yearlight.Platform.Loop;

namespace Yearlight.Spare.Utils;

/// <summary>Helpers for routines.</summary>
public static class HelperFunctions
{
    /// <summary>Waits in a routine. Each wait has its own end, so it cannot be shared.</summary>
    public static Wait GetWaitForSeconds(float seconds) => Wait.Seconds(seconds);
}
