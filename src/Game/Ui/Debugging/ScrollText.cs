namespace Yearlight.Ui.Debugging;

/// <summary>A text that grows line by line and stays at its end.</summary>
public sealed class ScrollText : ScrollView
{
    private readonly Text _text = new("", "fine", "white") { UpAlign = 1 };

    public ScrollText() => Content.Add(_text);

    public string Lines => _text.Content;

    /// <summary>Each line begins with a line break, the first one too.</summary>
    public void AppendText(string txt) => Show(_text.Content + "\n" + txt);

    public void Clear() => Show("");

    protected override void Started()
    {
        base.Started();
        Show(_text.Content);
    }

    private void Show(string text)
    {
        _text.Content = text;
        _text.Sized(Size.X, 0);
        Content.Size = _text.Size = new(Size.X, MathF.Max(Size.Y, _text.TextSize.Y));
        VerticalPosition = 0;
    }
}
