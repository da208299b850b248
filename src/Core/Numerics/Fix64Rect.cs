using System.Drawing;

namespace Yearlight.Core.Numerics;

/// <summary>A rectangle of the fight: its lower left corner, its width and its height.</summary>
public struct Fix64Rect(Fix64 x, Fix64 y, Fix64 width, Fix64 height) : IEquatable<Fix64Rect>
{
    public Fix64 X = x;
    public Fix64 Y = y;
    public Fix64 W = width;
    public Fix64 H = height;

    public Fix64Rect(int x, int y, int width, int height)
        : this(new Fix64(x), new Fix64(y), new Fix64(width), new Fix64(height)) { }

    public Fix64Rect(RectangleF rect)
        : this(new Fix64(rect.X), new Fix64(rect.Y), new Fix64(rect.Width), new Fix64(rect.Height)) { }

    public readonly Fix64 Left => X;
    public readonly Fix64 Bottom => Y;
    public readonly Fix64 Right => X + W;
    public readonly Fix64 Top => Y + H;
    public readonly Fix64Vector2 Center => new(X + W / Fix64.Two, Y + H / Fix64.Two);

    public static bool operator ==(Fix64Rect a, Fix64Rect b) => a.Equals(b);

    public static bool operator !=(Fix64Rect a, Fix64Rect b) => !a.Equals(b);

    /// <summary>Whether the rectangles share a point: touching edges do.</summary>
    public readonly bool Overlaps(Fix64Rect rectB) =>
        Right >= rectB.X && X <= rectB.Right && Top >= rectB.Y && Y <= rectB.Top;

    public readonly RectangleF ToRect() => new((float)X, (float)Y, (float)W, (float)H);

    public readonly bool Equals(Fix64Rect other) => X == other.X && Y == other.Y && W == other.W && H == other.H;

    public override readonly bool Equals(object? obj) => obj is Fix64Rect other && Equals(other);

    public override readonly int GetHashCode() => X.GetHashCode() ^ Y.GetHashCode() ^ W.GetHashCode() ^ H.GetHashCode();

    public override readonly string ToString() =>
        $"X:{X}{Environment.NewLine}Y:{Y}{Environment.NewLine}W:{W}{Environment.NewLine}H:{H}";
}
