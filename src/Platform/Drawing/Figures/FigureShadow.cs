using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>What parts a figure from its background: the shadow that it casts on the floor and has under its soles, and a glow of air round it.</summary>
public sealed class FigureShadow : SceneRenderer
{
    private static readonly Material Soft = new("shadow"), Flat = new("shape");

    /// <summary>The glow is made of faint copies that stand a little aside: how far in units, and how many.</summary>
    private static readonly (float Reach, int Count)[] Rings = [(0.045f, 6), (0.1f, 8), (0.16f, 8)];

    /// <summary>Under a sole hardly any light gets: how dark, and how flat the eye sees it.</summary>
    private const float ContactStrength = 0.62f, ContactFlatness = 0.26f;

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

    /// <summary>A thin line of the stage's light along the edges that face it, outside the ink.</summary>
    public Colour Rim { get; set; } = Colour.Clear;

    /// <summary>How far the line stands off, in units, towards the light.</summary>
    public Vector2 RimReach { get; set; }

    /// <summary>Takes colours and direction from a stage.</summary>
    public void Follow(Stages.StageLight light)
    {
        Colour = light.Shadow.WithAlpha(light.ShadowStrength);
        Fall = light.ShadowFall;
        Air = light.Air.WithAlpha(light.AirStrength);
        Rim = light.Rim;
        RimReach = Vector2.Normalize(light.RimFrom) * light.RimWidth;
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
        if (figure.IsOnFloor) PaintContacts(brush, figure, place, own);
        if (Rim.A > 0) PaintRim(brush, sheet, figure, place);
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

    private static void PaintContacts(Brush brush, FigureRenderer figure, in Matrix3x2 place, in Colour shadow)
    {
        brush.Material = Flat;
        brush.Colour = shadow.WithAlpha(ContactStrength * figure.Colour.A);
        brush.Place = place;
        ReadOnlySpan<float> ground = figure.Ground;
        for (; ground.Length >= 3; ground = ground[3..])
        {
            float x = Vector2.Transform(new(ground[0], ground[1]), place).X;
            float width = MathF.Min(ground[2], 2 * MathF.Min(x - figure.Footing.Left, figure.Footing.Right - x)), height = width * ContactFlatness;
            if (width <= 0) continue;
            brush.Draw(Shapes.Sheet, Shapes.Disc, new Area(ground[0] - width / 2, ground[1] - height / 2, width, height), Colour.White);
        }
    }

    private void PaintRim(Brush brush, FigureSheet sheet, FigureRenderer figure, in Matrix3x2 place)
    {
        brush.Material = Flat;
        brush.Colour = Rim.WithAlpha(Rim.A * figure.Colour.A);
        for (int i = 1; i <= 2; i++)
        {
            brush.Place = place * Matrix3x2.CreateTranslation(RimReach * (i / 2f));
            FigureRenderer.Paint(brush, sheet, figure.Picture, figure.UsesSecondColours);
        }
    }

    /// <summary>Lays the world down on the floor, away from the light.</summary>
    private Matrix3x2 OnFloor() => new(1, 0, Fall.X, Fall.Y, -Fall.X * Floor, Floor - Fall.Y * Floor);
}
