using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>What parts a figure from its background: the shadow that it casts on the floor, and a glow of air round it.</summary>
public sealed class FigureShadow : SceneRenderer
{
    private static readonly Material Soft = new("shadow"), Flat = new("shape");

    /// <summary>The glow is made of faint copies that stand a little aside: how far in units, and how many.</summary>
    private static readonly (float Reach, int Count)[] Rings = [(0.045f, 6), (0.1f, 8), (0.16f, 8)];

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

    /// <summary>The glow of air; its alpha is the strength.</summary>
    public Colour Air { get; set; } = Colour.Clear;

    /// <summary>Takes colours and direction from a stage.</summary>
    public void Follow(Stages.StageLight light)
    {
        Colour = light.Shadow.WithAlpha(light.ShadowStrength);
        Fall = light.ShadowFall;
        Air = light.Air.WithAlpha(light.AirStrength);
    }

    protected internal override void Paint(Brush brush)
    {
        Figure ??= Owner.Get<FigureRenderer>() ?? Owner.Parent?.Get<FigureRenderer>();
        if (Figure is not { Sheet: { } sheet, IsActiveAndEnabled: true } figure) return;
        Matrix3x2 place = figure.Transform.Matrix();
        Colour own = brush.Colour.WithAlpha(brush.Colour.A * figure.Colour.A);
        brush.Place = place * OnFloor();
        brush.Colour = own;
        FigureRenderer.Paint(brush, sheet, figure.Picture, figure.UsesSecondColours);
        if (Air.A > 0) PaintAir(brush, sheet, figure, place);
    }

    private void PaintAir(Brush brush, FigureSheet sheet, FigureRenderer figure, in Matrix3x2 place)
    {
        const float strengthOfOne = 0.09f;
        brush.Material = Flat;
        brush.Colour = Air.WithAlpha(Air.A * strengthOfOne * figure.Colour.A);
        foreach ((float reach, int count) in Rings)
            for (int i = 0; i < count; i++)
            {
                (float up, float across) = MathF.SinCos((i + reach) * MathF.Tau / count);
                brush.Place = place * Matrix3x2.CreateTranslation(across * reach, up * reach);
                FigureRenderer.Paint(brush, sheet, figure.Picture, figure.UsesSecondColours);
            }
    }

    /// <summary>Lays the world down on the floor, away from the light.</summary>
    private Matrix3x2 OnFloor() => new(1, 0, Fall.X, Fall.Y, -Fall.X * Floor, Floor - Fall.Y * Floor);
}
