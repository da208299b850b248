using System.Numerics;

namespace Yearlight.Platform.Ui;

/// <summary>Lays its active children out in rows of equal cells, from the upper left corner.</summary>
public class Grid : UiNode
{
    public int Columns { get; set; } = 1;

    /// <summary>From one child's corner to the next one's.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>How far each row steps to the left, along the lean of the whole interface.</summary>
    public float Step { get; set; }

    /// <summary>Takes the height that its children need.</summary>
    public bool FitsChildren { get; set; }

    /// <summary>Lays the children out now instead of at the end of the frame.</summary>
    public void Refresh() => Arrange();

    protected override void Arrange()
    {
        int place = 0;
        foreach (UiNode child in Children)
        {
            if (!child.ActiveSelf) continue;
            (int row, int column) = Math.DivRem(place++, Columns);
            child.At(column * Cell.X - row * Step, row * Cell.Y);
        }
        if (FitsChildren) Size = Size with { Y = (place + Columns - 1) / Columns * Cell.Y };
    }
}
