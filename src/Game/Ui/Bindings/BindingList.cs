using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Bindings;

/// <summary>The actions in two columns; the first command stands above them, the others below.</summary>
public sealed class BindingList : FocusBtnScroller
{
    private const float Column = 494, Line = 54, Lean = 4, KeysY = 60, Below = 22, CommandWidth = 230, CommandHeight = 48;

    private IReadOnlyList<KeySetItemData> _data = [];

    /// <summary>What the whole list takes.</summary>
    public float Height => CommandsY + CommandHeight;

    /// <summary>Rows of the first column.</summary>
    private int Half => (_data.Count(static row => row.type != KeySetItemType.BUTTON) + 1) / 2;

    private float CommandsY => KeysY + Half * Line + Below;

    public void setData(IReadOnlyList<KeySetItemData> data)
    {
        _data = data;
        Content.DestroyChildren();
        buildList();
    }

    /// <summary>To the neighbour on that side. Above the first row follows the last one, and the other way round.</summary>
    public void Move(int right, int up)
    {
        FocusBtnBase? next = GetCurrentFocuseBtn() is { } from ? FocusWay.Next(from, GetItems(), right, up) : GetItems()[0];
        if (next == null && up != 0) next = GetItems()[up > 0 ? ^1 : 0];
        if (next != null) Focus(next);
    }

    protected override IEnumerable<FocusBtnBase> initList()
    {
        int keys = 0, commands = 0;
        foreach (KeySetItemData row in _data)
        {
            FocusBtnBase btn = row.type == KeySetItemType.BUTTON ? Content.Add(Command(row, commands++)) : Content.Add(Key(keys++));
            btn.SetData(row);
            yield return btn;
        }
    }

    private KeySetItemUI Key(int index)
    {
        (int column, int row) = Math.DivRem(index, Half);
        return new KeySetItemUI().At(column * Column - row * Lean, KeysY + row * Line);
    }

    /// <summary>The first one stands a little left of the middle, so that down leads from it into the first column.</summary>
    private FocusBtnImg Command(KeySetItemData row, int index)
    {
        FocusBtnImg btn = new(row.label, row.value);
        return index == 0
            ? btn.At((Size.X - CommandWidth) / 2 - 12, 0, CommandWidth, CommandHeight)
            : btn.At(96 + (index - 1) * Column, CommandsY, CommandWidth, CommandHeight);
    }
}
