using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Settings;

/// <summary>The rows of a tab, and below them the commands that belong to all tabs. The focus walks through both.</summary>
public sealed class SettingList : FocusBtnGroup
{
    public const string Save = "save", Close = "close";

    private const float RowGap = 6, RowLean = 4, CommandsY = 368;

    public SettingList() : base(static () => new SettingItemUI()) => (direction, gap, Step) = (Direction.Vertical, RowGap, RowLean);

    protected override IEnumerable<FocusBtnBase> initList() =>
    [
        .. base.initList(),
        Content.Add(new SaveGameBtn(Save).At(176, CommandsY, 240, 40)),
        Content.Add(new FocusBtnImg("关闭", Close, "s").At(476, CommandsY, 200, 40)),
    ];
}
