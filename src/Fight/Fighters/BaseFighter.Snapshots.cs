using Yearlight.Core.Snapshots;
using Yearlight.Data.Effects;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters;

/// <summary>Storing a fighter and going back to it.</summary>
public abstract partial class BaseFighter
{
    public string GetSyncObjId() => getUUID();

    public BaseFrameSyncData GetBaseFrameSyncData()
    {
        var data = new FighterFrameSyncData
        {
            VUVObjectData = GetVUVFrameSyncData(),
            alive = isAlive,
            runData = baseRunData.Clone(),
            state = state.Clone(),
            lastHurtHitVO = lastHurtHitVO?.Clone(),
            lastHitVO = lastHitVO?.Clone(),
            lastHitTarget = lastHitTarget,
            defaultApplyG = defaultApplyG,
            allowLoseHp = allowLoseHp,
            customParamDict = customParamDict.Clone(),
            owner = _owner,
            isCross = _isCross,
            disCross = _disCross,
            strenghCross = _strenghCross,
            team = _team,
            replaceEffectMap = new Dictionary<EffectParam, EffectParam>(_replaceEffectMap),
            GameRenderMCSyncData = MC?.GetSyncData(),
        };
        foreach (IFighterCtrl ctrl in _ctrls)
            if (ctrl.getSyncData() is { } stored) data.fighterCtrlSyncDataMap.Add((ctrl, stored));
        return data;
    }

    /// <summary>Takes copies, so that the snapshot can be restored again.</summary>
    public void UpdateWithFrameSyncData(BaseFrameSyncData data)
    {
        if (data is not FighterFrameSyncData { runData: { } runData, state: { } storedState, customParamDict: { } variables } stored) return;
        UpdateWithVUVSyncData(stored.VUVObjectData);
        isAlive = stored.alive;
        baseRunData = runData.Clone();
        state = storedState.Clone();
        lastHurtHitVO = stored.lastHurtHitVO?.Clone();
        lastHitVO = stored.lastHitVO?.Clone();
        lastHitTarget = stored.lastHitTarget;
        defaultApplyG = stored.defaultApplyG;
        allowLoseHp = stored.allowLoseHp;
        customParamDict = variables.Clone();
        _owner = stored.owner;
        _team = stored.team;
        _replaceEffectMap.Clear();
        foreach ((EffectParam from, EffectParam to) in stored.replaceEffectMap) _replaceEffectMap[from] = to;
        _isCross = stored.isCross;
        _disCross = stored.disCross;
        _strenghCross = stored.strenghCross;
        updateCrossState();
        foreach ((IFighterCtrl ctrl, object record) in stored.fighterCtrlSyncDataMap) ctrl.updateSyncData(record);
    }
}
