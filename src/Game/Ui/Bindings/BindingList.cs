using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Bindings;

/// <summary>The actions in two columns, and the commands below them. The focus walks through them in the order of their data.</summary>
public sealed class BindingList : FocusBtnScroller
{
    private const float Column = 494, Line = 60, CommandsY = 390, CommandStep = 278;

    private IReadOnlyList<KeySetItemData> _data = [];

    /// <summary>Rows of the first column.</summary>
    private int Half => (_data.Count(static row => row.type != KeySetItemType.BUTTON) + 1) / 2;

    public void setData(IReadOnlyList<KeySetItemData> data)
    {
        _data = data;
        Content.DestroyChildren();
        buildList();
    }

    /// <summary>To the other column, or along the commands.</summary>
    public void FocusAside(int direction)
    {
        int at = GetItems().ToList().FindIndex(static btn => btn.HasFocus), first = _data.ToList().FindIndex(static row => row.type != KeySetItemType.BUTTON);
        if (at < 0) return;
        int[] commands = [.. Enumerable.Range(0, _data.Count).Where(i => _data[i].type == KeySetItemType.BUTTON)];
        int place = Array.IndexOf(commands, at);
        if (place >= 0) Focus(commands[(place + direction + commands.Length) % commands.Length]);
        else if (at - first < Half) Focus(Math.Min(at + Half, commands[1] - 1));
        else Focus(at - Half);
    }

    protected override IEnumerable<FocusBtnBase> initList()
    {
        int keys = 0, commands = 0;
        foreach (KeySetItemData row in _data)
        {
            FocusBtnBase btn;
            if (row.type == KeySetItemType.BUTTON)
                btn = Content.Add(new FocusBtnImg(row.label, row.value).At(80 + commands++ * CommandStep, CommandsY, 230, 52));
            else
            {
                btn = Content.Add(new KeySetItemUI().At(keys / Half * Column - keys % Half * 4, keys % Half * Line));
                keys++;
            }
            btn.SetData(row);
            yield return btn;
        }
    }
}
