using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Yearlight.Desktop.Drawing;

/// <summary>A fragment shader on the device.</summary>
internal sealed class Shader(Effect effect)
{
    public void Set(string parameter, Vector4 value) =>
        effect.Parameters[parameter]?.SetValue(new Microsoft.Xna.Framework.Vector4(value.X, value.Y, value.Z, value.W));

    public void SetPicture(Texture2D picture) =>
        Set(ShaderSource.Pixel, new Vector4(1f / picture.Width, 1f / picture.Height, picture.Width, picture.Height));

    /// <summary>Takes the place of the fragment shader that is set; the vertex shader stays.</summary>
    public void Apply() => effect.CurrentTechnique.Passes[0].Apply();
}
