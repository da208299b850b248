using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
using Yearlight.Input.Menus;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Order;

/// <summary>A team's row: its player picks who fights first and who second; the last one follows by himself.</summary>
public sealed class OrderGroupUI : UiNode
{
    private const int Slots = 3;
    private const float SlotStep = 174, SlotFall = 8, FighterScale = 138, ArrowTime = 0.2f;

    /// <summary>The outermost slabs are whole in windows that are no wider than the canvas.</summary>
    private const float Fit = 0.97f;

    private static readonly string[] Ordinals = ["一", "二", "三"];

    private readonly int team;
    private readonly SeriesType _people;
    private readonly List<OrderDataVO> orderItems = [];
    private readonly FaceItemUI FZfaceItem;
    private readonly Image focusArrow;
    private readonly Text _assistName, _hint;
    private readonly List<FighterBaseParam> _selectedList = [];
    private List<FighterBaseParam> _orgFighters = [];
    private FighterGoupVO? _fighterGroup;
    private FaceItemUI? _hoverFace;
    private float _focusArrowToX;
    private Tween? _focusArrowTween;
    private bool _selectInited;

    /// <param name="team">1 for the player's team, which stands at the left.</param>
    public OrderGroupUI(int team)
    {
        this.team = team;
        _people = DuelGround.PeopleOf(team == 1 ? GameRunModel.I.fightModeData.playerGroup : GameRunModel.I.fightModeData.enemyGroup,
            team == 1 ? SeriesType.SELLUM : SeriesType.CORVAN);
        Size = Canvas.Standard;
        for (int i = Slots - 1; i >= 0; i--) orderItems.Insert(0, AddSlot(i));
        foreach (OrderDataVO slot in orderItems) Add(slot.number);          // above every hat and weapon
        focusArrow = Add(new Image("dialog-lamp").At(0, 62, 64, 70).Hidden());
        FZfaceItem = Add(new FaceItemUI { mouseEnabled = false }.At(36, 576).Hidden());
        FZfaceItem.setScale(0.8f);
        Add(new Text("辅助", "tag", "lamp").At(152, 606));
        _assistName = Add(new Text("", "menu", "white") { MaxWidth = 150 }.At(148, 634));
        _hint = Add(new Text("", "body", "mist", 1) { MaxWidth = 230 }.Rimmed().At(500, 622));
        Scale = new(team == 1 ? Fit : -Fit, Fit);
    }

    /// <summary>The row's order is complete.</summary>
    public event Action? onOrderFinish;

    public MenuInput? menuInput { get; private set; }

    public bool finished { get; private set; }

    public void InitSelect()
    {
        FightModeData data = GameRunModel.I.fightModeData;
        _fighterGroup = team == 1 ? data.playerGroup : data.enemyGroup;
        _orgFighters = _fighterGroup.fighterSelects ?? [];
        menuInput = MakeInput();
        for (int i = 0; i < Count; i++)
        {
            Log.Info($"{i} / {_orgFighters[i].id}");
            orderItems[i].Show(_orgFighters[i]);
            orderItems[i].faceItem.onHover += onFaceHover;
            orderItems[i].faceItem.onSelect += onFaceSelect;
            orderItems[i].faceItem.mouseEnabled = menuInput != null;
        }
        if (Count > 0) onFaceHover(orderItems[0].faceItem);
        if (menuInput is { enable: false }) _hoverFace?.setFocus(false);        // its turn comes later
        if (_fighterGroup.assisterSelect is { } assist)
        {
            FZfaceItem.setFighter(assist);
            FZfaceItem.ActiveSelf = true;
            _assistName.Content = assist.fighterName;
        }
        _selectInited = true;
        if (menuInput == null)
            for (int i = 0, count = Count; i < count; i++) selectOrder(orderItems[i], autoSelectLastOne: false);
        ShowHint();
    }

    /// <summary>One display frame.</summary>
    public void Render()
    {
        if (!_selectInited) return;
        foreach (OrderDataVO slot in orderItems) slot.fighter.Render();
        if (finished || menuInput is not { enable: true } keys || DialogManager.I?.IsShowingDialog() == true) return;
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm(), back = keys.WantsBack();
        if (left) moveLR(-1, -1);
        if (right) moveLR(1, -1);
        if (confirm) _hoverFace?.callClick();
        if (back) backMenu();
    }

    /// <summary>Lets the player order this row now.</summary>
    public void TakeKeys()
    {
        menuInput?.enable = true;
        focusArrow.ActiveSelf = true;
        _hoverFace?.setFocus(true);
        ShowHint();
    }

    /// <summary>To the next place that is still open. The left team's row runs the other way on the screen.</summary>
    /// <param name="currentIndex">-1 begins at the focused place.</param>
    public void moveLR(int dir, int currentIndex)
    {
        int step = team == 1 ? -dir : dir, index = currentIndex >= 0 ? currentIndex : Math.Max(0, orderItems.FindIndex(slot => slot.faceItem == _hoverFace));
        for (int tries = 0; tries < Count; tries++)
        {
            index = (index + step + Count) % Count;
            if (orderItems[index].faceItem.getSelected()) continue;
            orderItems[index].faceItem.callHover();
            return;
        }
    }

    public void onFaceHover(FaceItemUI face)
    {
        _hoverFace = face;
        foreach (OrderDataVO slot in orderItems)
        {
            slot.faceItem.setFocus(slot.faceItem == face);
            if (slot.faceItem == face) updateFocusArrow(slot);
        }
    }

    public void onFaceSelect(FaceItemUI face)
    {
        if (!finished && orderItems.Find(slot => slot.faceItem == face) is { } slot) selectOrder(slot, autoSelectLastOne: true);
    }

    public void selectOrder(OrderDataVO slot, bool autoSelectLastOne)
    {
        if (slot.fighterBaseParam is not { } fighter) return;
        _selectedList.Add(fighter);
        if (autoSelectLastOne && Count - _selectedList.Count <= 1) _selectedList.AddRange(Open);
        updateOrder();
        if (_selectedList.Count >= Count) selectFinish();
        ShowHint();
    }

    public void updateFocusArrow(OrderDataVO? slot)
    {
        focusArrow.ActiveSelf = !finished && menuInput is { enable: true };
        if (finished || slot == null) return;
        float to = slot.fighter.Position.X + 36;
        if (MathF.Abs(to - _focusArrowToX) <= 0.1f) return;
        _focusArrowTween?.Kill();
        _focusArrowTween = focusArrow.MoveXTo(_focusArrowToX = to, ArrowTime);
    }

    public static void backMenu() => DialogManager.I?.Confirm("退出并返回主菜单？", MainMenu.Return, defaultSelectYes: false);

    protected override void Destroyed()
    {
        _focusArrowTween?.Kill();
        menuInput?.Destroy();
        onOrderFinish = null;
    }

    /// <summary>Places in use: a small team leaves the others empty.</summary>
    private int Count => Math.Min(orderItems.Count, _orgFighters.Count);

    private IEnumerable<FighterBaseParam> Open => _orgFighters.Where(fighter => !_selectedList.Contains(fighter)).ToArray();

    private OrderDataVO AddSlot(int i)
    {
        float x = 336.5f - i * SlotStep, y = 128 + i * SlotFall;
        Colour tint = Theme.Current.Colour(_people == SeriesType.SELLUM ? "#0f4058/84" : "#3c1a48/84");
        OrderFaceUI face = Add(new OrderFaceUI { Tint = tint, FocusFrame = team == 1 ? "focus" : "focus2" }.At(x, y));
        UIFighter fighter = Add(new UIFighter(FighterScale).At(x + 110, y + 352));
        UiNode number = new UiNode().At(x + 142, y - 36, 100, 70).Hidden();
        number.Add(new Image($"hit-{i + 1}").At(0, 0, 46, 69));
        number.Add(new Image("icon-ready").At(46, 14, 38, 38));
        Text name = Add(new Text("", "heading", "white", 0.5f) { MaxWidth = 150 }.Rimmed().At(x + 93, y + 378));
        OrderDataVO slot = new() { faceItem = face, fighter = fighter, number = number, Name = name };
        slot.SetVisible(false);
        return slot;
    }

    /// <summary>Nothing for a row that orders itself.</summary>
    private MenuInput? MakeInput()
    {
        GameModeVO mode = GameModes.Current;
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        if (mode.ChosenSides < team) return null;
        if (team != 1 && mode.Rival == Rival.Player2) return new MenuInput(settings.P2Input, 2);
        return new MenuInput(settings.P1Input, 1) { enable = team == 1 };
    }

    /// <summary>The picked ones in their order, then the others as they were chosen.</summary>
    private void updateOrder()
    {
        List<FighterBaseParam> order = [.. _selectedList, .. Open];
        for (int i = 0; i < Math.Min(orderItems.Count, order.Count); i++)
        {
            OrderDataVO slot = orderItems[i];
            slot.Show(order[i]);
            if (i >= _selectedList.Count) continue;
            slot.number.ActiveSelf = true;
            slot.faceItem.setSelected(true);
        }
        if (_selectedList.Count < Count) onFaceHover(orderItems[_selectedList.Count].faceItem);
    }

    private void selectFinish()
    {
        _fighterGroup?.SetFighterOrder(_selectedList);
        foreach (OrderDataVO slot in orderItems) slot.fighter.intro();
        finished = true;
        focusArrow.ActiveSelf = false;
        onOrderFinish?.Invoke();
    }

    private void ShowHint()
    {
        bool isAsked = !finished && menuInput is { enable: true };
        _hint.Content = finished ? "已就绪" : isAsked ? $"选出第{Ordinals[Math.Min(_selectedList.Count, 2)]}个上阵的人" : "等待中";
        _hint.Colour = Theme.Current.Colour(isAsked ? "flame" : "mist");
    }
}
