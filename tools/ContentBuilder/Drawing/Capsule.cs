using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A part of the body that cloth may not enter.</summary>
public readonly record struct Capsule(Vector3 A, Vector3 B, float Radius)
{
    private readonly Vector3 _along = B - A;
    private readonly float _square = MathF.Max(1e-6f, (B - A).LengthSquared());

    /// <summary>The way to a point from the middle line.</summary>
    public Vector3 From(Vector3 point) => point - (A + _along * Math.Clamp(Vector3.Dot(point - A, _along) / _square, 0, 1));
}
