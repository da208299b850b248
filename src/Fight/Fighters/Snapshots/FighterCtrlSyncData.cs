namespace Yearlight.Fighters.Snapshots;

/// <summary>What one controller of a fighter stores.</summary>
public abstract class FighterCtrlSyncData
{
    /// <summary>The class that wrote it.</summary>
    public string ctrlType = "";
}
