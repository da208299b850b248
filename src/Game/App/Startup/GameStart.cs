using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Order;
using Yearlight.App.Results;
using Yearlight.App.Selection;
using Yearlight.App.Stages;
using Yearlight.Battle;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Areas;
using Yearlight.Modes;
using Yearlight.Modes.Arcade;
using Yearlight.Modes.Challenge;
using Yearlight.Platform.Scenes;
using Yearlight.Player;
using Yearlight.Player.Ads.Adapters;
using Yearlight.Ui;
using Yearlight.Ui.Activities.Ads;
using Yearlight.Ui.Challenge;
using Yearlight.Ui.Debugging;
using Yearlight.Ui.Online;

namespace Yearlight.App.Startup;

/// <summary>Everything between a running host and the first scene.</summary>
public static class GameStart
{
    private static readonly Dictionary<string, Func<Scene>> Scenes = new()
    {
        [SceneNames.Loading] = static () => new LoadingState(),
        [SceneNames.Menu] = static () => new FrontEndScene(),
        [SceneNames.Selection] = static () => new SelectStage(),
        [SceneNames.Order] = static () => new OrderStage(),
        [SceneNames.Fight] = static () => new FightStage(),
        [SceneNames.ArcadeEnd] = static () => new AllPassStage(),
        [SceneNames.Empty] = static () => new EmptyStage(),
        [SceneNames.Challenges] = static () => new ChallengeSelectStage(),
        [SceneNames.Challenge] = static () => new ChallengeStage(),
        [SceneNames.Online] = static () => new OLStage(),
    };

    /// <param name="switches">What the command line says to the game itself.</param>
    /// <param name="refuse">Told what is wrong with a fight that the command line asks for.</param>
    public static void Begin(GameHost host, IReadOnlyList<string> switches, Action<string> refuse)
    {
        host.Provide<IFightHost>(new AppFightHost());
        PlayerServices.Install(host);
        host.Provide<IAdSdk>(new LanternAds());
        host.Scenes.Register(InitState.Name, () =>
            new InitState(switches.Contains("--online-log"), enableOLWlan: !switches.Contains("--local-only"), isCheckUpdate: !switches.Contains("--no-update")));
        foreach ((string name, Func<Scene> make) in Scenes) host.Scenes.Register(name, make);
        LoadPersistentObjects.Execute();
        host.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        if (switches.Contains("--boxes")) host.World.Add(new SceneObject("boxes", new BoxRenderer()) { SurvivesSceneChange = true });
        BaseGameCtrl.IsWatched = switches.Contains("--watch");
        AcradeGameCtrl.I.ShowResult = WinnerUI.Show;
        ChallengeService.I.ShowResult = ChallengeGameSetUI.Show;
        GameDialogs.Register(DialogManager.I!);
        DebugTools.Show(switches);
        if (switches.Contains("--ads")) DialogManager.I!.ShowDialog("adsTest");
        if (switches.Contains("--fight")) _ = Watch(QuickFight.Start(After("--fight") ?? ""), refuse);
        else if (After("--debug") is { } file) _ = Watch(DebugScene.Start(file), refuse);
        else host.Scenes.Load(InitState.Name);

        string? After(string name) => switches.SkipWhile(word => word != name).Skip(1).TakeWhile(static word => !word.StartsWith('-')).FirstOrDefault();
    }

    private static async Task Watch(Task start, Action<string> refuse)
    {
        try
        {
            await start;
        }
        catch (Exception mistake) when (mistake is FormatException or KeyNotFoundException or IOException or InvalidDataException)
        {
            refuse(mistake.Message);
        }
        catch (Exception failure)
        {
            await Watch(Task.FromException(failure));
        }
    }

    /// <summary>Waits for the start of the game. If it fails, the player reads why, and the game ends with that message.</summary>
    public static async Task Watch(Task start)
    {
        try
        {
            await start;
        }
        catch (Exception failure)
        {
            GameDebugger.LogError($"Starting the game: {failure}");
            DialogManager.I?.Alert("无法开始游戏", GameFault.Sentence(failure), static () => GameHost.I.Find<IWindow>()?.Close());
        }
    }
}
