namespace Yearlight.Fighters.Snapshots;

public sealed class FighterBuffCtrlSyncData : FighterCtrlSyncData
{
    public List<BuffSyncInfo> buffs = [];
}
