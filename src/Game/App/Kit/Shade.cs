namespace Yearlight.App.Kit;

/// <summary>One colour over the whole window, whatever its proportions.</summary>
public sealed class Shade : Image
{
    public Shade(Colour colour) : base(UiPainter.White, 0, 0)
    {
        Colour = colour;
        IsOnWindow = Fills = true;
    }
}
