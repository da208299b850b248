namespace Yearlight.Platform.Loop;

/// <summary>The game's times, kept apart. The host moves them; tests move them by hand.</summary>
public sealed class Clock(TimeProvider? wall = null)
{
    /// <summary>Seconds of one fixed step: one logic frame of the fight.</summary>
    public const float FixedDelta = 0.033f;

    /// <summary>Calendar time and time zones.</summary>
    public TimeProvider Wall { get; set; } = wall ?? TimeProvider.System;

    public DateTime LocalNow => Wall.GetLocalNow().DateTime;

    /// <summary>Length of the display frame in seconds.</summary>
    public float DisplayDelta { get; private set; }

    /// <summary>The step that is being made: the display frame's length, or inside a fixed step the length of that.</summary>
    public float Delta => IsInFixedStep ? FixedDelta : DisplayDelta;

    /// <summary>Display time since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Time of the last fixed step; never ahead of <see cref="Time"/>.</summary>
    public double FixedTime { get; private set; }

    public long FrameCount { get; private set; }

    /// <summary>Fixed steps begun since the start; inside a step, its own number.</summary>
    public long StepCount { get; private set; }

    public bool IsInFixedStep { get; internal set; }

    /// <summary>The next display frame begins.</summary>
    internal void BeginFrame(double seconds)
    {
        DisplayDelta = (float)seconds;
        Time += seconds;
        FrameCount++;
    }

    /// <summary>Takes one fixed step if it is due.</summary>
    internal bool TakeStep()
    {
        if (Time - FixedTime < FixedDelta) return false;
        FixedTime += FixedDelta;
        StepCount++;
        return true;
    }

    /// <summary>After a stall: what was missed stays missed.</summary>
    internal void DropMissedSteps()
    {
        if (Time - FixedTime >= FixedDelta) FixedTime = Time;
    }
}
