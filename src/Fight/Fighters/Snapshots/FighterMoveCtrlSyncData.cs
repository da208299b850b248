namespace Yearlight.Fighters.Snapshots;

public sealed class FighterMoveCtrlSyncData : FighterCtrlSyncData
{
    public bool isApplyG = true;
}
