/*
 * Builds the bar once and then adapts it to the screen's state. DisplayFrame compares state with
 * _currentState and calls ShowState only when they differ, so state can be assigned at any time. A
 * click on the arrow goes to backHandler, or to the main menu with or without a question first,
 * depending on the two init flags.
 */
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Run;

namespace Yearlight.Ui.TopBar;

/// <summary>The strip at the upper edge: the way back, the screen's name, the player.</summary>
public sealed class GameTopUI : UiNode
{
    private readonly Image _backbtn, _caption;
    private readonly Text _infoTxt;
    private readonly TopPlayer _topPlayer;
    private GameTopState _currentState;

    /// <param name="defaultIntro">The screen's name; without one it follows the game mode.</param>
    public GameTopUI(GameTopState state, string? defaultIntro = null)
    {
        this.state = state;
        Size = new(Canvas.Standard.X, 76);
        this.AtEdge(0.5f, 1);
        Add(new Image("topbar").Across(0, Size.Y));
        _backbtn = Add(new Image("arrow-left").At(28, 10, 29, 40).OnClick(onBackBtnClick));
        _caption = Add(new Image("caption"));
        _infoTxt = Add(new Text(defaultIntro ?? GameModes.Current.Caption, "heading", "white").At(110, 31));
        // Placed after _infoTxt exists, because the width is that of the measured text plus 250.
        _caption.At(70, 6, _infoTxt.TextSize.X + 250, 52);
        _topPlayer = Add(new TopPlayer().At(920, 4));
        ShowState();
    }

    public GameTopState state { get; set; }

    /// <summary>Whether the back button leads to the main menu; else <see cref="backHandler"/> decides.</summary>
    public bool backToMainMenu { get; init; } = true;

    public bool backToMainMenuNeedConfirm { get; init; }

    public Action? backHandler { get; set; }

    public void onBackBtnClick()
    {
        // With no handler the click does nothing, and with no DialogManager neither the question
        // nor the return happens.
        if (!backToMainMenu) backHandler?.Invoke();
        else if (backToMainMenuNeedConfirm) DialogManager.I?.Confirm("确定返回主菜单？", backMenu, defaultSelectYes: false);
        else backMenu();
    }

    public void backMenu() => MainMenu.Return();

    protected override void DisplayFrame()
    {
        if (state != _currentState) ShowState();
    }

    protected override void Destroyed() => backHandler = null;

    private void ShowState()
    {
        _currentState = state;
        // NONE leaves arrow and badge as they are.
        if (state == GameTopState.NONE) return;
        _backbtn.ActiveSelf = state != GameTopState.MENU;
        _topPlayer.ActiveSelf = state is GameTopState.MENU or GameTopState.OL_SERVERS;
    }
}
