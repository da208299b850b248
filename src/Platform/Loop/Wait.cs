namespace Yearlight.Platform.Loop;

/// <summary>What a routine may wait for; null waits for the next display frame.</summary>
public abstract class Wait
{
    /// <summary>Asked once a display frame until it answers true.</summary>
    internal abstract bool IsOver(Clock clock);

    /// <summary>Seconds of display time.</summary>
    public static Wait Seconds(double seconds) => new Until(seconds);

    public static Wait For(Func<bool> condition) => new Condition(condition);

    private sealed class Until(double seconds) : Wait
    {
        private double _end = double.NaN;

        internal override bool IsOver(Clock clock)
        {
            if (double.IsNaN(_end)) _end = clock.Time + seconds;
            return clock.Time >= _end;
        }
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        internal override bool IsOver(Clock clock) => condition();
    }
}
