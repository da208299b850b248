using System.Numerics;

namespace Yearlight.Platform.Ui;

/// <summary>A picture behind a whole screen. In a window of other proportions it grows until it covers everything.</summary>
public class Backdrop(string piece) : Image(piece)
{
    protected override void Arrange()
    {
        Vector2 parts = UiHost.I.CanvasSize / Canvas.Standard;
        Size = Canvas.Standard * MathF.Max(parts.X, parts.Y);
    }
}
