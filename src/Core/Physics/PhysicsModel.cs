using Yearlight.Core.Bodies;
using Yearlight.Core.Collections;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Physics;

/// <summary>
/// Which bodies the world holds, in which order they are stepped, and which stand on which layer.
/// Joining and leaving count from the next logic frame on; a body that joins after another one left takes its place in the order.
/// </summary>
public sealed class PhysicsModel(Rectangle worldRect)
{
    private readonly SlotOrderedSet<VUVObject> m_Objects = new(PhysicsManager.Room, restartsWhenEmptied: true);
    private readonly List<VUVObject> _aliveObjects = new(PhysicsManager.Room);
    private readonly List<VUVObject> _destroyed = new(PhysicsManager.Room);
    private readonly List<VUVObject>[] layerObjs = [.. Enumerable.Range(0, Layers.Count).Select(_ => new List<VUVObject>(PhysicsManager.Room))];

    /// <summary>The edges that hold bodies in.</summary>
    public Rectangle m_worldRect = worldRect;

    /// <summary>The step order has to be made anew before the next frame.</summary>
    public bool NeedUpdateObjects { get; private set; }

    public Rectangle GetWorldRect() => m_worldRect;

    public void SetWorldRect(Rectangle rect) => m_worldRect = rect;

    /// <summary>The registry, in its own order.</summary>
    public SlotOrderedSet<VUVObject> GetAllObjects() => m_Objects;

    /// <summary>The bodies on a layer, in the order in which they came there.</summary>
    public List<VUVObject> GetObjectByLayer(int layer) => layerObjs[layer];

    public void AddObject(VUVObject? obj)
    {
        if (obj == null)
        {
            Log.Error("PhysicsManager.AddObject :: vUVObject is null!");
            return;
        }

        DropDestroyed();
        if (!m_Objects.Add(obj)) return;
        ListOnLayer(obj);
        NeedUpdateObjects = true;
    }

    public void RemoveObject(VUVObject? obj)
    {
        if (obj == null || !m_Objects.Remove(obj)) return;
        TakeOffLayer(obj);
        NeedUpdateObjects = true;
    }

    /// <summary>The one way to change the layer of a body.</summary>
    public bool ChangeObjectLayer(VUVObject? obj, int newLayer)
    {
        if (obj == null)
        {
            Log.Error("PhysicsManager.UpdateObject :: vUVObject is null!");
            return false;
        }

        TakeOffLayer(obj);
        obj.Owner.Layer = newLayer;
        ListOnLayer(obj);
        return true;
    }

    /// <summary>The bodies in step order.</summary>
    public List<VUVObject> GetAllAliveObjects()
    {
        foreach (VUVObject obj in _aliveObjects)
            NeedUpdateObjects |= !obj.Exists;
        if (NeedUpdateObjects) UpdateAliveObjects();
        return _aliveObjects;
    }

    public void UpdateAliveObjects()
    {
        Log.Info("PhysicsManager.UpdateAliveObjects !!");
        _aliveObjects.Clear();
        foreach (VUVObject obj in m_Objects)
            if (obj.Exists) _aliveObjects.Add(obj);

        ClearAll();
        foreach (VUVObject obj in _aliveObjects)
        {
            m_Objects.Add(obj);
            ListOnLayer(obj);
        }

        NeedUpdateObjects = false;
    }

    public void ClearAll()
    {
        NeedUpdateObjects = true;
        m_Objects.Clear();
        foreach (List<VUVObject> layer in layerObjs)
            layer.Clear();
    }

    /// <summary>Collects whom a body may meet: by the layers it collides with, then by who came there first.</summary>
    public void GetCanCollisionItems(VUVObject item, List<VUVObject> candidates)
    {
        candidates.Clear();
        foreach (int layer in item.CollisionLayerIndex)
            foreach (VUVObject other in layerObjs[layer])
                if (other != item && other.IsActiveAndEnabled && other.IsVUVActive) candidates.Add(other);
    }

    /// <summary>
    /// Frees the places of destroyed bodies in registry order. They don't leave by themselves when their objects are cleaned up:
    /// that happens once in a display frame, and the step order must not depend on the display.
    /// </summary>
    private void DropDestroyed()
    {
        foreach (VUVObject obj in m_Objects)
            if (!obj.Exists) _destroyed.Add(obj);
        foreach (VUVObject obj in _destroyed)
            RemoveObject(obj);
        _destroyed.Clear();
    }

    private void ListOnLayer(VUVObject obj)
    {
        obj.ListedLayer = obj.Owner.Layer;
        layerObjs[obj.ListedLayer].Add(obj);
    }

    private void TakeOffLayer(VUVObject obj)
    {
        if (obj.ListedLayer >= 0) layerObjs[obj.ListedLayer].Remove(obj);
        obj.ListedLayer = -1;
    }
}
