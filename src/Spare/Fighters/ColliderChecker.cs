using Yearlight.Core.Bodies;

namespace Yearlight.Spare.Fighters;

/// <summary>A box that remembers what touches it, in the order of coming.</summary>
public sealed class ColliderChecker : VUVObject
{
    private readonly List<VUVObject> _stayColliders = [];

    public override void Init()
    {
        IsCollisionAble = IsTrigger = true;
        IsStatic = false;
        base.Init();
    }

    public override void OnVUVCollisionChanged()
    {
        _stayColliders.RemoveAll(touched => !CollsioningList.Contains(touched));
        foreach (VUVObject touched in CollsioningList)
            if (!_stayColliders.Contains(touched)) _stayColliders.Add(touched);
    }

    /// <summary>The last one to come whose object carries such a component.</summary>
    public T? GetLastCollision<T>() where T : class => _stayColliders.FindLast(static touched => touched.Owner.Get<T>() != null)?.Owner.Get<T>();

    protected override void Disabled() => _stayColliders.Clear();
}
