using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Focus;

/// <summary>
/// A list of buttons of which one has the focus. Its screen moves the focus by keys; the list scrolls so that the focused
/// button is whole. The list is built from its content when it is first asked for.
/// </summary>
public class FocusBtnScroller : ScrollView
{
    private readonly List<FocusBtnBase> _itemList = [];
    private FocusBtnBase? _focusedBtn;
    private Tween? _scrolling;
    private bool _isBuilt;

    public FocusBtnScroller()
    {
        TakesPointer = false;
        Content.Fills = true;
    }

    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public enum FocusBtnEffectType
    {
        None = 0,
        ZoomIn = 1,
    }

    /// <summary>Another button has the focus.</summary>
    public event FocusBtnBase.SelectHandler? onFocus;

    public event FocusBtnBase.BeofreValueChangeHandler? beforeBtnValueChange;

    public event FocusBtnBase.ValueChangeHandler? onBtnValueChange;

    public event FocusBtnBase.SelectHandler? onBtnSelect;

    public Direction direction
    {
        get;
        init
        {
            field = value;
            (ScrollsAcross, ScrollsUp) = (value == Direction.Horizontal, value == Direction.Vertical);
        }
    }

    /// <summary>Whether the focus goes on at the other end.</summary>
    public bool loopFocus { get; set; } = true;

    public FocusBtnEffectType effect { get; set; }

    public float zoomInRate { get; set; } = 1.2f;

    /// <summary>Gets the focus when the list is built; -1 leaves it without.</summary>
    public int defaultSelectIndex { get; set; } = -1;

    public IReadOnlyList<FocusBtnBase> GetItems()
    {
        if (!_isBuilt) buildList();
        return _itemList;
    }

    /// <summary>A destroyed button has no focus any more.</summary>
    public FocusBtnBase? GetCurrentFocuseBtn()
    {
        GetItems();
        return _focusedBtn is { Exists: true } ? _focusedBtn : _focusedBtn = null;
    }

    public virtual void buildList()
    {
        _isBuilt = true;
        _focusedBtn = null;
        _itemList.Clear();
        _itemList.AddRange(initList());
        foreach (FocusBtnBase btn in _itemList) Listen(btn);
        if (defaultSelectIndex >= 0) Focus(defaultSelectIndex);
    }

    public void Focus(int index)
    {
        IReadOnlyList<FocusBtnBase> items = GetItems();
        if (index >= 0 && index < items.Count) Focus(items[index]);
        else Log.Warning($"focus({index}) 超出范围");
    }

    /// <summary>Focuses the first button with this value.</summary>
    public void Focus(string value)
    {
        foreach (FocusBtnBase btn in GetItems())
            if (btn.GetValue() == value)
            {
                Focus(btn);
                return;
            }
    }

    public void Focus(FocusBtnBase btn)
    {
        FocusBtnBase? before = GetCurrentFocuseBtn();
        if (before == btn) return;
        if (effect == FocusBtnEffectType.ZoomIn) before?.ScaleTo(1, 0.1f);
        foreach (FocusBtnBase item in GetItems()) item.SetFocus(item == btn);
        _focusedBtn = btn;
        if (effect == FocusBtnEffectType.ZoomIn) ZoomIn(btn);
        ScrollTo(btn);
        onFocus?.Invoke(btn.GetData());
    }

    /// <summary>To the next button that is there; without a focus to the second one.</summary>
    public void FocusNext() => Move(1, GetCurrentFocuseBtn() is { } btn ? IndexOf(btn) : 0);

    /// <summary>To the previous button that is there; without a focus to the last one, or the first without loop.</summary>
    public void FocusPrev() => Move(-1, GetCurrentFocuseBtn() is { } btn ? IndexOf(btn) : 0);

    /// <summary>Chooses the focused button, unless it has gone out of sight.</summary>
    public void SelectFocused()
    {
        if (GetCurrentFocuseBtn() is { ActiveSelf: true } btn) btn.CallSelect();
    }

    /// <summary>The buttons below the content, in the order in which the focus walks.</summary>
    protected virtual IEnumerable<FocusBtnBase> initList()
    {
        List<FocusBtnBase> found = Content.FindAll<FocusBtnBase>();
        return direction == Direction.Horizontal ? found.OrderBy(btn => PlaceOf(btn).X) : found.OrderByDescending(btn => PlaceOf(btn).Y);
    }

    protected override void Destroyed()
    {
        _itemList.Clear();
        (onFocus, beforeBtnValueChange, onBtnValueChange, onBtnSelect) = (null, null, null, null);
    }

    private void Listen(FocusBtnBase btn)
    {
        btn.onFocus += Focus;
        btn.beforeValueChange += data => beforeBtnValueChange?.Invoke(data) ?? false;
        btn.onValueChange += data => onBtnValueChange?.Invoke(data);
        btn.onSelect += data => onBtnSelect?.Invoke(data);
    }

    private int IndexOf(FocusBtnBase btn) => _itemList.IndexOf(btn);

    /// <summary>Hidden buttons are passed over; where none is left the focus stays.</summary>
    private void Move(int step, int from)
    {
        int count = GetItems().Count, target = from;
        for (int tries = 0; tries < count; tries++)
        {
            target += step;
            if (target >= count) target = loopFocus ? 0 : count - 1;
            if (target < 0) target = loopFocus ? count - 1 : 0;
            if (!_itemList[target].ActiveSelf) continue;
            Focus(_itemList[target]);
            return;
        }
    }

    private static void ZoomIn(FocusBtnBase btn, float rate)
    {
        btn.Scale = new(0.8f);
        btn.ScaleTo(rate, 0.15f).With(Ease.OutBack);
        btn.MoveToFront();
    }

    private void ZoomIn(FocusBtnBase btn) => ZoomIn(btn, zoomInRate);

    private Vector2 PlaceOf(FocusBtnBase btn) => Content.FromCanvas(btn.OnCanvas.Translation);

    /// <summary>Moves the content only as far as the whole button needs.</summary>
    private void ScrollTo(FocusBtnBase btn)
    {
        bool across = direction == Direction.Horizontal;
        Vector2 place = PlaceOf(btn), room = Size - btn.Size, at = Content.Position;
        if (across ? Content.Size.X <= Size.X : Content.Size.Y <= Size.Y) return;
        Vector2 half = room / 2, to = Vector2.Clamp(at, -place - half, half - place);
        to = across ? new(to.X, at.Y) : new(at.X, to.Y);
        if (to == at) return;
        _scrolling?.Kill();
        _scrolling = Content.MoveTo(to, 0.1f);
    }
}
