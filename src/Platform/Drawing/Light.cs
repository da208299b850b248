using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing;

/// <summary>A lamp: a soft round light that brightens what lies behind it.</summary>
public sealed class Light : SceneRenderer
{
    public Light()
    {
        SortingLayer = SortingLayers.Cover;
        IsLit = false;
    }

    public float Intensity { get; set; } = 1;

    /// <summary>Units from its middle to where it ends.</summary>
    public float Radius { get; set; } = 3;

    /// <summary>Takes light away instead: what lies behind goes towards the colour.</summary>
    public bool Darkens { get; set; }

    protected internal override void Paint(Brush brush)
    {
        if (Intensity <= 0) return;
        brush.Draw(Shapes.Sheet, Shapes.Glow, new Area(-Radius, -Radius, 2 * Radius, 2 * Radius),
            Colour.White.WithAlpha(Math.Min(1, Intensity)), adds: !Darkens);
    }
}
