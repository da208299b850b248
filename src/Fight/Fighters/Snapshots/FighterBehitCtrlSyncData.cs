namespace Yearlight.Fighters.Snapshots;

public sealed class FighterBehitCtrlSyncData : FighterCtrlSyncData
{
    /// <summary>Those who have hit the fighter in its running hurt.</summary>
    public List<string> hitTargetIds = [];

    public bool isAllowDie;
    public bool isHurtedByCatch;
}
