using Yearlight.Core.Bodies;
using Yearlight.Core.Physics;

namespace Yearlight.Spare.Physics;

/// <summary>An earlier physics world, in which a body is pushed once in a logic frame: by the first one it overlaps.</summary>
public sealed class PhysicsManagerOld : PhysicsManager
{
    private readonly HashSet<VUVObject> collisionIngItems = [];

    public override void RenderCollision()
    {
        collisionIngItems.Clear();
        base.RenderCollision();
    }

    protected override void AddSideLRObj(VUVObject obj)
    {
        base.AddSideLRObj(obj);
        SortSideLRObjs();
    }

    protected override bool IsPushDue(VUVObject itemA, VUVObject itemB)
    {
        if (collisionIngItems.Contains(itemA) || collisionIngItems.Contains(itemB)) return false;
        collisionIngItems.Add(itemA);
        collisionIngItems.Add(itemB);
        return true;
    }
}
