namespace Yearlight.Data.Events;

/// <summary>Slow motion.</summary>
public sealed class SlowDownSetVO
{
    public CustomChecker enable { get; set; }
    public float holdTime { get; set; } = 0.5f;

    /// <summary>A time scale: 0.5 is half speed.</summary>
    public float slowRate { get; set; } = 0.5f;
}
