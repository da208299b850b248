using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>The shadow that a figure casts on the floor.</summary>
public sealed class FigureShadow : SceneRenderer
{
    private static readonly Material Soft = new("shadow");

    public FigureShadow()
    {
        SortingLayer = SortingLayers.Shadow;
        Material = Soft;
        IsLit = false;
        Colour = new Colour(0.1f, 0.06f, 0.21f, 0.5f);
    }

    /// <summary>Whose shadow it is; without one, that of the object or its parent.</summary>
    public FigureRenderer? Figure { get; set; }

    /// <summary>Height of the floor in the world.</summary>
    public float Floor { get; set; }

    /// <summary>Where the shadow of a point falls that lies one unit above the floor.</summary>
    public Vector2 Fall { get; set; } = new(0.5f, -0.22f);

    /// <summary>Takes colour and direction from a stage.</summary>
    public void Follow(Stages.StageLight light)
    {
        Colour = light.Shadow.WithAlpha(light.ShadowStrength);
        Fall = light.ShadowFall;
    }

    protected internal override void Paint(Brush brush)
    {
        Figure ??= Owner.Get<FigureRenderer>() ?? Owner.Parent?.Get<FigureRenderer>();
        if (Figure is not { Sheet: { } sheet, IsActiveAndEnabled: true } figure) return;
        brush.Place = figure.Transform.Matrix() * Flat();
        brush.Colour = brush.Colour.WithAlpha(brush.Colour.A * figure.Colour.A);
        FigureRenderer.Paint(brush, sheet, figure.Picture, figure.UsesSecondColours);
    }

    /// <summary>Lays the world down on the floor, away from the light.</summary>
    private Matrix3x2 Flat() => new(1, 0, Fall.X, Fall.Y, -Fall.X * Floor, Floor - Fall.Y * Floor);
}
