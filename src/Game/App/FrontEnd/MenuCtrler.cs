using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Input.Menus;
using Yearlight.Platform.Tweening;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Ui.Activities;
using Yearlight.Ui.Online;

namespace Yearlight.App.FrontEnd;

/// <summary>The main menu: moves the focus, opens sub-menus, and takes the player to the mode that he chose.</summary>
public sealed class MenuCtrler : MenuScreen
{
    private const float OpenTime = 0.35f, BackTime = 0.2f, StepAside = -36, ComeFrom = 80, CoverTime = 0.5f;

    private readonly MainMenuUI _mainMenuUI;
    private readonly UiClips _clips;
    private readonly MenuGrid<MenuBtn> _menuMatrix = new();
    private readonly List<MenuBtn> _menuBtns = [];
    private MenuBtn? _hoverBtn, _currentMainBtn;
    private SubMenuCtrler? _currentSubMenu;

    public MenuCtrler()
    {
        this.Filling();
        _mainMenuUI = Add(new MainMenuUI());
        _clips = Add(new UiClips());
        _clips["submenu"] = new UiClip(OpenTime, time => Pose(Ease.OutCubic.At(time / OpenTime))).AtEnd(onSubMenuFinish);
        _clips["back"] = new UiClip(BackTime, time => Pose(1 - Ease.OutCubic.At(time / BackTime))).AtEnd(onBackFinish);
    }

    public void onBtnClick(MenuBtn btn)
    {
        if (btn.subMenuContent is { } sub)
        {
            showSubMenu(btn, sub);
            return;
        }
        if (MenuRoads.Find(btn.type) is not { } road) return;
        if (btn.type == MenuBtnType.ONLINE && !OnlineGate.beforeOL()) return;
        Leave();
        _currentSubMenu?.TakesKeys = false;
        GlobalUI.I!.transUI.transOut(TransType.DARK, CoverTime, () => onFadOuted(road));
    }

    public void onBtnHover(MenuBtn btn)
    {
        _hoverBtn = btn;
        foreach (MenuBtn known in _menuBtns) known.setFocus(known == btn);
        _mainMenuUI.Describe(btn);
    }

    public void backMenu()
    {
        _currentSubMenu?.unfocusBtn();
        _mainMenuUI.Info.Content = "";
        _clips.Play("back");
    }

    /// <summary>The way out of a game that fills the screen.</summary>
    public static void AskToQuit() => DialogManager.I?.Confirm("退出游戏？", static () => GameHost.I.Find<IWindow>()?.Close(), defaultSelectYes: false);

    protected override void Started()
    {
        ResourceManager.ClearGameAssets();
        GameRunModel.I.init();
        foreach (MenuBtn btn in _mainMenuUI.Modes.FindAll<MenuBtn>().Concat(_mainMenuUI.Beside.FindAll<MenuBtn>()))
        {
            btn.onClick += onBtnClick;
            btn.onHover += onBtnHover;
            _menuBtns.Add(btn);
            _menuMatrix.Add(btn, btn.CanvasPosition);
        }
        onBtnHover(_menuBtns[0]);
        ActivityUI.I.Greet(this);
    }

    protected override void ReadKeys(MenuInput keys)
    {
        bool right = keys.Right(), left = keys.Left(), up = keys.Up(), down = keys.Down();
        if (right) Move(1, 0);
        if (left) Move(-1, 0);
        if (up) Move(0, -1);
        if (down) Move(0, 1);
        if (keys.Confirm()) _hoverBtn?.callClick();
        if (keys.Setting()) DialogManager.I?.ShowDialog("setting");
        else if (keys.WantsBack()) AskToQuit();
    }

    /// <summary>Now that the cover is closed, the buttons go: a saved run loads over this screen.</summary>
    private void onFadOuted(MenuRoads.Road road)
    {
        _mainMenuUI.Modes.ActiveSelf = false;
        _currentSubMenu?.ActiveSelf = false;
        if (road.EventId is { } counted) AnalyticsService.I.OnEvent(counted);
        GameRunModel.I.currentSetting.TakeFrom(GlobalModel.I.gameSettingModel);
        if (road.Mode is { } mode) GameRunModel.I.gameMode = mode;
        road.Begin?.Invoke();
        if (road.Scene != null) GlobalCtrl.I.LoadScene(road.Scene);
    }

    /// <summary>The grid knows no way up from the top of a column. On the screen there is one: to the player's badge, or round to the last mode.</summary>
    private void Move(int columns, int rows)
    {
        if (_hoverBtn is not { } from) return;
        MenuBtn? target = rows >= 0 ? _menuMatrix.Move(from, columns, rows)
            : FocusWay.Next(from, _menuBtns, 0, 1) ?? _menuBtns.FindLast(btn => btn.Parent == from.Parent);
        if (target != null && target != from) target.callHover();
    }

    private void showSubMenu(MenuBtn btn, SubMenuCtrler sub)
    {
        TakesKeys = false;
        (_currentMainBtn, _currentSubMenu) = (btn, sub);
        foreach (MenuBtn known in _menuBtns) known.setFocus(false);
        StepBack(away: true);
        sub.init(onBtnClick, backMenu);
        sub.ActiveSelf = true;
        sub.InputEnabled = false;
        _clips.Play("submenu");
    }

    /// <summary>The cards have come in.</summary>
    private void onSubMenuFinish() => _currentSubMenu?.focusDefault();

    /// <summary>The cards have gone: the menu goes on where it was.</summary>
    private void onBackFinish()
    {
        _currentSubMenu?.ActiveSelf = false;
        _currentSubMenu = null;
        StepBack(away: false);
        TakesKeys = true;
        if (_currentMainBtn != null) onBtnHover(_currentMainBtn);
    }

    private void StepBack(bool away)
    {
        _mainMenuUI.Modes.InputEnabled = !away;
        _mainMenuUI.Beside.ActiveSelf = !away;
        foreach (MenuBar bar in _mainMenuUI.Modes.FindAll<MenuBar>()) bar.StepBack(away, bar == _currentMainBtn);
    }

    /// <param name="open">How far the cards have come in: 0 to 1.</param>
    private void Pose(float open)
    {
        _mainMenuUI.Modes.Position = _mainMenuUI.Modes.Position with { X = StepAside * open };
        _mainMenuUI.Scenery.Alpha = 1 - open;
        if (_currentSubMenu == null) return;
        _currentSubMenu.Alpha = open;
        _currentSubMenu.Position = new(ComeFrom * (1 - open), 0);
    }
}
