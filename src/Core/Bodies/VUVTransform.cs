using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

/// <summary>
/// Where a body of the fight is, where it faces and the force of its current logic frame.
/// One that hangs on a parent derives its place from it on every read and can't be placed itself.
/// </summary>
public sealed class VUVTransform : IMGFComponet
{
    private static readonly Fix64Vector2 Unscaled = new(1, 1);

    private Fix64Vector2 _force;
    private Fix64Vector2 _pos;
    private Fix64Vector2 _scale = Unscaled;
    private Fix64 _rotation;

    private Fix64Vector2 _initLocalPos;
    private Fix64Vector2 _initLocalScale = Unscaled;
    private Fix64 _initLocalRotation;

    private VUVObject? m_Obj;

    /// <summary>The stored position before the last force was applied.</summary>
    public Fix64Vector2 LastPos;

    /// <summary>1 faces right, -1 left and mirrors the body.</summary>
    public Fix64 Direct = Fix64.One;

    public Fix64Vector2 LocalPos;
    public Fix64Vector2 LocalScale = Unscaled;

    /// <summary>Degrees, relative to the parent.</summary>
    public Fix64 LocalRotation;

    /// <summary>The transform that this one hangs on, if any.</summary>
    public VUVTransform? Parent;

    /// <summary>How far the body moves in this logic frame.</summary>
    public Fix64Vector2 Force => _force;

    public Fix64Vector2 Pos
    {
        get => Parent == null ? _pos : Parent.Pos + getParentScale() * LocalPos;
        set
        {
            if (IsFree(nameof(Pos))) _pos = value;
        }
    }

    public Fix64Vector2 Scale
    {
        get => Parent == null ? _scale : getParentScale() * LocalScale;
        set
        {
            if (IsFree(nameof(Scale))) _scale = value;
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public Fix64 Rotation
    {
        get => Parent == null ? _rotation : Parent.Rotation + LocalRotation * getParentScale().X;
        set
        {
            if (IsFree(nameof(Rotation))) _rotation = value;
        }
    }

    /// <summary>Binds the transform to its body and remembers the local values for <see cref="ResetToInitProps"/>.</summary>
    public void Init(VUVObject obj)
    {
        m_Obj = obj;
        DoUpdate();
        _initLocalPos = LocalPos;
        _initLocalScale = LocalScale;
        _initLocalRotation = LocalRotation;
    }

    public void ResetToInitProps()
    {
        LocalPos = _initLocalPos;
        LocalScale = _initLocalScale;
        LocalRotation = _initLocalRotation;
    }

    public void Render() => DoUpdate();

    /// <summary>Follows the drawn object, for bodies that are moved by it.</summary>
    public void DoUpdate()
    {
        if (m_Obj is { IsUpdateByTransform: true }) SetFromTransform(m_Obj.Transform);
    }

    public void SetFromTransform(Transform t)
    {
        Pos = new Fix64Vector2(t.Position.X, t.Position.Y);
        Rotation = new Fix64(t.Rotation);
        Scale = new Fix64Vector2(t.LocalScale.X, t.LocalScale.Y);
        LocalPos = new Fix64Vector2(t.LocalPosition.X, t.LocalPosition.Y);
        LocalScale = new Fix64Vector2(t.LocalScale.X, t.LocalScale.Y);
        LocalRotation = new Fix64(Degrees.Positive(t.LocalRotation));
    }

    public void AddForce(Fix64Vector2 val) => _force += val;

    /// <summary>Moves by the frame's force; what hangs on a parent only notes where it was.</summary>
    public void ApplyForce()
    {
        LastPos = _pos;
        if (Parent == null) _pos += _force;
    }

    public void ClearForce() => _force = default;

    public void ClearForceX() => _force.X = Fix64.Zero;

    public void ClearForceY() => _force.Y = Fix64.Zero;

    /// <summary>The parent's scale, mirrored when it faces left.</summary>
    public Fix64Vector2 getParentScale()
    {
        if (Parent == null) return Unscaled;

        Fix64Vector2 scale = Parent.Scale;
        return new Fix64Vector2(scale.X * Parent.Direct, scale.Y);
    }

    public VUVTransformSyncData GetFrameSyncData() => new()
    {
        force = _force,
        pos = _pos,
        scale = _scale,
        rotation = _rotation,
        LastPos = LastPos,
        Direct = Direct,
        LocalPos = LocalPos,
        LocalScale = LocalScale,
        LocalRotation = LocalRotation,
    };

    public void UpdateByFrameSyncData(VUVTransformSyncData data)
    {
        _force = data.force;
        _pos = data.pos;
        _scale = data.scale;
        _rotation = data.rotation;
        LastPos = data.LastPos;
        Direct = data.Direct;
        LocalPos = data.LocalPos;
        LocalScale = data.LocalScale;
        LocalRotation = data.LocalRotation;
    }

    private bool IsFree(string property)
    {
        if (Parent == null) return true;
        Log.Error($"{property} can't be set when parent is not null");
        return false;
    }
}
