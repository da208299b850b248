using System.Numerics;

namespace Yearlight.Platform.Ui;

/// <summary>Lays its active children out in a row or a column, from the left or from the top.</summary>
public class Stack : UiNode
{
    public bool IsColumn { get; set; }

    public float Gap { get; set; }

    public Edges Padding { get; set; }

    /// <summary>Takes the size that its children need.</summary>
    public bool FitsChildren { get; set; }

    /// <summary>How far each row of a column steps to the left, along the lean of the whole interface.</summary>
    public float Step { get; set; }

    /// <summary>The children stay where they are now, whatever happens to them.</summary>
    public bool IsFixed { get; set; }

    /// <summary>Lays the children out now instead of at the end of the frame.</summary>
    public void Refresh() => Arrange();

    protected override void Arrange()
    {
        if (IsFixed) return;
        Vector2 at = new(Padding.Left, -Padding.Top);
        float widest = 0;
        foreach (UiNode child in Children)
        {
            if (!child.ActiveSelf) continue;
            Vector2 size = child.Size;
            child.Anchor = new(0, 1);
            child.Position = at + child.Pivot * size - new Vector2(0, size.Y);
            at += IsColumn ? new Vector2(-Step, -size.Y - Gap) : new Vector2(size.X + Gap, 0);
            widest = MathF.Max(widest, IsColumn ? size.X : size.Y);
        }
        if (!FitsChildren) return;
        Size = IsColumn
            ? new Vector2(widest + Padding.Left + Padding.Right, MathF.Max(0, -at.Y - Gap) + Padding.Bottom)
            : new Vector2(MathF.Max(0, at.X - Gap) + Padding.Right, widest + Padding.Top + Padding.Bottom);
    }
}
