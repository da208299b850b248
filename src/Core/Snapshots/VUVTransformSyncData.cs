using Yearlight.Core.Numerics;

namespace Yearlight.Core.Snapshots;

/// <summary>The stored values of a body's transform, before its parent is taken into account.</summary>
public sealed class VUVTransformSyncData
{
    public Fix64Vector2 force;
    public Fix64Vector2 pos;
    public Fix64Vector2 scale;
    public Fix64 rotation;
    public Fix64Vector2 LastPos;
    public Fix64 Direct = Fix64.One;
    public Fix64Vector2 LocalPos;
    public Fix64Vector2 LocalScale;
    public Fix64 LocalRotation;
}
