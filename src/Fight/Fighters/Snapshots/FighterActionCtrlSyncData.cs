using Yearlight.Fighters.Actions;

namespace Yearlight.Fighters.Snapshots;

public sealed class FighterActionCtrlSyncData : FighterCtrlSyncData
{
    public required FighterAction fighterAction;
    public DoActionParamVO? doActionParam;
}
