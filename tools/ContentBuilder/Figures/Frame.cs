using System.Numerics;
using static System.MathF;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>
/// A bone's place in the world: X forward, Y up (on limbs towards the joint before), Z outward or to the fighter's right.
/// Left limbs are mirrored, so one description of a limb serves both sides. Y is longer than 1 on a stretched limb.
/// </summary>
public readonly record struct Frame(Vector3 Place, Vector3 X, Vector3 Y, Vector3 Z, float Size = 1)
{
    public static readonly Frame World = new(default, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);

    /// <summary>A point given in this bone's coordinates, in the world.</summary>
    public Vector3 At(Vector3 local) => Place + Direction(local) * Size;

    public Vector3 Direction(Vector3 local) => X * local.X + Y * local.Y + Z * local.Z;

    /// <summary>A point of the world in this bone's coordinates.</summary>
    public Vector3 Local(Vector3 world)
    {
        var d = (world - Place) / Size;
        return new(Vector3.Dot(d, X), Vector3.Dot(d, Y) / Y.LengthSquared(), Vector3.Dot(d, Z));
    }

    public Vector3 LocalDirection(Vector3 world) => new(Vector3.Dot(world, X), Vector3.Dot(world, Y), Vector3.Dot(world, Z));

    /// <summary>Degrees: yaw turns the front towards the camera, lean bends forward, tilt bends to the fighter's right.</summary>
    public Frame Turned(float yaw, float lean, float tilt)
    {
        float a = yaw * PI / 180, b = lean * PI / 180, c = tilt * PI / 180;
        Vector3 x = X * Cos(a) + Z * Sin(a), y = Y, z = Z * Cos(a) - X * Sin(a);
        (x, y) = (x * Cos(b) - y * Sin(b), y * Cos(b) + x * Sin(b));
        (y, z) = (y * Cos(c) + z * Sin(c), z * Cos(c) - y * Sin(c));
        return this with { X = x, Y = y, Z = z };
    }

    public Frame Moved(Vector3 local) => this with { Place = At(local) };
}
