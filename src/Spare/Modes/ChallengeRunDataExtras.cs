using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Modes.Challenge;

namespace Yearlight.Spare.Modes;

/// <summary>More about a challenge that is played.</summary>
public static class ChallengeRunDataExtras
{
    extension(ChallengeRunData run)
    {
        /// <summary>What had to be in memory before it began.</summary>
        public CacheGameAssetsVO cacheAssetsVO
        {
            get
            {
                CacheGameAssetsVO assets = new();
                assets.PutAssets<FighterAssetParam>(run.playerData.selectedFighter.id);
                assets.PutAssetsMulti<FighterAssetParam>([.. run.stageData.config.GetAllEnemyIds()]);
                if (!string.IsNullOrEmpty(run.stageData.config.mapId)) assets.PutAssets<MapAssetParam>(run.stageData.config.mapId);
                return assets;
            }
        }
    }
}
