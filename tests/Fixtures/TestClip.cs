using Yearlight.Platform.Clips;
using Yearlight.Platform.Objects;

namespace Yearlight.Fixtures;

/// <summary>A clip that shows nothing and only carries markers.</summary>
public sealed class TestClip : Clip
{
    public TestClip(string name, float frameRate, float length, params ClipMarker[] markers) : base(name, frameRate, length) => Markers = markers;

    public override void Sample(SceneObject target, float time) { }
}
