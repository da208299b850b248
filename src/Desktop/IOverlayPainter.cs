using Yearlight.Desktop.Drawing;

namespace Yearlight.Desktop;

/// <summary>Draws over the finished picture of the world: the interface.</summary>
public interface IOverlayPainter
{
    /// <param name="drawer">Puts brushes on the screen; its device is free for own drawing too.</param>
    /// <param name="width">Pixels of the window.</param>
    void Paint(BrushDrawer drawer, int width, int height);
}
