using Yearlight.App.Kit;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
using Yearlight.Engine.Sound;
using Yearlight.Modes.Challenge;
using Yearlight.Platform.Scenes;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Player.Ads;
using Yearlight.Player.Saves;
using Yearlight.Ui.Debugging;

namespace Yearlight.App.Startup;

/// <summary>
/// Loads settings, saves and data, step by step, then shows the front end. What fails is told and passed over; without its data
/// the game stays here and says what to do.
/// </summary>
public sealed class LoadingState : Scene
{
    /// <summary>Pixels.</summary>
    private const int SmallPicture = 512 * 512;

    private readonly LoadingScreen _screen = new();
    private readonly List<string> _passedOver = [];

    public override void Build(World world)
    {
        Canvas.Show(_screen, UiOrder.Screen);
        ResourceManager.onError += _screen.showError;        // the list of errors above all scenes hears them too
        _ = GameStart.Watch(Run());
    }

    private async Task Run()
    {
        try
        {
            await Try(LoadSaves);
            await LoadingAd.AtStart.Accompany(LoadGame);
            _screen.Progress = 1;
            ResourceManager.showLoadedScene();
            _passedOver.ForEach(static line => GlobalUI.I?.Error.ShowError(line));
        }
        finally
        {
            ResourceManager.onError -= _screen.showError;
        }
    }

    /// <summary>A step without which the game can go on.</summary>
    private async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception failure)
        {
            GameDebugger.LogError($"Starting the game: {failure}");
            Tell(failure.Message);
        }
    }

    private void Tell(string message)
    {
        _passedOver.Add(message);
        _screen.showError(message);
    }

    private async Task LoadSaves()
    {
        _screen.Progress = 0.01f;
        GameSaver.LoadSave(static _ => { });
        if (!GameSettingModel.SAVE_LOADED) GlobalModel.I.gameSettingModel.InitDefault();
        await OLGameService.I.Init();
        GameDebugger.Log("onSaveLoaded");
        GameEvent.dispatch(GameEventType.AFTER_LOAD_SAVE);
        _screen.Progress = 0.03f;
    }

    private async Task LoadGame()
    {
        await LoadData();
        await Try(StartServices);
        GameDebugger.Log("loadScene");
        await ResourceManager.LoadScene(SceneNames.Menu, showSceneAfterLoad: false, progress =>
        {
            GameDebugger.Log($"loadSceneProgress {progress}");
            _screen.Progress = 0.8f + 0.18f * progress;
        });
        _screen.Progress = 0.98f;
    }

    private async Task LoadData()
    {
        GameDebugger.Log("startLoad !!");
        _screen.Progress = 0.1f;
        await StartData.Load(progress => _screen.Progress = 0.1f + progress);
        GameDebugger.Log("loadBasicComplete");
        GameDataCheck.validateGameDatas(Tell);
        if (MissingContent.LeaveOut(static bundle => Bundles.Find(bundle) == null) is { } missing) Tell(missing);
        LoadSmallPictures();
    }

    /// <summary>Faces, frames and buttons are on every screen, so they are there from the start; so is what covers the screen.</summary>
    private static void LoadSmallPictures()
    {
        LoadAhead.Pictures(GlobalModel.I.fighterModel.getSelectList().SelectMany(static fighter => new[] { fighter.face, fighter.faceFight }));
        LoadAhead.Pictures(GlobalModel.I.fZModel.GetSelectList().Select(static assist => assist.face));
        LoadAhead.Pictures(Theme.Current.Pieces.Select(static piece => piece.Picture).Where(static picture => picture?.Width * picture?.Height < SmallPicture));
        GlobalUI.I?.KeepReady();
    }

    private static Task StartServices()
    {
        GlobalAudioCtrl.I?.init();
        // The players' usual keys come with the data, so a first start takes its defaults only now.
        if (!GameSettingModel.SAVE_LOADED) GlobalModel.I.gameSettingModel.InitDefault();
        GlobalModel.I.gameSettingModel.CompleteInput();
        GameSettingCtrl.ApplySetting();
        ChallengeService.I.Init(GlobalModel.I.ChallengeConfigDatabase);
        PlayerServices.BeginDay();
        return Task.CompletedTask;
    }
}
