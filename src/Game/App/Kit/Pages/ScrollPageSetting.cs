namespace Yearlight.App.Kit.Pages;

/// <summary>How items lie on the pages of a list.</summary>
public sealed class ScrollPageSetting
{
    /// <summary>Items on a page, and in a row; 0 in a row fills its width.</summary>
    public int pageNum { get; init; } = 10;
    public int lineNum { get; init; }

    /// <summary>How far each row stands to the side of the one above, along the lean of the interface.</summary>
    public float lineOffset { get; init; }

    /// <summary>From one item to the next: to the right, and downwards.</summary>
    public Vector2 itemGap { get; init; } = new(10, 10);

    /// <summary>The first item's upper left corner.</summary>
    public Vector2 startPos { get; init; }
}
