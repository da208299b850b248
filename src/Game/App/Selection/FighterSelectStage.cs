using Yearlight.App.Kit;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.TopBar;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Loop;
using Yearlight.Player.Locks;

namespace Yearlight.App.Selection;

/// <summary>Where a game's fighters, assists and stage are chosen. The game mode says how many pick, and how many fighters each.</summary>
public sealed class FighterSelectStage : MenuScreen
{
    private const float FadeTime = 0.5f, Rest = 0.5f;

    private FighterSelectOneStage? oneStage;
    private FighterSelectTwoStage? twoStage;
    private GameTopUI? _top;
    private KeyBar? _keyBar;

    public FighterSelectStage()
    {
        Size = Canvas.Standard;
        TakesKeys = false;
    }

    /// <summary>Every pick is made: an online choice goes to its room, any other is loaded.</summary>
    public void SelectFinish()
    {
        Leave();
        _keyBar?.ActiveSelf = false;        // the loading bar takes its place
        if (GameHost.I.Find<IOnlineSelection>()?.SelectSuccess() == true) return;
        GlobalCtrl.I.ClearGameAssetCache();
        LoadChosen().Report("Loading the chosen fighters");
    }

    /// <summary>Says at the lower edge what the keys do now.</summary>
    public void NameKeys(params (MenuKey Key, string What)[] hints)
    {
        _keyBar?.Destroy();
        _keyBar = Add(new KeyBar(hints));
    }

    protected override void Started()
    {
        GlobalAudioCtrl.I?.BGM("SELECT");
        if (!GameRunModel.I.inited) return;
        GlobalCtrl.I.ClearGameAssetCache();         // the last fight makes room for what is read ahead here
        initStage();
        GlobalUI.I?.transUI.transIn(TransType.DARK, FadeTime, fadInComplete);
    }

    /// <summary>Back to the menu, unless a form chooser is open: that closes first.</summary>
    protected override void ReadKeys(MenuInput keys)
    {
        bool isChoosingForm = oneStage?.IsChoosingForm ?? twoStage?.IsChoosingForm ?? false;
        if (!isChoosingForm && keys.WantsBack()) _top?.onBackBtnClick();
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
            : new GameTopUI(GameTopState.SELECT_FIGHTER) { backToMainMenuNeedConfirm = true });
        if (online == 0 && mode.Rival == Rival.Player2) _keyBar = Add(KeyBar.OfTwo(MenuKey.Move, "返回"));
        else NameKeys((MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Pages, "换页"), (MenuKey.Exit, "返回"));
    }

    private void fadInComplete()
    {
        TakesKeys = true;
        oneStage?.onFadInFin();
        twoStage?.onFadInFin();
    }

    private static async Task LoadChosen()
    {
        if (!await FightLoader.Run(static progress => GlobalCtrl.I.LoadGameFighters(progress), FightLoader.Failed, MainMenu.Return)) return;
        GlobalUI.I!.transUI.transOut(new TransVO
        {
            type = TransType.DARK, duration = FadeTime, delay = Rest, callback = static () => GlobalCtrl.I.LoadScene("OrderStage"),
        });
    }
}
