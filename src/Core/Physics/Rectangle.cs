using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

/// <summary>An upright rectangle of the world, known by its edges and by its centre and half size.</summary>
public sealed class Rectangle
{
    public Fix64Vector2 center;
    public Fix64Vector2 halfSize;
    public Fix64 Left;
    public Fix64 Right;
    public Fix64 Top;
    public Fix64 Bottom;

    public Rectangle(Fix64Vector2 center, Fix64Vector2 halfSize)
    {
        this.center = center;
        this.halfSize = halfSize;
        Left = center.X - halfSize.X;
        Right = center.X + halfSize.X;
        Top = center.Y + halfSize.Y;
        Bottom = center.Y - halfSize.Y;
    }

    public Rectangle(Fix64 left, Fix64 right, Fix64 top, Fix64 bottom) => init(left, right, top, bottom);

    public Rectangle(float left, float right, float top, float bottom) =>
        init(new Fix64(left), new Fix64(right), new Fix64(top), new Fix64(bottom));

    public void init(Fix64 left, Fix64 right, Fix64 top, Fix64 bottom)
    {
        Left = left;
        Right = right;
        Top = top;
        Bottom = bottom;
        halfSize = new Fix64Vector2((right - left) / Fix64.Two, (top - bottom) / Fix64.Two);
        center = new Fix64Vector2(left + halfSize.X, bottom + halfSize.Y);
    }

    public Rectangle Clone() => new(Left, Right, Top, Bottom);
}
