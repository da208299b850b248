using System.Numerics;
using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing;

/// <summary>A part of a picture, measured in pixels, that stands at its pivot.</summary>
/// <param name="Pivot">From the upper left corner of the part.</param>
public sealed record Sprite(Picture Picture, float X, float Y, float Width, float Height, Vector2 Pivot, float PixelsPerUnit = 100)
{
    /// <summary>A whole picture about its middle.</summary>
    public static Sprite Whole(Picture picture, float pixelsPerUnit = 100) => new(picture, 0, 0, picture.Width, picture.Height,
        new Vector2(picture.Width, picture.Height) / 2, pixelsPerUnit);
}
