using Yearlight.App.Kit;
using Yearlight.Input.Menus;
using Yearlight.Modes.Arcade;

namespace Yearlight.App.FrontEnd;

/// <summary>The cards that a button of the main menu opens.</summary>
public sealed class SubMenuCtrler : MenuScreen
{
    private const int Columns = 6, MostTries = 100;

    private readonly List<MenuBtn?[]> _menuBtnSet = [];
    private MenuBtn? _hoverBtn;
    private Action? _back;

    /// <param name="bottomTips">Said in the main menu's line while these cards are open.</param>
    public SubMenuCtrler(string title, string bottomTips)
    {
        (Title, this.bottomTips) = (title, bottomTips);
        Size = Canvas.Standard;
        Add(new Image("arrow-left").At(442, 96, 29, 40));
        Add(new Text(title, "hero", "flame").Rimmed().At(486, 116));
        Add(new Text(bottomTips, "body").At(490, 166));
        Add(new KeyBar((MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "返回")));
        ActiveSelf = false;
        TakesKeys = false;
        Clicked += GoBack;          // anywhere beside the cards
    }

    public string Title { get; }

    public string bottomTips { get; }

    /// <summary>Adds a row of up to six cards.</summary>
    public SubMenuCtrler Row(params MenuBtn?[] buttons)
    {
        _menuBtnSet.Add(buttons);
        return this;
    }

    /// <summary>Lays the cards out that are there today.</summary>
    /// <param name="click">Takes the choice.</param>
    public void init(MenuBtn.MenuBtnHandler click, Action back)
    {
        _back = back;
        for (int y = 0; y < _menuBtnSet.Count; y++)
            for (int x = 0; x < _menuBtnSet[y].Length; x++)
            {
                if (_menuBtnSet[y][x] is not { } btn) continue;
                btn.id = (x, y);
                if (btn.type == MenuBtnType.ACRADE_CONTINUE) btn.ActiveSelf = AcradeGameCtrl.I.CheckContinueGame();
                btn.onClick -= click;
                btn.onHover -= onBtnHover;
                btn.onClick += click;
                btn.onHover += onBtnHover;
                if (btn.Parent == null) Add(btn);
                bool isWaitingRun = btn.type == MenuBtnType.ACRADE_CONTINUE;        // whoever has one mostly comes for it
                if (btn.ActiveSelf && (isWaitingRun || _hoverBtn is not { ActiveSelf: true })) _hoverBtn = btn;
            }
        LayOut();
    }

    /// <summary>The cards have come in: their keys count from now on.</summary>
    public void focusDefault()
    {
        TakesKeys = true;
        InputEnabled = true;
        if (_hoverBtn != null) onBtnHover(_hoverBtn);
    }

    public void unfocusBtn()
    {
        foreach (MenuBtn btn in FindAll<MenuBtn>(inactiveToo: true)) btn.setFocus(false);
    }

    public void onBtnHover(MenuBtn btn)
    {
        _hoverBtn = btn;
        foreach (MenuBtn known in FindAll<MenuBtn>(inactiveToo: true)) known.setFocus(known == btn);
    }

    protected override void ReadKeys(MenuInput keys)
    {
        bool right = keys.Right(), left = keys.Left(), up = keys.Up(), down = keys.Down(), confirm = keys.Confirm();
        if (right) Move(1, 0);
        if (left) Move(-1, 0);
        if (up) Move(0, -1);
        if (down) Move(0, 1);
        if (keys.Cancel() | keys.Exit()) GoBack();
        else if (confirm) _hoverBtn?.callClick();
    }

    private void GoBack()
    {
        (TakesKeys, InputEnabled) = (false, false);
        _back?.Invoke();
    }

    /// <summary>Goes on over empty places until a card is reached. Beyond the last column the next row begins.</summary>
    private void Move(int columns, int rows)
    {
        if (_hoverBtn == null) return;
        (int x, int y) = _hoverBtn.id;
        for (int tries = 0; tries < MostTries; tries++)
        {
            x += columns;
            if (x < 0) (x, y) = (Columns - 1, y - 1);
            if (x >= Columns) (x, y) = (0, y + 1);
            y += rows;
            if (y >= _menuBtnSet.Count) y = 0;
            if (y < 0) y = _menuBtnSet.Count - 1;
            if (x >= _menuBtnSet[y].Length || _menuBtnSet[y][x] is not { ActiveSelf: true } target) continue;
            if (target != _hoverBtn) target.callHover();
            return;
        }
    }

    private void LayOut()
    {
        foreach (MenuBtn?[] row in _menuBtnSet)
        {
            float x = 470;
            foreach (MenuBtn? btn in row)
            {
                if (btn is not { ActiveSelf: true }) continue;
                btn.At(x, 210);
                x += btn.Size.X + 16;
            }
        }
    }
}
