using Yearlight.App.FightHud;
using Yearlight.App.Kit;
using Yearlight.App.Results;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.View;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Modes.Arcade;
using Yearlight.Modes.Challenge;
using Yearlight.Modes.Challenge.Hud;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Ui.Debugging;

namespace Yearlight.ScreenWalk;

internal sealed partial class Walk
{
    private const string Auto = "AUTO";

    private static FightUICtrl Display => (FightUICtrl)GameCtrl.I.UICtrl!;

    /// <summary>One of the big words is on.</summary>
    private static bool SaysWord => Display.wordsCtrl.Children.Any(static word => word is Image { ActiveSelf: true });

    /// <summary>One against the computer: both sides are chosen by player 1, then the stage.</summary>
    private async Task Selection()
    {
        await Choose(GameConst.GameMode.SINGLE_ACRADE);
        await visitor.Look("select-one");
        await visitor.Press(Key.J);
        await visitor.Look("select-one-form");
        await Choose(GameConst.GameMode.TEAM_ACRADE);
        await Pick(1);
        await visitor.Look("select-one-team");
        await Choose(GameConst.GameMode.TEAM_VS_CPU);
        await Pick(3);
        await visitor.Wait(1);
        await visitor.Look("select-two-assist");
        await Choose(GameConst.GameMode.SINGLE_VS_2P);
        await visitor.Look("select-two");
        await visitor.Press(Key.J);
        await visitor.Press(Key.Numpad1);
        await visitor.Look("select-two-form");
    }

    /// <summary>From the choice to the end of a single fight.</summary>
    private async Task Fight()
    {
        await Choose(GameConst.GameMode.SINGLE_VS_CPU);
        for (int pick = 0; pick < 4; pick++)
        {
            await Pick(1);
            await visitor.Wait(1);
        }
        await visitor.Look("select-stage");
        await visitor.Press(Key.J);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Order, "the order screen");
        await visitor.Wait(0.8);
        await visitor.Look("order-single");
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Fight, "the fight");
        await LookAtFight("fight");
        foreach (string ratio in new[] { "4:3", "21:9", Auto })
        {
            GlobalModel.I.gameSettingModel.screenRatio = ratio;
            UIEvent.dispatch(UIEventType.SETTING_UPDATE);
            if (ratio != Auto) await visitor.Look("fight-set-to-" + ratio.Replace(':', 'x'));
        }
        await Words();
        GameCtrl.I.PauseGame();
        await visitor.Wait(0.5);
        await visitor.Look("pause");
        await visitor.Press(Key.S, Key.J);
        await visitor.Look("pause-moves");
        await visitor.Press(Key.K, Key.S, Key.S, Key.S, Key.J);
        await visitor.Look("pause-leave");
    }

    /// <summary>The big words, each when it has fallen into its place.</summary>
    private async Task Words()
    {
        FightWordsCtrl words = Display.wordsCtrl;
        (string, Action)[] all =
        [
            ("final", words.showFinalRound), ("go", words.showFight), ("ko", () => words.showKO(heavy: false)), ("draw", words.showDrawGame),
            ("time", words.showTimeOver), ("winner", () => Display.ShowWinner(0, isPerfect: false)), ("perfect", () => Display.ShowWinner(1, isPerfect: true)),
        ];
        foreach ((string name, Action show) in all)
        {
            show();
            await visitor.Wait(name == "ko" ? 0.9 : 0.4);
            await visitor.Look("fight-" + name);
        }
        words.Clear();
    }

    private async Task Training()
    {
        await Choose(GameConst.GameMode.TRAINING);
        await Pick(4);
        await visitor.Wait(1);
        await Pick(2);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Fight, "the fight");
        await visitor.Wait(3);
        await visitor.Look("training");
        GameCtrl.I.PauseGame();
        await visitor.Wait(0.5);
        await visitor.Look("training-pause");
    }

    private async Task Team()
    {
        await Choose(GameConst.GameMode.TEAM_VS_2P);
        for (int i = 0; i < 4; i++)
        {
            await Pick(1);
            await visitor.Press(Key.Numpad1, Key.Numpad1, Key.RightArrow);
        }
        await visitor.Wait(1);
        await visitor.Press(Key.J);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Order, "the order screen");
        await visitor.Wait(1);
        await visitor.Press(Key.J);
        await visitor.Look("order-team");
        await visitor.Press(Key.J, Key.Numpad1, Key.Numpad1);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Fight, "the fight");
        await LookAtFight("fight-team");
    }

    private async Task Results()
    {
        await Mission(GameConst.GameMode.TEAM_ACRADE, 3);
        await visitor.Look("arcade-team-result");
        await Mission(GameConst.GameMode.SINGLE_ACRADE, 1);
        await visitor.Look("arcade-result");
        await visitor.Press(Key.J);
        await visitor.Look("arcade-unrewarded");
        await CloseAll();
        GlobalCtrl.I.LoadScene(SceneNames.ArcadeEnd);
        await visitor.Wait(3);
        await visitor.Look("all-pass");
        await Comes<AllPassEndUI>("the end of the run");
        await visitor.Wait(4);
        await visitor.Look("all-pass-end");
        await ToMenu();
        await visitor.Press(Key.J);
        await visitor.Wait(0.6);
        await visitor.Look("menu-continue");
    }

    /// <summary>The first mission of an arcade run, up to what it has brought.</summary>
    private async Task Mission(GameConst.GameMode mode, int fighters)
    {
        await Choose(mode);
        AcradeGameCtrl.I.StartNewGame();
        await Pick(fighters);
        await visitor.Wait(1);
        await Pick(1);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Order, "the order screen");
        if (fighters > 1) await visitor.Press(Key.J, Key.J, Key.J);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Fight, "the fight");
        await FightBegins();
        await visitor.Look(mode == GameConst.GameMode.SINGLE_ACRADE ? "fight-arcade" : "fight-arcade-team");
        FightModeData fight = GameRunModel.I.fightModeData;
        (fight.playerWin, fight.missionTime) = (true, 47);
        AcradeGameCtrl.I.onGameFinish();
        await visitor.Wait(3);
    }

    private async Task Challenge()
    {
        GlobalCtrl.I.LoadScene(SceneNames.Challenges);
        await visitor.Arrive(SceneNames.Challenges);
        await visitor.Look("challenge-list");
        ChallengeModeCtrl mode = await Try("challenge-fight");
        mode.ChallengeComplete();
        await Comes<ChallengeGameSetUI>("the result");
        await visitor.Wait(3);
        await visitor.Look("challenge-prize");
        await CloseAll();
        await visitor.Look("challenge-won");
        GlobalCtrl.I.LoadScene(SceneNames.Challenges);
        await visitor.Arrive(SceneNames.Challenges);
        await visitor.Press(Key.D, Key.D);
        await visitor.Look("challenge-list-boss");
        mode = await Try("challenge-enemies");
        foreach (FighterMain enemy in GameCtrl.I.spritesCtrl.GetGameSprites().OfType<FighterMain>().Where(fighter => fighter != mode.Player))
            ((ChallengeUICtrl)GameCtrl.I.UICtrl!).bossHpBarGroup.SetActiveBoss(enemy);
        await visitor.Wait(0.5);
        await visitor.Look("challenge-bosses");
        mode.OnPlayerDead(mode.Player!);
        await visitor.Until(static () => Messages.IsAsking, "the second chance");
        await visitor.Wait(0.5);
        await visitor.Look("challenge-second-chance");
        await visitor.Press(Key.K);
        await Comes<ChallengeGameSetUI>("the result");
        await visitor.Wait(3);
        await visitor.Look("challenge-lost");
    }

    private async Task<ChallengeModeCtrl> Try(string name)
    {
        await visitor.Press(Key.J);
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Challenge, "the challenge");
        await visitor.Wait(5);
        await visitor.Look(name);
        return (ChallengeModeCtrl)GameCtrl.I.getGameModeCtrl()!;
    }

    /// <summary>What only people see who work on the game, and what nobody should ever see.</summary>
    private async Task Tools()
    {
        for (int i = 1; i <= 3; i++) GlobalUI.I!.Error.ShowError($"fighters/raskel{i}: 文件缺失或损坏，请重新运行 ./play。");
        await visitor.Wait(0.2);
        await visitor.Look("error");
        await visitor.Press(Key.J);
        DebugTools.Show(["--console"]);
        Log.Error("This line is for the console.");
        await visitor.Wait(0.3);
        await visitor.Look("debug");
        await visitor.Press(Key.F12);
        await visitor.Look("debug-console");
    }

    private Task Comes<T>(string what) => visitor.Until(static () => UiHost.I.Canvases.Any(static canvas => canvas.Content is T), what);

    private async Task Choose(GameConst.GameMode mode)
    {
        GameRunModel.I.gameMode = mode;
        GlobalCtrl.I.LoadScene(SceneNames.Empty);
        await visitor.Wait(0.1);
        GlobalCtrl.I.LoadScene(SceneNames.Selection);
        await visitor.Arrive(SceneNames.Selection);
    }

    /// <summary>Somebody is picked with two presses: his form may be chosen in between.</summary>
    private async Task Pick(int count)
    {
        for (int i = 0; i < count; i++) await visitor.Press(Key.J, Key.J, Key.D);
    }

    private async Task FightBegins()
    {
        await visitor.Until(static () => SaysWord, "the first round");
        await visitor.Until(static () => !SaysWord, "the fight's beginning");
        await visitor.Wait(0.5);
    }

    private async Task LookAtFight(string name)
    {
        await visitor.Until(static () => SaysWord, "the first round");
        await visitor.Wait(0.4);
        await visitor.Look(name + "-round");
        await FightBegins();
        foreach (FighterMain fighter in GameCtrl.I.spritesCtrl.GetGameSprites().OfType<FighterMain>().ToArray())
        {
            for (int i = 0; i < 12; i++) fighter.runData.addHits();
            Display.showHits(fighter, 12);
            Display.ShowSpWord(fighter, SpWordType.COUNTER);
        }
        await visitor.Wait(0.5);
        await visitor.Look(name);
    }
}
