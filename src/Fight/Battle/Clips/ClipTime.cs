namespace Yearlight.Battle.Clips;

/// <summary>The time of a frame, for data.</summary>
public static class ClipTime
{
    /// <summary>
    /// Never before the time at which a play of this frame starts: the quotient as a float can lie a hair before it,
    /// and the events of the frame would be passed over.
    /// </summary>
    public static float OfFrame(int frame, float fps)
    {
        float time = frame / fps;
        return (Fix64)time < new Fix64(frame) / (Fix64)fps ? MathF.BitIncrement(time) : time;
    }
}
