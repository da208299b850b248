namespace Yearlight.Battle.View;

/// <summary>Keeps full-screen effects before the camera.</summary>
public sealed class BgEffectContainer(Camera camera) : Component
{
    protected override void LateFrame()
    {
        Vector3 middle = camera.Transform.Position;
        Transform.Position = middle with { Z = Transform.Position.Z };
    }
}
