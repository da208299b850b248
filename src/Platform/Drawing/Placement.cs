using System.Numerics;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>Transforms as flat matrices.</summary>
public static class Placement
{
    /// <summary>From the parent's space; a point goes through scale, rotation and position.</summary>
    public static Matrix3x2 LocalMatrix(this Transform transform)
    {
        Vector3 place = transform.LocalPosition, scale = transform.LocalScale;
        if (transform.LocalRotation == 0) return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
        (float sin, float cos) = MathF.SinCos(transform.LocalRotation * (MathF.PI / 180));
        return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
    }

    /// <summary>From the object's space into the world.</summary>
    public static Matrix3x2 Matrix(this Transform transform)
    {
        Matrix3x2 matrix = transform.LocalMatrix();
        for (SceneObject? up = transform.Owner.Parent; up != null; up = up.Parent) matrix *= up.Transform.LocalMatrix();
        return matrix;
    }
}
