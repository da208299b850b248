using Yearlight.Platform.Clips;
using Yearlight.Platform.Objects;

namespace Yearlight.Fighters.Events;

/// <summary>A clip that shows nothing and only carries markers.</summary>
internal sealed class TestClip : Clip
{
    public TestClip(string name, float frameRate, float length, params ClipMarker[] markers) : base(name, frameRate, length) => Markers = markers;

    public override void Sample(SceneObject target, float time) { }
}
