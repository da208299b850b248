using System.Numerics;

namespace Yearlight.Core.Numerics;

/// <summary>A position, force or scale of the fight. Right and up are positive.</summary>
public struct Fix64Vector2(Fix64 x, Fix64 y) : IEquatable<Fix64Vector2>
{
    public Fix64 X = x;
    public Fix64 Y = y;

    public Fix64Vector2(int x, int y) : this(new Fix64(x), new Fix64(y)) { }

    public Fix64Vector2(float x, float y) : this(new Fix64(x), new Fix64(y)) { }

    public Fix64Vector2(Vector2 vector2) : this(vector2.X, vector2.Y) { }

    public static Fix64Vector2 SetVertex(Fix64 X, Fix64 Y) => new(X, Y);

    public static Fix64Vector2 operator +(Fix64Vector2 a, Fix64Vector2 b) => new(a.X + b.X, a.Y + b.Y);

    public static Fix64Vector2 operator -(Fix64Vector2 a, Fix64Vector2 b) => new(a.X - b.X, a.Y - b.Y);

    public static Fix64Vector2 operator -(Fix64Vector2 a) => new(-a.X, -a.Y);

    public static Fix64Vector2 operator *(Fix64Vector2 a, Fix64 cs) => new(a.X * cs, a.Y * cs);

    public static Fix64Vector2 operator *(Fix64Vector2 a, Fix64Vector2 cs) => new(a.X * cs.X, a.Y * cs.Y);

    public static Fix64Vector2 operator *(Fix64Vector2 a, int cs) => a * (Fix64)(long)cs;

    public static Fix64Vector2 operator /(Fix64Vector2 a, Fix64 cs) => new(a.X / cs, a.Y / cs);

    public static bool operator ==(Fix64Vector2 a, Fix64Vector2 b) => a.Equals(b);

    public static bool operator !=(Fix64Vector2 a, Fix64Vector2 b) => !a.Equals(b);

    public static Fix64Vector2 ExactMultiplice(Fix64Vector2 a, Fix64 cs) =>
        new(Fix64.ExactMultiplice(a.X, cs), Fix64.ExactMultiplice(a.Y, cs));

    public static Fix64 Dot(Fix64Vector2 a, Fix64Vector2 b) => a.X * b.X + a.Y * b.Y;

    public static Fix64 Distance(Fix64Vector2 a, Fix64Vector2 b) =>
        new Fix64Vector2(Fix64.FastAbs(a.X - b.X), Fix64.FastAbs(a.Y - b.Y)).Magnitude();

    /// <summary>The angle between two directions, in radians.</summary>
    public static Fix64 Angle(Fix64Vector2 a, Fix64Vector2 b) => Fix64.Acos(Dot(a.Nomalize(), b.Nomalize()));

    /// <summary>The angle from a to b in degrees, counter-clockwise positive, as roughly as <see cref="Fix64.Atan2"/> answers it.</summary>
    public static Fix64 SignedAngle(Fix64Vector2 a, Fix64Vector2 b) =>
        Fix64.Atan2(a.X * b.Y - a.Y * b.X, Dot(a, b)) * Fix64.RadToDegree;

    /// <summary>Turns a vector counter-clockwise.</summary>
    public static Fix64Vector2 Rotate(Fix64Vector2 iA, Fix64 degrees)
    {
        Fix64 angle = degrees * Fix64.DegreeToRad, sin = Fix64.Sin(angle), cos = Fix64.Cos(angle);
        return new Fix64Vector2(iA.X * cos - iA.Y * sin, iA.X * sin + iA.Y * cos);
    }

    public readonly Fix64 Magnitude() => Fix64.Sqrt(X * X + Y * Y);

    /// <exception cref="DivideByZeroException">The vector has no length.</exception>
    public readonly Fix64Vector2 Nomalize() => this / Magnitude();

    public readonly Vector2 ToVector2() => new((float)X, (float)Y);

    /// <summary>On the ground plane, one unit up.</summary>
    public readonly Vector3 ToVector3() => new((float)X, 1, (float)Y);

    /// <summary>On the ground plane.</summary>
    public readonly Vector3 ToVector3Zero() => new((float)X, 0, (float)Y);

    public readonly bool Equals(Fix64Vector2 other) => X == other.X && Y == other.Y;

    public override readonly bool Equals(object? obj) => obj is Fix64Vector2 other && Equals(other);

    public override readonly int GetHashCode() => X.GetHashCode() ^ Y.GetHashCode();

    public override readonly string ToString() => $"X:{X}{Environment.NewLine}Y:{Y}";
}
