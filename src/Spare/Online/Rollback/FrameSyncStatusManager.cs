using Yearlight.Core.Snapshots;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>Stores how the fight's objects stand in each frame, and takes them back there.</summary>
public sealed class FrameSyncStatusManager
{
    private const uint Capacity = 30;

    private readonly List<IFrameSyncObject> _registeredObjects = [];
    private readonly FrameStatusBuffer _frameStatusBuffer = new(Capacity);

    /// <summary>Whom to store when nobody has registered.</summary>
    public Func<List<IFrameSyncObject>?>? getAllFrameSyncObjects { get; set; }

    public void Register(IFrameSyncObject obj)
    {
        if (!_registeredObjects.Contains(obj)) _registeredObjects.Add(obj);
    }

    public void Unregister(IFrameSyncObject obj) => _registeredObjects.Remove(obj);

    public List<IFrameSyncObject> GetObjects() => _registeredObjects.Count > 0 ? _registeredObjects : getAllFrameSyncObjects?.Invoke() ?? [];

    public void reset() => _frameStatusBuffer.Clear();

    /// <summary>After a frame: stores it.</summary>
    public void render(uint frameId)
    {
        List<IFrameSyncObject> objects = GetObjects();
        if (objects.Count == 0) return;
        Dictionary<string, BaseFrameSyncData> snapshot = _frameStatusBuffer.SetFrameId(frameId);
        foreach (IFrameSyncObject obj in objects)
            if (obj.GetSyncObjId() is { Length: > 0 } id && obj.GetBaseFrameSyncData() is { } stored) snapshot[id] = stored;
    }

    /// <summary>Everything stands as it stood after that frame; false when it is not known any more.</summary>
    public bool restore(uint frameId)
    {
        List<IFrameSyncObject> objects = GetObjects();
        if (objects.Count == 0 || !_frameStatusBuffer.TryGetFrame(frameId, out Dictionary<string, BaseFrameSyncData>? snapshot)) return false;
        foreach (IFrameSyncObject obj in objects)
            if (snapshot!.TryGetValue(obj.GetSyncObjId(), out BaseFrameSyncData? stored)) obj.UpdateWithFrameSyncData(stored);
        return true;
    }

    public bool HasFrame(uint frameId) => _frameStatusBuffer.TryGetFrame(frameId, out _);
}
