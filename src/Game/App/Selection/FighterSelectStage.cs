using Yearlight.App.Kit;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Loop;
using Yearlight.Player.Locks;
using Yearlight.Ui.TopBar;

namespace Yearlight.App.Selection;

/// <summary>Where a game's fighters, assists and stage are chosen. The game mode says how many pick, and how many fighters each.</summary>
public sealed class FighterSelectStage : MenuScreen
{
    private const float FadeTime = 0.5f, Rest = 0.5f;

    private FighterSelectOneStage? oneStage;
    private FighterSelectTwoStage? twoStage;
    private GameTopUI? _top;
    private TipsText? _tip;
    private KeyBar? _keyBar;
    private ((MenuKey, string)[] Of1, (MenuKey, string)[] Of2)? _named;

    public FighterSelectStage()
    {
        Size = Canvas.Standard;
        TakesKeys = false;
    }

    private SelectionSides? Sides => (SelectionSides?)oneStage ?? twoStage;

    /// <summary>Every pick is made: an online choice goes to its room, any other is loaded.</summary>
    public void SelectFinish()
    {
        Leave();
        _keyBar?.ActiveSelf = false;        // the loading bar takes its place
        if (GameHost.I.Find<IOnlineSelection>()?.SelectSuccess() == true) return;
        GlobalCtrl.I.ClearGameAssetCache();
        LoadChosen().Report("Loading the chosen fighters");
    }

    protected override void Started()
    {
        GlobalAudioCtrl.I?.BGM("SELECT");
        if (!GameRunModel.I.inited) return;
        GlobalCtrl.I.ClearGameAssetCache();         // the last fight makes room for what is read ahead here
        initStage();
        GlobalUI.I?.transUI.Open(this, TransType.DARK, FadeTime, fadInComplete);
    }

    /// <summary>Back to the menu, unless a form chooser is open: that closes first.</summary>
    protected override void ReadKeys(MenuInput keys)
    {
        if (Sides?.IsChoosingForm != true && keys.WantsBack()) _top?.onBackBtnClick();
    }

    protected override void DisplayFrame()
    {
        base.DisplayFrame();
        if (Sides is not { } sides || IsLeaving) return;
        NameKeys((sides.KeyHints, sides.KeyHintsOf2));
        _tip?.ActiveSelf = !sides.IsChoosingStage && !sides.IsChoosingForm;
    }

    /// <summary>A room on the network decides before the game mode does.</summary>
    private void initStage()
    {
        IOnlineSelection? room = GameHost.I.Find<IOnlineSelection>();
        int online = room?.FightersToPick ?? 0;
        GameModeVO mode = GameModes.Current;
        if (online > 0 || mode.ChosenSides == 1) oneStage = Add(new FighterSelectOneStage(this, online > 0 ? online : mode.Fighters));
        else if (mode.ChosenSides == 2) twoStage = Add(new FighterSelectTwoStage(this, mode.Fighters));
        _top = Add(online > 0
            ? new GameTopUI(GameTopState.SELECT_FIGHTER, "选择人物") { backToMainMenu = false, backHandler = room!.GoBack }
            : new GameTopUI(GameTopState.SELECT_FIGHTER, MissionToRepeat(mode)) { backToMainMenuNeedConfirm = true });
        _tip = _top.Add(new TipsText(twoStage == null ? TipsType.单人选人界面 : TipsType.双人选人界面).At(600, 31));
        _top.Add(new PlayerInfoTopBar().At(920, 0));
    }

    /// <summary>Who lost in the middle of an arcade run chooses again, and reads that the run goes on; else nothing.</summary>
    private static string? MissionToRepeat(GameModeVO mode) =>
        mode.IsAcrade && GameRunModel.I.fightModeData.missionIndex is > 0 and var passed ? $"再战第 {passed + 1} 场" : null;

    /// <summary>Says at the lower edge what the keys do now.</summary>
    private void NameKeys(((MenuKey, string)[] Of1, (MenuKey, string)[] Of2) hints)
    {
        if (hints == _named) return;
        _named = hints;
        _keyBar?.Destroy();
        _keyBar = Add(new KeyBar(hints.Of1) { HintsOf2 = hints.Of2 });
    }

    private void fadInComplete()
    {
        TakesKeys = true;
        Sides?.onFadInFin();
    }

    private static async Task LoadChosen()
    {
        if (!await FightLoader.Run(static progress => GlobalCtrl.I.LoadGameFighters(progress), FightLoader.Failed, MainMenu.Return)) return;
        GlobalUI.I!.transUI.transOut(new TransVO
        {
            type = TransType.DARK, duration = FadeTime, delay = Rest, callback = static () => GlobalCtrl.I.LoadScene(SceneNames.Order),
        });
    }
}
