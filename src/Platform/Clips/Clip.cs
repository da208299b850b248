using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Clips;

/// <summary>
/// A row of poses. Sampling sets the whole pose of an object at any time and touches nothing else;
/// who advances the time is the caller's matter.
/// </summary>
public abstract class Clip(string name, float frameRate, float length)
{
    public string Name { get; } = name;

    /// <summary>Frames a second.</summary>
    public float FrameRate { get; } = frameRate;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    public IReadOnlyList<ClipMarker> Markers { get; init; } = [];

    /// <summary>Shows the pose at a time; past the end it is the last one.</summary>
    public abstract void Sample(SceneObject target, float time);

    public override string ToString() => Name;
}
