namespace Yearlight.App.Selection;

/// <summary>The name beside a large portrait. A long one takes two lines; the letter at the break, a space or a dot, falls away.</summary>
public sealed class BigFaceNameUI : UiNode
{
    private readonly Text text1, text2;
    private readonly float _text1X;

    public BigFaceNameUI()
    {
        text2 = Add(new Text("", "hero", "white").Rimmed().At(0, 0));
        text1 = Add(new Text("", "hero", "white").Rimmed().At(0, 0));
        _text1X = text1.Position.X;
        text2.ActiveSelf = false;
    }

    /// <summary>The longest name that fits on one line.</summary>
    public int splitSize { get; init; } = 12;

    public int shortX { get; init; }

    /// <summary>A wider line is drawn smaller.</summary>
    public float MaxWidth
    {
        init => text1.MaxWidth = text2.MaxWidth = value;
    }

    /// <summary>The first line of a long name stands this much higher.</summary>
    public float LineStep { get; init; } = 60;

    public bool HasTwoLines => text2.ActiveSelf;

    /// <summary>Where the longer line ends.</summary>
    public float End => Position.X + MathF.Max(text1.Position.X + text1.TextSize.X, HasTwoLines ? text2.TextSize.X : 0);

    public void SetName(string name)
    {
        bool isLong = name.Length > splitSize;
        text1.Content = isLong ? name[..splitSize] : name;
        text1.Position = new(isLong ? _text1X : shortX, isLong ? LineStep : 0);
        text2.ActiveSelf = isLong;
        if (isLong) text2.Content = name[(splitSize + 1)..];
    }
}
