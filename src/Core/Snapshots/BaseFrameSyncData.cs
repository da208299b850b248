namespace Yearlight.Core.Snapshots;

/// <summary>The stored state of one object of the fight.</summary>
public class BaseFrameSyncData
{
    public bool alive;

    /// <summary>Lets go of what the record holds; it can't be applied afterwards.</summary>
    public virtual void Dispose() { }
}
