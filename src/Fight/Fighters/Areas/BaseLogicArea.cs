using Yearlight.Core.Bodies;
using Yearlight.Fighters.Events.Cache;

namespace Yearlight.Fighters.Areas;

/// <summary>A box of the fight that follows a sprite: a trigger body of its own.</summary>
public abstract class BaseLogicArea(int mostTouching = 16) : VUVObject(mostTouching)
{
    private bool _isVUVActive = true;

    /// <summary>The sprite that the area belongs to.</summary>
    public IGameSprite? owner { get; private set; }

    /// <summary>The layer that the area joins.</summary>
    protected virtual string LayerName => "area";

    /// <summary>An area that is switched off forgets everything.</summary>
    public override bool IsVUVActive
    {
        get => _isVUVActive;
        set
        {
            bool wasActive = _isVUVActive;
            _isVUVActive = value;
            if (wasActive && !value) ResetStatus();
        }
    }

    /// <summary>Takes box and place of a drawn area, as seen from the body that it follows.</summary>
    public void SetFromAnimArea(SceneObject sourceArea, VUVTransform parent)
    {
        if (sourceArea.Get<BoxCollider2D>() is { } drawn)
        {
            BoxCollider2D box = Owner.GetOrAdd<BoxCollider2D>();
            box.IsTrigger = true;
            box.Size = drawn.Size;
            box.Offset = drawn.Offset;
            IsCollisionAble = IsTrigger = true;
        }
        Transform place = sourceArea.Transform;
        tr.LocalScale = new Fix64Vector2(place.LocalScale.X, place.LocalScale.Y);
        tr.LocalPos = new Fix64Vector2(place.LocalPosition.X, place.LocalPosition.Y);
        tr.LocalRotation = new Fix64(place.LocalRotation);
        tr.Parent = parent;
    }

    /// <summary>Binds the area and brings it into the physics world.</summary>
    public void init(IGameSprite sprite)
    {
        owner = sprite;
        Owner.Layer = GameHost.I.World.Layers.Number(LayerName);      // the collision mask is made of it
        Init();
    }

    public override void Init()
    {
        IsStatic = false;
        base.Init();
    }

    /// <summary>Applies what a clip says about the area at some time; what it leaves out stays.</summary>
    public void UpdateByCache(FrameAreaCacheVO frameArea)
    {
        if (frameArea.enable is { } enable)
        {
            IsVUVActive = enable;
            if (!enable) return;
        }
        if (frameArea.position is { } position) tr.LocalPos = position;
        if (frameArea.scale is { } scale) tr.LocalScale = scale;
        if (frameArea.rotation is { } rotation) tr.LocalRotation = rotation;
    }

    /// <summary>A new clip begins.</summary>
    public virtual void ResetArea() => IsVUVActive = false;

    public virtual void ResetStatus()
    {
        tr.ResetToInitProps();
        ClearCollsioningList();
    }

    public override void OnVUVCollisionChanged() => RenderOnCollChanged(CollsioningList);

    protected virtual void RenderOnCollChanged(SlotOrderedSet<VUVObject> touching) { }

    protected override void Destroyed()
    {
        base.Destroyed();
        owner = null;
    }
}
