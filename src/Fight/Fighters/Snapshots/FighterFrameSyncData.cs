using Yearlight.Battle.Clips;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Events;

namespace Yearlight.Fighters.Snapshots;

/// <summary>A fighter as it was in one logic frame. It fits only the fighter that made it.</summary>
public sealed class FighterFrameSyncData : BaseFrameSyncData
{
    public VUVObjectFrameSyncData? VUVObjectData;
    public BaseFighterRunVO? runData;
    public FighterState? state;
    public HitVO? lastHurtHitVO;
    public HitVO? lastHitVO;
    public IGameSprite? lastHitTarget;
    public bool defaultApplyG;
    public bool allowLoseHp;
    public CustomParamDict? customParamDict;
    public IGameSprite? owner;
    public bool isCross;
    public bool disCross;
    public bool strenghCross;
    public TeamVO? team;
    public Dictionary<EffectParam, EffectParam> replaceEffectMap = [];
    public GameRenderMCSyncData? GameRenderMCSyncData;

    /// <summary>What each controller stored, in the order of the fighter's list.</summary>
    public List<(IFighterCtrl Ctrl, object Data)> fighterCtrlSyncDataMap = [];

    public override void Dispose()
    {
        base.Dispose();
        VUVObjectData?.Dispose();
        VUVObjectData = null;
        runData = null;
        state = null;
        lastHurtHitVO = lastHitVO = null;
        lastHitTarget = owner = null;
        team = null;
        customParamDict = null;
        replaceEffectMap.Clear();
        GameRenderMCSyncData?.Dispose();
        GameRenderMCSyncData = null;
        foreach ((_, object data) in fighterCtrlSyncDataMap) (data as BaseFrameSyncData)?.Dispose();
        fighterCtrlSyncDataMap.Clear();
    }
}
