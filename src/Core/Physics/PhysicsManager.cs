using Yearlight.Core.Bodies;
using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Platform;

namespace Yearlight.Core.Physics;

/// <summary>
/// The physics world of a fight. A logic frame calls <see cref="Render"/>, <see cref="RenderCollision"/> and
/// <see cref="RenderAfter"/>, a display frame <see cref="RenderView"/>. All passes walk the bodies in step order,
/// which decides fights: two machines have to keep it alike.
/// </summary>
public class PhysicsManager : ServiceModule<PhysicsManager>
{
    /// <summary>More bodies than a fight has, so that no list of it has to grow while it runs.</summary>
    internal const int Room = 256;

    private readonly WallList _wall = new();
    private readonly List<VUVObject> renderingObjs = new(Room);
    private readonly List<VUVObject> collAbleItems = new(Room);
    private readonly HashSet<CollisionPairKey> collisionIngPairs = new(Room);     // only asked, never walked
    private readonly List<VUVObject> _candidates = new(Room);
    private readonly List<VUVObject> _touching = new(Room);

    private PhysicsModel? _model;

    /// <summary>The number of the layer that platforms are on, or -1.</summary>
    public int platformLayer { get; private set; } = -1;

    /// <summary>Bodies that are set up in advance stay outside until the fight needs them: the order of joining decides it.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Starts the world of a fight, without any body.</summary>
    public void Init(Rectangle worldRect)
    {
        Log.Info("PhysicsManager.Init !");
        platformLayer = GameHost.I.World.Layers.Number("map_ban");
        _model = new PhysicsModel(worldRect);
    }

    /// <summary>The registry; absent outside a fight.</summary>
    public PhysicsModel? GetModel() => _model;

    public void AddObject(VUVObject? obj)
    {
        if (_model == null)
            Log.Error("PhysicsManager.AddObject Error ! _model == null");
        else if (!IsClosed) _model.AddObject(obj);
    }

    public void RemoveObject(VUVObject? obj) => _model?.RemoveObject(obj);

    public bool ChangeObjectLayer(VUVObject? obj, int layer) => _model?.ChangeObjectLayer(obj, layer) ?? false;

    /// <summary>A round begins: who stood at an edge first, or came to his layer last, counts no longer.</summary>
    public void BeginRound()
    {
        _wall.Clear();
        _model?.UpdateAliveObjects();
    }

    /// <summary>Steps every body that is switched on.</summary>
    public void Render()
    {
        renderingObjs.Clear();
        if (_model == null) return;

        foreach (VUVObject obj in _model.GetAllAliveObjects())
        {
            if (!obj.IsActiveAndEnabled || !obj.IsRenderAble) continue;
            obj.Render();
            renderingObjs.Add(obj);
        }
    }

    /// <summary>Moves the stepped bodies, holds them inside the world, then finds who touches whom and pushes them apart.</summary>
    public virtual void RenderCollision()
    {
        if (_model == null || renderingObjs.Count == 0) return;
        RenderItemBeforeCollision(_model.m_worldRect);
        RenderItemCollision(_model);
    }

    /// <summary>The end of the logic frame. Each body clears its own force in its turn: what it adds to a later one is lost, to an earlier one kept.</summary>
    public void RenderAfter()
    {
        foreach (VUVObject obj in renderingObjs)
            if (obj.Exists) obj.RenderAfter();
    }

    /// <summary>One display frame, for the bodies of the last logic frame.</summary>
    public void RenderView()
    {
        foreach (VUVObject obj in renderingObjs)
            if (obj.Exists) obj.RenderView();
    }

    /// <summary>Ends the world with its fight.</summary>
    public override void DestroySelf()
    {
        base.DestroySelf();
        _model = null;
        renderingObjs.Clear();
        collAbleItems.Clear();
        Log.Info("PhysicsManager.DestroySelf !");
    }

    /// <summary>The registered bodies whose outline the segment crosses.</summary>
    public SlotOrderedSet<VUVObject> RayCast2D(Fix64Vector2 start, Fix64Vector2 end)
    {
        SlotOrderedSet<VUVObject> hits = new();
        if (_model == null) return hits;

        foreach (VUVObject obj in _model.GetAllObjects())
            if (Crosses(start, end, obj)) hits.Add(obj);
        return hits;
    }

    /// <summary>A body stands at the left or right edge.</summary>
    protected virtual void AddSideLRObj(VUVObject obj) => _wall.Join(obj);

    protected void SortSideLRObjs() => _wall.SortIfNeeded();

    /// <summary>Whether two bodies that overlap are still to be pushed apart in this logic frame: each pair is, once.</summary>
    protected virtual bool IsPushDue(VUVObject itemA, VUVObject itemB) =>
        collisionIngPairs.Add(new CollisionPairKey(itemA.InstanceId, itemB.InstanceId));

    private static bool Crosses(Fix64Vector2 start, Fix64Vector2 end, VUVObject obj)
    {
        Fix64Vector2[] corners = obj.GetVertex();
        Fix64Vector2 pos = obj.GetPos();
        for (int i = 0; i < corners.Length; i++)
        {
            Fix64Vector2 p1 = corners[i] + pos, p2 = corners[(i + 1) % corners.Length] + pos;
            if (!VUVPhysics.lineIntersection(start, end, p1, p2, out Fix64Vector2 hit)) continue;
            Log.Info($"{obj.Owner.Name} line P1{p1} P2 {p2} hit {hit}");
            return true;
        }

        return false;
    }

    private void RenderItemBeforeCollision(Rectangle world)
    {
        collAbleItems.Clear();
        foreach (VUVObject obj in renderingObjs)
        {
            if (obj.IsStatic || !obj.Exists) continue;

            obj.ApplyForce();
            if (!obj.IsVUVActive) continue;
            if (obj.IsCollisionAble) collAbleItems.Add(obj);
            if (obj.IsCheckBound) CheckItemSide(obj, world);
        }

        SortSideLRObjs();
    }

    private void CheckItemSide(VUVObject obj, Rectangle world)
    {
        obj.TouchSideTypeX = CheckItemSideX(obj, world);
        obj.TouchSideTypeY = CheckItemSideY(obj, world);
    }

    private CommonConst.TouchBoundType CheckItemSideX(VUVObject obj, Rectangle world)
    {
        Fix64 x = obj.GetPos().X, halfWidth = obj.GetHalfSize().X;
        Fix64 minX = world.Left + halfWidth, maxX = world.Right - halfWidth;
        if (x > minX && x < maxX)
        {
            _wall.Leave(obj);
            return CommonConst.TouchBoundType.NO;
        }

        bool left = x <= minX;
        obj.SetPosX(left ? minX : maxX, true);
        AddSideLRObj(obj);
        return left ? CommonConst.TouchBoundType.LEFT : CommonConst.TouchBoundType.RIGHT;
    }

    /// <summary>Positions are feet: the height of a body does not count.</summary>
    private static CommonConst.TouchBoundType CheckItemSideY(VUVObject obj, Rectangle world)
    {
        Fix64 y = obj.GetPos().Y;
        if (y > world.Bottom && y < world.Top) return CommonConst.TouchBoundType.NO;

        bool bottom = y <= world.Bottom;
        obj.SetPosY(bottom ? world.Bottom : world.Top, true);
        return bottom ? CommonConst.TouchBoundType.BOTTOM : CommonConst.TouchBoundType.TOP;
    }

    private void RenderItemCollision(PhysicsModel model)
    {
        collisionIngPairs.Clear();
        foreach (VUVObject item in collAbleItems)
        {
            if (!item.Exists) continue;

            model.GetCanCollisionItems(item, _candidates);
            if (_candidates.Count == 0)
                item.ClearCollsioningList();
            else
                MeetCandidates(item);
        }
    }

    private void MeetCandidates(VUVObject item)
    {
        _touching.Clear();
        foreach (VUVObject other in _candidates)
        {
            if (!VUVPhysics.CheckBoundings(other, item) || !item.AllowCollision(other) || !Overlap(item, other)) continue;
            _touching.Add(other);
            RenderItemCollision(item, other);
        }

        item.SetCollisions(_touching);
    }

    /// <summary>The bounds of upright boxes are the boxes themselves; turned ones need a closer look.</summary>
    private static bool Overlap(VUVObject item, VUVObject other) =>
        (item.tr.Rotation == Fix64.Zero && other.tr.Rotation == Fix64.Zero) || VUVPhysics.GJK(item, other);

    private void RenderItemCollision(VUVObject itemA, VUVObject itemB)
    {
        if (itemA.IsTrigger || itemB.IsTrigger || itemA.IsStatic || itemB.IsStatic) return;
        if (IsPushDue(itemA, itemB)) PushApart.Separate(itemA, itemB, _wall);
    }
}
