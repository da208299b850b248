using static Yearlight.ContentBuilder.Drawing.Colours;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Something to jump onto, in the fighters' own line: a slab on two legs. Its place stands in the stage's `map.json` too,
/// there 1.05 shorter at both ends: who stands on its end still has the boards under his feet.</summary>
public sealed record Ledge(float X, float Top, float Width)
{
    private const float Thickness = .2f;

    /// <param name="slab">Colours of the slab, its front edge, the legs, and the light on top.</param>
    public static void Paint(Stage stage, (string Slab, string Front, string Legs, string Light) slab, params ReadOnlySpan<Ledge> ledges)
    {
        float highest = 0;
        foreach (var ledge in ledges) highest = MathF.Max(highest, ledge.Top);
        var canvas = stage.AddLayer("ledges", 1, -.15f, highest + .1f, 80);
        foreach (var (x, top, width) in ledges)
        {
            float half = width / 2;
            canvas.Relief(() =>
            {
                foreach (int side in new[] { -1, 1 })
                {
                    float leg = x + side * (half - .5f);
                    canvas.Polygon(slab.Legs, leg - .13f, -.08f, leg - .09f, top - Thickness, leg + .09f, top - Thickness, leg + .13f, -.08f);
                    canvas.Polygon(slab.Legs, leg - side * .07f, top - .75f, leg - side * .75f, top - Thickness, leg - side * .55f,
                        top - Thickness, leg, top - .6f);
                    canvas.Rectangle(slab.Front, leg - .2f, -.1f, .4f, .16f);
                }
            }, (.025f, .02f, Skia(slab.Light, .5f)));
            canvas.Polygon(slab.Slab, x - half, top, x + half, top, x + half - .12f, top - Thickness, x - half + .12f, top - Thickness);
            canvas.Polygon(slab.Front, x - half + .07f, top - .11f, x + half - .07f, top - .11f, x + half - .12f, top - Thickness,
                x - half + .12f, top - Thickness);
            canvas.Rectangle(slab.Light, x - half, top - .035f, width, .035f);
            for (float joint = x - half + .6f; joint < x + half - .3f; joint += .6f)
                canvas.Line(slab.Legs, .02f, joint, top - .035f, joint - .01f, top - Thickness);
        }
    }
}
