using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Engine.Sound;
using Yearlight.Modes.Challenge;
using Yearlight.Platform.Scenes;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Player.Saves;
using Yearlight.Ui.Debugging;

namespace Yearlight.App.Startup;

/// <summary>Loads settings, saves and data, step by step, then shows the front end. What fails is told and passed over.</summary>
public sealed class LoadingState : Scene
{
    public const string Name = "LoadingState";

    /// <summary>Pixels.</summary>
    private const int SmallPicture = 512 * 512;

    private readonly LoadingScreen _screen = new();

    public override void Build(World world)
    {
        Canvas.Show(_screen, UiOrder.Screen);
        ResourceManager.onError += _screen.showError;
        _ = Run();
    }

    private async Task Run()
    {
        try
        {
            await LoadSaves();
            await LoadData();
            StartServices();
            await LoadFrontEnd();
        }
        catch (Exception failure)
        {
            GameDebugger.LogError($"Starting the game: {failure}");
            _screen.showError(failure.Message);
        }
        finally
        {
            ResourceManager.onError -= _screen.showError;
        }
    }

    private async Task LoadSaves()
    {
        _screen.Progress = 0.01f;
        GameSaver.LoadSave(static _ => { });
        if (!GameSettingModel.SAVE_LOADED) GlobalModel.I.gameSettingModel.InitDefault();
        await OLGameService.I.Init();
        GameEvent.dispatch(GameEventType.AFTER_LOAD_SAVE);
        _screen.Progress = 0.03f;
    }

    private async Task LoadData()
    {
        _screen.Progress = 0.1f;
        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, [ResUtils.getABUrl("gamedata")], loadAllAssets: true,
            progress => _screen.Progress = 0.1f + 0.3f * progress);
        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, [ResUtils.getABUrl("pictures")], loadAllAssets: false,
            progress => _screen.Progress = 0.4f + 0.4f * progress);
        GlobalModel.I.LoadGameData();
        LoadSmallPictures();
    }

    /// <summary>Faces, frames and buttons are on every screen, so they are there from the start; so is what covers the screen.</summary>
    private static void LoadSmallPictures()
    {
        LoadAhead.Pictures(GlobalModel.I.fighterModel.getSelectList().SelectMany(static fighter => new[] { fighter.face, fighter.faceFight }));
        LoadAhead.Pictures(GlobalModel.I.fZModel.GetSelectList().Select(static assist => assist.face));
        LoadAhead.Pictures(Theme.Current.Pieces.Select(static piece => piece.Picture).Where(static picture => picture?.Width * picture?.Height < SmallPicture));
        if (GlobalUI.I is { } ui) LoadAhead.AllOf(ui.transUI);
    }

    private static void StartServices()
    {
        GlobalAudioCtrl.I?.init();
        // The players' usual keys come with the data, so a first start takes its defaults only now.
        if (!GameSettingModel.SAVE_LOADED) GlobalModel.I.gameSettingModel.InitDefault();
        GameSettingCtrl.ApplySetting();
        ChallengeService.I.Init(GlobalModel.I.ChallengeConfigDatabase);
        PlayerServices.BeginDay();
    }

    private async Task LoadFrontEnd()
    {
        await ResourceManager.LoadScene(FrontEndScene.Name, showSceneAfterLoad: false, progress => _screen.Progress = 0.8f + 0.18f * progress);
        _screen.Progress = 1;
        ResourceManager.showLoadedScene();
    }
}
