/*
 * Lets GameRenderMC skip sampling while clip name and time are unchanged.
 */
namespace Yearlight.Battle.Clips;

/// <summary>The pose that was drawn last.</summary>
public sealed class LastRenderParam
{
    public Fix64 time;
    public string? clipName;

    public LastRenderParam Clone() => (LastRenderParam)MemberwiseClone();

    /// <summary>
    /// A null name is enough to force the next sample.
    /// </summary>
    internal void Clear() => clipName = null;

    internal void SetFrom(LastRenderParam other)
    {
        time = other.time;
        clipName = other.clipName;
    }
}
