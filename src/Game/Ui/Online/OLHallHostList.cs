using Yearlight.Online.Discovery;
using Yearlight.Online.Hall;

namespace Yearlight.Ui.Online;

/// <summary>The rooms of a network, one below the other.</summary>
public sealed class OLHallHostList : UiNode
{
    /// <summary>More than any local network has: somebody who makes rooms up must not fill the machine with them.</summary>
    private const int MostHosts = 100;

    private static readonly Vector2 startPos = new(50, -20), gap = new(0, 160);

    private readonly FocusPlane _buttons;
    private readonly HostSearcher hostSearcher;
    private readonly ScrollView scrollRect;
    private readonly Text countText, _nobody;
    private List<WANRoomDto>? _wanRoomDtos;
    private Vector2 currentPos = startPos;
    private bool _hadFocus;

    /// <param name="hostSearcher">Narrows the rooms of a server.</param>
    public OLHallHostList(FocusPlane buttons, HostSearcher hostSearcher)
    {
        (_buttons, this.hostSearcher) = (buttons, hostSearcher);
        this.At(322, 80, 950, 560);
        scrollRect = Add(new ScrollView().At(0, 0, 950, 500));
        countText = Add(new Text("", "tag", "mist", 1).At(918, 516));
        _nobody = Add(new Text("还没有找到房间。创建一个，等朋友来加入吧！", "body", "bone", 0.5f).Rimmed().At(484, 240));
        hostSearcher.OnSearch += resetRoomItems;
        Refresh();
    }

    public List<OLHallHostItem> hallItemList { get; } = [];

    private UiNode container => scrollRect.Content;

    /// <summary>A host has answered: it is listed once, as it stands now.</summary>
    public void putItem(DiscoveryResponse answer)
    {
        if (hallItemList.Find(item => answer.Equals(item.data)) is { } known)
        {
            known.data = answer;
            return;
        }
        if (hallItemList.Count == MostHosts) return;
        OLHallHostItem item = PlaceItem();
        item.data = answer;
        EndList(-currentPos.Y);
        TakeFocusBack(item);
    }

    /// <summary>Shows the rooms of a server in place of those before. The focus stays in its line.</summary>
    public void setItems(List<WANRoomDto> datas)
    {
        _wanRoomDtos = datas;
        int focused = hallItemList.FindIndex(static item => item.HasFocus);
        float scrolled = scrollRect.VerticalPosition;
        clearHallItems();
        foreach (WANRoomDto room in hostSearcher.filter(datas)) PlaceItem().wanData = room;
        EndList(gap.Y - currentPos.Y);
        scrollRect.VerticalPosition = scrolled;
        if (hallItemList.Count > 0) TakeFocusBack(hallItemList[Math.Clamp(focused, 0, hallItemList.Count - 1)]);
    }

    /// <summary>The search has changed.</summary>
    public void resetRoomItems()
    {
        if (_wanRoomDtos != null) setItems(_wanRoomDtos);
    }

    public void Refresh()
    {
        Log.Info("Refresh !!");
        clearHallItems();
        EndList(0);
        countText.Content = "";
        scrollRect.VerticalPosition = 1;
    }

    private void clearHallItems()
    {
        _hadFocus |= hallItemList.Exists(static item => item.HasFocus);
        foreach (OLHallHostItem item in hallItemList) item.Destroy();
        hallItemList.Clear();
        currentPos = startPos;
    }

    /// <summary>The entry that had the focus is gone, and nothing else has got it since.</summary>
    private void TakeFocusBack(OLHallHostItem item)
    {
        if (!_hadFocus || _buttons.Focused != null) return;
        _hadFocus = false;
        _buttons.Focus(item);
    }

    private OLHallHostItem PlaceItem()
    {
        OLHallHostItem item = container.Add(_buttons.Add(new OLHallHostItem()).At(currentPos.X, -currentPos.Y));
        item.onFocus += _ => ShowWhole(item);
        hallItemList.Add(item);
        currentPos -= gap;
        return item;
    }

    private void EndList(float height)
    {
        container.Size = new(scrollRect.Size.X, MathF.Max(height, scrollRect.Size.Y));
        countText.Content = "房间数：" + hallItemList.Count;
        _nobody.ActiveSelf = hallItemList.Count == 0;
    }

    /// <summary>Scrolls only as far as the whole entry needs.</summary>
    private void ShowWhole(OLHallHostItem item)
    {
        float room = container.Size.Y - scrollRect.Size.Y;
        if (room <= 0) return;
        float top = hallItemList.IndexOf(item) * gap.Y, seen = (1 - scrollRect.VerticalPosition) * room;
        float to = Math.Clamp(seen, top + gap.Y + 20 - scrollRect.Size.Y, top);
        scrollRect.VerticalPosition = 1 - Math.Clamp(to / room, 0, 1);
    }
}
