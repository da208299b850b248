namespace Yearlight.Online.Sessions;

/// <summary>
/// The times of online play: the machine's calendar read once and moved on by its steady clock, so that a correction of the
/// calendar neither freezes nor hurries a fight. Tests hand in a time that they move themselves.
/// </summary>
public sealed class OnlineClock(TimeProvider? time = null)
{
    private readonly TimeProvider _time = time ?? TimeProvider.System;
    private readonly long _start = (time ?? TimeProvider.System).GetTimestamp();
    private readonly long _unixStart = (time ?? TimeProvider.System).GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Unix time in ms; never goes back.</summary>
    public long UnixMs => _unixStart + (long)_time.GetElapsedTime(_start).TotalMilliseconds;

    /// <summary>Real seconds since the clock was made.</summary>
    public double Seconds => _time.GetElapsedTime(_start).TotalSeconds;
}
