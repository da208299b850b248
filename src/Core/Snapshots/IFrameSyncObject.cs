namespace Yearlight.Core.Snapshots;

/// <summary>An object of the fight whose state can be stored and restored.</summary>
public interface IFrameSyncObject
{
    /// <summary>The key of its records; empty when it is not stored.</summary>
    string GetSyncObjId();

    BaseFrameSyncData GetBaseFrameSyncData();

    void UpdateWithFrameSyncData(BaseFrameSyncData data);
}
