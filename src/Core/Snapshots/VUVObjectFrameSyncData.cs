using Yearlight.Core.Numerics;

namespace Yearlight.Core.Snapshots;

/// <summary>The stored state of a body. It shares nothing with the body, so later frames leave it as it is.</summary>
public sealed class VUVObjectFrameSyncData : BaseFrameSyncData
{
    public bool IsVUVActive;
    public bool IsRenderAble;
    public bool IsCollisionAble;
    public bool IsStatic;
    public CommonConst.TouchBoundType TouchSideTypeX;
    public CommonConst.TouchBoundType TouchSideTypeY;
    public bool IsTrigger;
    public bool IsMoving;
    public bool IsCheckBound;
    public bool IsUpdateTransform;
    public bool IsUpdateByTransform;
    public Fix64 Weight;
    public Fix64Vector2[] vertex = [];
    public Fix64Vector2 halfSize;
    public Fix64Rect boundRect;
    public Fix64Vector2[] lastVertex = [];
    public Fix64Vector2 lastScale;
    public Fix64 lastRotation;
    public BoxCollider2DSyncData? boxColliderData;
    public VUVTransformSyncData? transformSyncData;

    public override void Dispose()
    {
        vertex = lastVertex = [];
        boxColliderData = null;
        transformSyncData = null;
    }
}
