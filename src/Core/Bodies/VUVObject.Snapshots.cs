using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;

namespace Yearlight.Core.Bodies;

/// <summary>Storing the state of the body and going back to it.</summary>
public partial class VUVObject
{
    public VUVObjectFrameSyncData GetVUVFrameSyncData() => new()
    {
        alive = Owner.IsActive,
        IsVUVActive = IsVUVActive,
        IsRenderAble = IsRenderAble,
        IsCollisionAble = _isCollisionAble,
        IsStatic = IsStatic,
        TouchSideTypeX = TouchSideTypeX,
        TouchSideTypeY = TouchSideTypeY,
        IsTrigger = IsTrigger,
        IsMoving = IsMoving,
        IsCheckBound = IsCheckBound,
        IsUpdateTransform = IsUpdateTransform,
        IsUpdateByTransform = IsUpdateByTransform,
        Weight = Weight,
        vertex = [.. vertex],
        halfSize = halfSize,
        boundRect = boundRect,
        lastVertex = [.. lastVertex],
        lastScale = lastScale,
        lastRotation = lastRotation,
        boxColliderData = bc?.GetFrameSyncData(),
        transformSyncData = tr.GetFrameSyncData(),
    };

    /// <summary>Goes back to a stored state. Registration, layers and the set of touching bodies stay as they are.</summary>
    public void UpdateWithVUVSyncData(VUVObjectFrameSyncData? data)
    {
        if (data == null) return;

        Owner.ActiveSelf = data.alive;
        IsVUVActive = data.IsVUVActive;
        IsRenderAble = data.IsRenderAble;
        _isCollisionAble = data.IsCollisionAble;
        TouchSideTypeX = data.TouchSideTypeX;
        TouchSideTypeY = data.TouchSideTypeY;
        IsStatic = data.IsStatic;
        IsTrigger = data.IsTrigger;
        IsMoving = data.IsMoving;
        IsCheckBound = data.IsCheckBound;
        IsUpdateTransform = data.IsUpdateTransform;
        IsUpdateByTransform = data.IsUpdateByTransform;
        Weight = data.Weight;
        halfSize = data.halfSize;
        boundRect = data.boundRect;
        lastScale = data.lastScale;
        lastRotation = data.lastRotation;
        Restore(ref vertex, data.vertex);
        Restore(ref lastVertex, data.lastVertex);

        if (data.boxColliderData != null) bc?.UpdateByFrameSyncData(data.boxColliderData);
        if (data.transformSyncData != null) tr.UpdateByFrameSyncData(data.transformSyncData);
    }

    private static void Restore(ref Fix64Vector2[] corners, Fix64Vector2[] stored)
    {
        if (corners.Length != stored.Length) corners = new Fix64Vector2[stored.Length];
        stored.CopyTo(corners, 0);
    }
}
