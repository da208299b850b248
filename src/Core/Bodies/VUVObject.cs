using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Core.Physics;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

/// <summary>
/// A body of the fight. The physics world steps it once in each logic frame; it moves by the forces added in that frame
/// or by being placed. Flags, layer and parent have to be set before the first <see cref="Init"/>.
/// </summary>
public partial class VUVObject : VUVComponet
{
    [NotState] private static int _lastInstanceId;

    [NotState] private readonly string _objId = $"vuv_{Guid.NewGuid()}";
    [NotState] private SlotOrderedSet<VUVObject> _formerCollisions;
    private bool _isCollisionAble;
    private bool _inited;

    /// <summary>Who keeps its place when two bodies meet at a wall: the higher one.</summary>
    public int TouchSideProvity;

    /// <summary>Never moved by force, by the world's edges or by other bodies.</summary>
    public bool IsStatic = true;

    /// <summary>Overlaps are reported, but push nobody apart.</summary>
    public bool IsTrigger;

    /// <summary>Kept inside the world rectangle.</summary>
    public bool IsCheckBound;

    /// <summary>The drawn object follows the body; read by the first <see cref="Init"/> only.</summary>
    public bool IsUpdateTransform;

    /// <summary>The body follows the drawn object.</summary>
    public bool IsUpdateByTransform;

    /// <summary>Nothing reads it; snapshots of the body carry it along.</summary>
    public bool IsMoving;

    /// <summary>How firmly the body stands when two are pushed apart.</summary>
    public Fix64 Weight = Fix64.One;

    public CommonConst.TouchBoundType TouchSideTypeX;
    public CommonConst.TouchBoundType TouchSideTypeY;

    public VUVObject() : this(mostTouching: 8) { }

    /// <param name="mostTouching">So many bodies may touch this one without garbage.</param>
    protected VUVObject(int mostTouching)
    {
        CollsioningList = new SlotOrderedSet<VUVObject>(mostTouching);
        _formerCollisions = new SlotOrderedSet<VUVObject>(mostTouching);
    }

    public string ObjId => _objId;

    public override string Tag => "VUVObject";

    /// <summary>Unique among the bodies of the process.</summary>
    [field: NotState] public int InstanceId { get; } = Interlocked.Increment(ref _lastInstanceId);

    /// <summary>Takes part in collisions and is kept inside the world; forces move it either way.</summary>
    public virtual bool IsVUVActive { get; set; } = true;

    /// <summary>The physics world steps the body.</summary>
    public virtual bool IsRenderAble { get; set; } = true;

    /// <summary>The body looks for collisions itself, besides being found by others.</summary>
    /// <exception cref="InvalidOperationException">The body was initialised already.</exception>
    public bool IsCollisionAble
    {
        get => _isCollisionAble;
        set => _isCollisionAble = !_inited ? value : throw new InvalidOperationException("Can't change IsCollisionAble after init");
    }

    /// <summary>A bit for each layer that the body collides with.</summary>
    public uint CollisionLayer { get; private set; }

    /// <summary>The same layers as ascending numbers.</summary>
    public List<int> CollisionLayerIndex { get; } = new(8);

    public VUVTransform tr { get; } = new();

    /// <summary>Absent when the object has no box.</summary>
    public VUVBoxCollider2D? bc { get; private set; }

    /// <summary>Absent when the drawn object does not follow the body.</summary>
    public VUVView? v { get; private set; }

    /// <summary>The bodies found touching this one in its last collision pass. A change brings another set object.</summary>
    public SlotOrderedSet<VUVObject> CollsioningList { get; private set; }

    /// <summary>The layer under which the physics world lists the body, or -1.</summary>
    internal int ListedLayer { get; set; } = -1;

    /// <summary>Sets the body up, takes its present place as the initial one and registers it. May be called again.</summary>
    public override void Init()
    {
        if (!_inited) MakeParts();
        _inited = true;

        tr.Init(this);
        if (bc != null)
        {
            bc.Init(this);
            MeasureBox();
        }

        v?.Init(this);
        PhysicsManager.Instance.AddObject(this);
    }

    public override void Render()
    {
        tr.Render();
        if (bc == null) return;
        bc.Render();
        bc.UpdateVertex();
    }

    public override void RenderAfter()
    {
        tr.ClearForce();
        v?.RenderAfter();
    }

    /// <summary>One display frame.</summary>
    public virtual void RenderView() => v?.RenderView();

    /// <summary>The set of touching bodies is another one than before.</summary>
    public virtual void OnVUVCollisionChanged() { }

    /// <summary>Whether this body, looking for collisions, accepts the other one.</summary>
    public virtual bool AllowCollision(VUVObject other) => true;

    /// <summary>Moves the body to another layer. Only a running physics world can do so.</summary>
    public void SetLayer(int layer)
    {
        if (layer != Owner.Layer && PhysicsManager.Instance.ChangeObjectLayer(this, layer)) ReadCollisionLayers();
    }

    public void ClearCollsioningList()
    {
        if (CollsioningList.Count == 0) return;
        CollsioningList.Clear();
        OnVUVCollisionChanged();
    }

    /// <summary>Takes over what a collision pass found, if it differs. The two sets take turns, so that a running fight makes none.</summary>
    internal void SetCollisions(List<VUVObject> touching)
    {
        if (IsTouchingExactly(touching)) return;

        (CollsioningList, _formerCollisions) = (_formerCollisions, CollsioningList);
        CollsioningList.Clear();
        foreach (VUVObject other in touching)
            CollsioningList.Add(other);
        OnVUVCollisionChanged();
    }

    /// <summary>The physics world notices by itself that the body is gone.</summary>
    protected override void Destroyed()
    {
        CollsioningList.Clear();
        _formerCollisions.Clear();
    }

    private bool IsTouchingExactly(List<VUVObject> touching)
    {
        if (touching.Count != CollsioningList.Count) return false;
        foreach (VUVObject other in touching)
            if (!CollsioningList.Contains(other)) return false;
        return true;
    }

    /// <summary>What the first <see cref="Init"/> needs. Called before the fight, it leaves a running one nothing to make.</summary>
    public void MakeParts()
    {
        if (Owner.Get<BoxCollider2D>() != null)
        {
            bc ??= new VUVBoxCollider2D();
            if (vertex.Length == 0) (vertex, lastVertex) = (new Fix64Vector2[4], new Fix64Vector2[4]);
            ReadCollisionLayers();
        }

        if (IsUpdateTransform) v ??= new VUVView();
    }

    /// <summary>Layers without a name never collide.</summary>
    private void ReadCollisionLayers()
    {
        Layers layers = GameHost.I.World.Layers;
        uint row = layers.Mask(Owner.Layer);
        CollisionLayer = 0;
        CollisionLayerIndex.Clear();
        for (int n = 0; n < Layers.Count; n++)
        {
            if ((row & 1u << n) == 0 || layers.Name(n).Length == 0) continue;
            CollisionLayer |= 1u << n;
            CollisionLayerIndex.Add(n);
        }
    }
}
