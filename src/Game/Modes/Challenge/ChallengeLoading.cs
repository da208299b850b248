using Yearlight.App.Kit;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Player.Ads;

namespace Yearlight.Modes.Challenge;

/// <summary>The way from the list of challenges into the fight, past the stage's own loading screen.</summary>
internal static class ChallengeLoading
{
    public static async Task Run(ChallengeStageConfig stage, FighterBaseParam fighter, MapBaseParam map)
    {
        ResourceManager.ClearAvatarCache();
        Canvas.Show(new ChallengeLoadingUI(stage), UiOrder.Screen);
        if (!await FightLoader.Run(Load, "这场挑战没能载入，请再试一次。", static () => GlobalCtrl.I.LoadScene(SceneNames.Challenges))) return;
        GlobalUI.I!.transUI.transOut(new TransVO
        {
            type = TransType.DARK, duration = 0.5f, delay = 0.5f, callback = static () => GameHost.I.Scenes.Load(SceneNames.Challenge),
        });

        async Task Load(ResourceManager.LoadProgressHandler progress)
        {
            GlobalCtrl.I.ClearGameAssetCache();
            await LoadingAd.BeforeFight.Accompany(() => GlobalCtrl.I.LoadGameAssets(EverybodyOf(stage, fighter, map), progress));
            ChallengeService.I.Begin(stage, ResUtils.GetFighterAsset(fighter) ?? throw new InvalidDataException($"The fighter \"{fighter.id}\" cannot be loaded."), map);
        }
    }

    /// <summary>All who may meet in the run, as one fight.</summary>
    private static FightModeData EverybodyOf(ChallengeStageConfig stage, FighterBaseParam fighter, MapBaseParam map)
    {
        FighterModel model = GlobalModel.I.fighterModel;
        FightModeData fight = new() { mapSelect = map };
        fight.playerGroup.SetSelectFighters([fighter], null);
        fight.enemyGroup.SetSelectFighters([.. stage.GetAllEnemyIds().Where(model.IsExistFighter).Select(model.GetFighterParam)], null);
        return fight;
    }
}
