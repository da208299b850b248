using System.Numerics;

namespace Yearlight.Platform.Drawing;

/// <summary>A rectangle. In the world its corner is the lower left one, on a picture the upper left one.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Middle => new(X + Width / 2, Y + Height / 2);

    public static Area Between(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);
}
