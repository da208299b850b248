using System.Diagnostics;

namespace Yearlight.Desktop.Window;

/// <summary>Lets frames follow each other evenly at a wished rate.</summary>
internal sealed class Pace
{
    private long _next = Stopwatch.GetTimestamp();

    /// <summary>Waits until the next frame is due; a rate of 0 never waits.</summary>
    public void Wait(int framesPerSecond)
    {
        long now = Stopwatch.GetTimestamp();
        if (framesPerSecond <= 0)
        {
            _next = now;
            return;
        }
        long frame = Stopwatch.Frequency / framesPerSecond;
        _next += frame;
        if (_next < now - frame) _next = now;       // too late to catch up
        // A sleep may last a millisecond longer than asked for; the rest is waited out awake.
        while (Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), _next) is { Ticks: > 0 } left)
            if (left.TotalMilliseconds > 2) Thread.Sleep((int)left.TotalMilliseconds - 1);
            else Thread.SpinWait(50);
    }
}
