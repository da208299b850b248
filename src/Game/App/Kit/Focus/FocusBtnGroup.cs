namespace Yearlight.App.Kit.Focus;

/// <summary>A list whose buttons are made from data, one after the other.</summary>
/// <param name="item">Makes a button; its data follows.</param>
public class FocusBtnGroup(Func<FocusBtnBase> item) : FocusBtnScroller
{
    private readonly List<FocusBtnData> _data = [];

    /// <summary>Room between neighbours.</summary>
    public float gap { get; set; } = 1;

    public PaddingDto padding { get; set; }

    /// <summary>How far each row stands to the left of the one above, along the lean of the interface.</summary>
    public float Step { get; set; }

    public IReadOnlyList<FocusBtnData> data => _data;

    /// <summary>Replaces all buttons.</summary>
    public void setData<T>(IEnumerable<T> records) where T : FocusBtnData
    {
        FocusBtnData[] taken = [.. records];
        _data.Clear();
        _data.AddRange(taken);
        buildList();
    }

    public override void buildList()
    {
        Content.DestroyChildren();
        base.buildList();
    }

    protected override IEnumerable<FocusBtnBase> initList()
    {
        List<FocusBtnBase> made = [];
        foreach (FocusBtnData record in _data)
        {
            FocusBtnBase btn = Content.Add(item());
            btn.SetData(record);
            made.Add(btn);
        }
        if (made.Count > 0) LayOut(made);
        return made;
    }

    /// <summary>The first button stands a padding behind the content's beginning, the others follow.</summary>
    private void LayOut(List<FocusBtnBase> buttons)
    {
        bool across = direction == Direction.Horizontal;
        Vector2 along = across ? Vector2.UnitX : -Vector2.UnitY;
        float Length(UiNode node) => across ? node.Size.X : node.Size.Y;

        float all = buttons.Sum(Length) + (buttons.Count - 1) * gap + padding.topOrLeft + padding.bottomOrRight;
        all = MathF.Max(all, Length(this));
        Content.Fills = false;
        Content.Size = across ? new(all, Size.Y) : new(Size.X, all);
        float at = -all / 2 + padding.topOrLeft;
        for (int i = 0; i < buttons.Count; i++)
        {
            float length = Length(buttons[i]);
            Vector2 step = across ? Vector2.Zero : new(-Step * i, 0);
            buttons[i].Middle().Position = along * (at + length / 2) + step;
            at += length + gap;
        }
        if (across) HorizontalPosition = 0;
        else VerticalPosition = 1;
    }
}
