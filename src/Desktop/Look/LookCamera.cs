using System.Numerics;
using Yearlight.Platform;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Look;

/// <summary>Goes slowly to and fro, and nearer and farther.</summary>
internal sealed class LookCamera : Component
{
    protected override void DisplayFrame()
    {
        float time = (float)GameHost.I.Clock.Time;
        Camera camera = Owner.Get<Camera>()!;
        float across = 14 + 3 * (1 - MathF.Cos(time * 0.4f));
        camera.OrthographicSize = across / camera.Aspect / 2;
        Transform.LocalPosition = new Vector3(MathF.Sin(time * 0.5f) * 3, camera.OrthographicSize * View.FloorLine, 0);
    }
}
