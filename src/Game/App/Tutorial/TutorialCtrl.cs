using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Overlays;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Rewards;

namespace Yearlight.App.Tutorial;

/// <summary>The way into the tutorial, which a new player meets before the menu, and its reward.</summary>
public sealed class TutorialCtrl
{
    private static readonly RewardVO[] PassReward = [new(RewardType.Exp, 5000), new(RewardType.TryTicket, 1)];

    private TutorialCtrl() { }

    public static TutorialCtrl I => GameHost.I.Own(static () => new TutorialCtrl());

    /// <summary>The tutorial has been played to its end; the menu has not paid for it yet.</summary>
    public static bool IS_JUST_FINISH { get; set; }

    /// <summary>Starts the tutorial for who has never finished it; false for everybody else.</summary>
    public bool firstTimeDoTutorial()
    {
        if (PlayerCtrl.I.playerModel.otherSave.isTutorialed) return false;
        startTutorial();
        return true;
    }

    public void startTutorial() => Start().Report("Starting the tutorial");

    /// <summary>The menu pays for a tutorial that was finished just now, once.</summary>
    public void getPassReward()
    {
        if (!IS_JUST_FINISH) return;
        IS_JUST_FINISH = false;
        PlayerCtrl.I.playerModel.otherSave.isTutorialed = true;
        DialogManager.I?.Alert("恭喜完成教程！");
        RewardCtrl.I.GetReward(PassReward);
    }

    private static async Task Start()
    {
        GameRunModel run = GameRunModel.I;
        run.currentSetting.TakeFrom(GlobalModel.I.gameSettingModel);
        run.gameMode = GameConst.GameMode.TUTORIAL;
        if (!await FightLoader.Run(Load, "教程没能载入，先去主菜单吧。", MainMenu.Return)) return;
        GlobalUI.I!.transUI.blackScreen();      // until the fight opens the screen
        GlobalCtrl.I.LoadScene(SceneNames.Fight);

        Task Load(ResourceManager.LoadProgressHandler progress)
        {
            ChooseFight(run.fightModeData, GlobalModel.I);
            GlobalCtrl.I.ClearGameAssetCache();
            ResourceManager.ClearAvatarCache();         // no menu comes before this fight
            return GlobalCtrl.I.LoadGameAssets(progress);
        }
    }

    private static void ChooseFight(FightModeData fight, GlobalModel data)
    {
        fight.playerGroup.SetSelectFighters([data.fighterModel.GetFighterParam("raskel")], data.fZModel.GetFZParam("dub"));
        fight.enemyGroup.SetSelectFighters([data.fighterModel.GetFighterParam("sellum")], data.fZModel.GetFZParam("solvei"));
        fight.mapSelect = data.mapModel.GetMapParam("desert");
    }
}
