using Yearlight.App.Kit.Focus;
using Yearlight.Online.Hall;

namespace Yearlight.Ui.Online;

/// <summary>Narrows a list of rooms: by name, by free seats, by password, by the form of fight.</summary>
public sealed class HostSearcher : UiNode
{
    private const float Width = 252;

    private readonly TypingBtn roomName;
    private readonly SwitchRow noFullToggle, noPassToggle;
    private readonly ChoiceRow gameMode;

    public HostSearcher(FocusPlane buttons)
    {
        Size = new(Width, 250);
        roomName = Add(buttons.Add(new TypingBtn("房间名"))).At(0, 0, Width, 46);
        noFullToggle = Add(buttons.Add(new SwitchRow("只看未满", Width))).At(0, 54);
        noPassToggle = Add(buttons.Add(new SwitchRow("不要密码", Width))).At(0, 104);
        gameMode = Add(buttons.Add(new ChoiceRow("模式", Width, "全部", "小队", "单人"))).At(0, 154);
        FocusBtnImg search = Add(buttons.Add(new FocusBtnImg("搜索", height: "s"))).At(0, 208, 122, 40), reset = Add(buttons.Add(new FocusBtnImg("重置", height: "s"))).At(130, 208, 122, 40);
        search.onSelect += _ => OnSearchClick();
        reset.onSelect += _ => OnResetClick();
        roomName.Field.Changed += _ => OnSearch?.Invoke();
        roomName.Field.Submitted += () => roomName.Field.HasFocus = false;
        noFullToggle.Changed += OnSearchClick;
        noPassToggle.Changed += OnSearchClick;
        gameMode.Changed += OnSearchClick;
    }

    public delegate void SearchHandler();

    /// <summary>The search has changed.</summary>
    public event SearchHandler? OnSearch;

    public void OnSearchClick() => OnSearch?.Invoke();

    public void OnResetClick()
    {
        roomName.Field.Content = "";
        noFullToggle.IsOn = noPassToggle.IsOn = false;
        gameMode.Index = 0;
    }

    /// <summary>The rooms that fit, in their order.</summary>
    public List<WANRoomDto> filter(List<WANRoomDto> source) => source.FindAll(room =>
        (roomName.Field.Content.Length == 0 || room.roomName?.Contains(roomName.Field.Content, StringComparison.Ordinal) == true)
        && !(noFullToggle.IsOn && room.IsFull)
        && !(noPassToggle.IsOn && room.NeedsPass)
        && (gameMode.Index == 0 || gameMode.Index == (int)room.gameMode));

    protected override void Destroyed() => OnSearch = null;
}
