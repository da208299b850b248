using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Settings;

/// <summary>The rows of a tab, and below them the commands that belong to all tabs. The focus walks through both.</summary>
public sealed class SettingList : FocusBtnGroup
{
    public const string Save = "save", Close = "close";

    private const float LeastGap = 6, MostGap = 40, RowLean = 4, CommandsY = 368;

    public SettingList() : base(static () => new SettingItemUI()) => (direction, Step) = (Direction.Vertical, RowLean);

    /// <summary>Few rows lie farther apart, so that each tab fills the window.</summary>
    public void ShowRows(IReadOnlyList<FocusBtnData> rows)
    {
        float room = CommandsY - SettingItemUI.Height / 2 - rows.Count * SettingItemUI.Height;
        gap = Math.Clamp(room / Math.Max(1, rows.Count - 1), LeastGap, MostGap);
        setData(rows);
    }

    protected override IEnumerable<FocusBtnBase> initList() =>
    [
        .. base.initList(),
        Content.Add(new SaveGameBtn(Save).At(176, CommandsY, 240, 40)),
        Content.Add(new FocusBtnImg("关闭", Close, "s").At(476, CommandsY, 200, 40)),
    ];
}
