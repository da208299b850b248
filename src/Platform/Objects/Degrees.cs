using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>Angles in degrees, counter-clockwise.</summary>
public static class Degrees
{
    /// <summary>The same direction between 0 and 360.</summary>
    public static float Positive(float angle) => (angle %= 360) < 0 ? angle + 360 : angle;

    /// <summary>A point turned about z.</summary>
    public static Vector3 Turn(Vector3 point, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return new Vector3(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos, point.Z);
    }
}
