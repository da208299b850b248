using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Spare.Battle;

/// <summary>Draws the whole picture once more through a material: one of the screen effects by the name of its shader.</summary>
public sealed class CameraEffect : Component
{
    private readonly PostVolume _picture = new();

    /// <summary>None leaves the picture as it is.</summary>
    public Material? material
    {
        get;
        set
        {
            field = value;
            _picture.Profile = value == null ? null : new PostProfile(new PostEffect(value.Shader));
        }
    }

    protected override void Created() => Owner.AddChild(new SceneObject("picture", _picture));
}
