namespace Yearlight.App.Selection;

/// <summary>The name of the chosen form, between two arrows.</summary>
public sealed class MoreStateNameBox : UiNode
{
    private readonly Text text;

    public MoreStateNameBox(float width)
    {
        Size = new(width, 44);
        buttonPrev = Add(new Image("arrow-left").At(0, 1, 30, 42).OnClick(onBtnPrev));
        buttonNext = Add(new Image("arrow-right").At(width - 30, 1, 30, 42).OnClick(onBtnNext));
        text = Add(new Text("", "label", "bone", 0.5f) { MaxWidth = width - 80 }.Middle());
    }

    public UiNode buttonPrev { get; }

    public UiNode buttonNext { get; }

    public Action? prevHandler { get; set; }

    public Action? nextHandler { get; set; }

    public void onBtnPrev() => prevHandler?.Invoke();

    public void onBtnNext() => nextHandler?.Invoke();

    public void setName(string val) => text.Content = val;

    protected override void Destroyed() => (prevHandler, nextHandler) = (null, null);
}
