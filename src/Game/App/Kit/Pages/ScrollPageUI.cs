namespace Yearlight.App.Kit.Pages;

/// <summary>A list spread over pages, of which one is seen. Its screen makes the items; the list places them.</summary>
public sealed class ScrollPageUI : UiNode
{
    private readonly ScrollPageSetting setting;
    private readonly SnapPanel scrollSnap;
    private readonly List<UiNode> _items = [];

    public ScrollPageUI(ScrollPageSetting setting)
    {
        this.setting = setting;
        scrollSnap = Add(new SnapPanel().Filling());
        scrollSnap.PanelChanged += () => PageChanged?.Invoke();
    }

    /// <summary>Another page has come into view, or there are more or fewer of them.</summary>
    public event Action? PageChanged;

    /// <summary>The page that is seen, or is on its way.</summary>
    public int CurPageIndex => scrollSnap.TargetPanel;

    public int TotalPage => scrollSnap.PanelCount;

    /// <summary>Lays out a new list.</summary>
    public void SetItems<T>(IReadOnlyList<T>? items, bool keepCurPage) where T : UiNode
    {
        int page = keepCurPage ? CurPageIndex : 0;
        Clear(keepCurPage);
        foreach (T item in items ?? []) Place(item);
        scrollSnap.Rebuild(page);
        PageChanged?.Invoke();
    }

    public void AddItem(UiNode? item)
    {
        if (item == null) return;
        Place(item);
        scrollSnap.Rebuild(CurPageIndex);
        PageChanged?.Invoke();
    }

    public List<T> GetAllItems<T>() where T : UiNode => _items.ConvertAll(static item => (T)item);

    public void Clear(bool keepCurPage)
    {
        foreach (UiNode item in _items) item.Remove();         // they belong to their screen
        _items.Clear();
        scrollSnap.Content.DestroyChildren();
        if (!keepCurPage) scrollSnap.Rebuild();
    }

    public void PrevPage() => JumpPage(CurPageIndex - 1);

    public void NextPage() => JumpPage(CurPageIndex + 1);

    /// <summary>The nearest page, when there is none with this number.</summary>
    public void JumpPage(int pageIndex)
    {
        int before = CurPageIndex;
        scrollSnap.GoTo(pageIndex);
        if (CurPageIndex != before) PageChanged?.Invoke();
    }

    private void Place(UiNode item)
    {
        int onPage = _items.Count % setting.pageNum, inRow = setting.lineNum > 0 ? setting.lineNum : Math.Max(1, (int)((Size.X - setting.startPos.X) / setting.itemGap.X));
        if (onPage == 0) scrollSnap.Content.Add(new UiNode { Name = $"page_{TotalPage}" }.Filling());
        (int row, int column) = Math.DivRem(onPage, inRow);
        scrollSnap.Content.Children[^1].Add(item);
        item.At(setting.startPos.X + column * setting.itemGap.X + row * setting.lineOffset, setting.startPos.Y + row * setting.itemGap.Y);
        _items.Add(item);
    }
}
