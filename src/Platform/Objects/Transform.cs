using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>Place, rotation about z in degrees and scale of a scene object, in floats: what is drawn, never what decides.</summary>
public sealed class Transform(SceneObject owner)
{
    public SceneObject Owner { get; } = owner;

    public Vector3 LocalPosition { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float LocalRotation { get; set; }

    public Vector3 LocalScale { get; set; } = Vector3.One;

    private Transform? Parent => Owner.Parent?.Transform;

    public Vector3 Position
    {
        get => Parent is { } parent ? parent.ToWorld(LocalPosition) : LocalPosition;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    /// <summary>Degrees in the world, 0 to 360.</summary>
    public float Rotation
    {
        get
        {
            float angle = LocalRotation;
            for (Transform? up = Parent; up != null; up = up.Parent)
                angle = up.LocalRotation + (up.LocalScale.X * up.LocalScale.Y < 0 ? -angle : angle);
            return Degrees.Positive(angle);
        }
    }

    /// <summary>From this object's space into the world.</summary>
    public Vector3 ToWorld(Vector3 point)
    {
        for (Transform? at = this; at != null; at = at.Parent)
        {
            point *= at.LocalScale;
            if (at.LocalRotation != 0) point = Degrees.Turn(point, at.LocalRotation);
            point += at.LocalPosition;
        }
        return point;
    }

    /// <summary>From the world into this object's space.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        if (Parent is { } parent) point = parent.ToLocal(point);
        point -= LocalPosition;
        if (LocalRotation != 0) point = Degrees.Turn(point, -LocalRotation);
        return new Vector3(Part(point.X, LocalScale.X), Part(point.Y, LocalScale.Y), Part(point.Z, LocalScale.Z));
    }

    private static float Part(float value, float scale) => scale == 0 ? 0 : value / scale;
}
