using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A finished picture with premultiplied colour.</summary>
/// <param name="foot">The pixel of the fighter's root, on the floor between the feet.</param>
public sealed class Sprite(int width, int height, Vector2 foot)
{
    /// <param name="samples">Samples of the view per pixel and side.</param>
    public Sprite(CameraView view, int samples) : this(view.Width / samples, view.Height / samples, view.Foot / samples) { }

    public int Width => width;
    public int Height => height;
    public Vector2 Foot => foot;
    public byte[] Pixels { get; } = new byte[width * height * 4];

    /// <summary>Trails and glows of the same place, maybe drawn smaller; their lowered cover adds light.</summary>
    public Sprite? Light { get; set; }

    /// <summary>The shadow on the floor, of the same size.</summary>
    public Sprite? Shadow { get; set; }
}
