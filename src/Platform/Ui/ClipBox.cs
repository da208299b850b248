using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>Shows its children only inside its rectangle.</summary>
public class ClipBox : UiNode
{
    private Area? _outside;

    internal override bool Clips => true;

    /// <summary>What is seen, in the node's own space.</summary>
    protected virtual Area Window => new(Corner.X, Corner.Y, Size.X, Size.Y);

    protected override void Paint(UiPainter painter) => _outside = painter.Clip(Window);

    protected override void PaintOver(UiPainter painter) => painter.Unclip(_outside);
}
