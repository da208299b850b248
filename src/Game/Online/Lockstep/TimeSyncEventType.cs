namespace Yearlight.Online.Lockstep;

/// <summary>What comparing the clocks has brought.</summary>
public enum TimeSyncEventType
{
    /// <summary>The host's time now.</summary>
    ServerTime = 0,

    /// <summary>When the host sends the first frames.</summary>
    StartTime = 1,
}

/// <param name="time">Unix time of the host in ms.</param>
public delegate void SyncTimeHandler(TimeSyncEventType type, long time);
