using Yearlight.Battle.Clips;
using Yearlight.Fighters.Clips;

namespace Yearlight.Fighters.Snapshots;

/// <summary>The clip of a fighter, and its areas as the clip has placed them.</summary>
public sealed class FighterMcCtrlSyncData : FighterCtrlSyncData
{
    public GameRenderMCSyncData? mcSyncData;
    public AreaSyncData? bodyArea, hitArea, checkArea, aimArea;

    public static FighterMcCtrlSyncData Of(FighterAssetSprite? sprite) => new()
    {
        ctrlType = nameof(FighterMcCtrl),
        mcSyncData = sprite?.renderMC?.GetSyncData(),
        bodyArea = AreaSyncData.Of(sprite?.runBodyArea),
        hitArea = AreaSyncData.Of(sprite?.runHitArea),
        checkArea = AreaSyncData.Of(sprite?.runCheckArea),
        aimArea = AreaSyncData.Of(sprite?.runAimArea),
    };

    public void Restore(FighterAssetSprite? sprite)
    {
        if (mcSyncData != null) sprite?.renderMC?.UpdateBySyncData(mcSyncData);
        bodyArea?.Restore(sprite?.runBodyArea);
        hitArea?.Restore(sprite?.runHitArea);
        checkArea?.Restore(sprite?.runCheckArea);
        aimArea?.Restore(sprite?.runAimArea);
    }
}
