using Yearlight.Core.Snapshots;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Snapshots;

/// <summary>A bullet as it was in one logic frame.</summary>
public sealed class BulletFrameSyncData : BaseFrameSyncData
{
    public VUVObjectFrameSyncData? VUVObjectData;
    public string uuid = "";
    public Fix64 life;
    public Fix64 lifeMax;
    public int hitTimes;
    public Fix64 holdTime;
    public bool isRemoved;
    public FighterActionState fighterActionState;
    public FighterActionType fighterActionType;
    public int ownerMainIdleTimes;
    public Fix64Vector2 vector;
    public BulletEventParamSyncData? eventParamData;

    public override void Dispose()
    {
        base.Dispose();
        VUVObjectData?.Dispose();
        VUVObjectData = null;
        eventParamData = null;
    }
}
