using SkiaSharp;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>What gives the interface its face: streaks of lamplight, feathers, waves, lamps.</summary>
public static class Ornaments
{
    // Four flat colours each, from bright to dark.
    public static readonly SKColor[] Lamplight = [Colour("flame"), Colour("lamp"), Colour("ember"), Colour("wine")];
    public static readonly SKColor[] Lightning = [Colour("white"), Colour("spark"), Colour("bolt"), Colour("dusk")];
    public static readonly SKColor[] Tide = [Colour("white"), Colour("foam"), Colour("tide"), Colour("deep")];
    public static readonly SKColor[] Blood = [Colour("#FFC9B8"), Colour("#F0566A"), Colour("blood"), Colour("wine")];
    public static readonly SKColor[] Ink = [Colour("slate"), Colour("#242349"), Colour("ink"), Colour("night")];

    /// <summary>
    /// Lamplight drawn with a brush: a clean cut on the left, torn tongues on the right, four flat colours from bright to dark.
    /// The middle is the same at every x, so it can be stretched.
    /// </summary>
    public static void Streak(SKCanvas canvas, float x, float y, float width, float height, float head, float tail, SKColor[] heat,
        int seed = 1,
        float bright = .62f)
    {
        float X(float px, float py) => px + (height / 2 - py) * Lean;
        float[] ends = [bright, bright + (1 - bright) * .62f, bright + (1 - bright) * .88f, 1];
        for (int layer = 3; layer >= 0; layer--)
        {
            float top = 0;
            float low = ends[layer] * height;
            float reach = layer switch { 0 => .30f, 1 => .62f, 2 => .84f, _ => 1f };
            using var builder = new SKPathBuilder();
            // The body: a slab whose left side is cut along the lean; the darker colours look out a little.
            float start = x + head * (layer switch { 0 => .30f, 1 => .16f, 2 => .06f, _ => 0 });
            float solid = x + width - tail;
            builder.AddPoly([new(X(start, top), y + top), new(X(solid + 2, top), y + top), new(X(solid + 2, low), y + low),
                new(X(start + (layer == 0 ? head * .10f : 0), low), y + low)], true);
            // Tongues of uneven height that taper to the right with a slight lift.
            float at = top;
            int i = 0;
            while (at < low - .5f)
            {
                float size = Min(low - at, height * (.09f + .16f * Scatter(i, seed + layer * 13)));
                float length = tail * reach * (.25f + .75f * Scatter(i, seed * 7 + layer * 29 + 3));
                float y0 = at - size * .25f;
                float y1 = at + size * 1.12f;
                float tip = at + size * (.25f + .5f * Scatter(i, 5 + layer));
                y0 = Max(y0, top);
                y1 = Min(y1, low);
                var end = new SKPoint(X(solid + length, tip), y + tip);
                builder.MoveTo(X(solid - 6, y0), y + y0);
                builder.CubicTo(new(X(solid + length * .45f, y0), y + y0), new(X(solid + length * .75f, tip), y + tip - size * .10f), end);
                builder.CubicTo(new(X(solid + length * .65f, tip), y + tip + size * .12f), new(X(solid + length * .4f, y1), y + y1),
                    new(X(solid - 6, y1), y + y1));
                builder.Close();
                // A loose hair beyond the tongue.
                if (Scatter(i, seed + 77) > .5f && layer > 0)
                {
                    float hx = solid + length * 1.02f, hl = tail * .22f * Scatter(i, seed + 31), hy = tip + size * .1f;
                    builder.AddPoly([new(X(hx, hy), y + hy), new(X(hx + hl * .4f, hy), y + hy - 1.1f), new(X(hx + hl, hy), y + hy),
                        new(X(hx + hl * .4f, hy), y + hy + 1)], true);
                }
                at += size;
                i++;
            }
            using var path = builder.Detach();
            canvas.Draw(path, Fill(heat[layer]));
        }
    }

    /// <summary>One raven feather: a bent shaft with barbs that part in places.</summary>
    public static void Feather(SKCanvas canvas, float x, float y, float length, float angle, float wide, SKColor body, SKColor edge,
        int seed)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        float Bend(float t) => Sin(t * 2.2f) * length * .05f;
        for (int side = -1; side <= 1; side += 2)
        {
            List<SKPoint> p = [new(0, 0)];
            int n = 26;
            for (int i = 0; i <= n; i++)
            {
                float t = i / (float)n;
                float w = wide * (side < 0 ? .62f : 1) * Pow(Max(0, Sin(PI * Min(1, t * .93f + .07f))), .75f);
                float notch = Scatter(i, seed + side) > .84f && i > 4 && i < n - 3 ? .55f : 1;
                p.Add(new(length * t + w * .75f * notch, Bend(t) + side * w * notch));
                if (notch < 1) p.Add(new(length * t + w * .55f, Bend(t) + side * w * .98f));
            }
            p.Add(new(length * 1.03f, Bend(1)));
            for (int i = n; i >= 0; i--) p.Add(new(length * i / n, Bend(i / (float)n)));
            using var path = Polygon([.. p]);
            canvas.Draw(path, Fill(side < 0 ? edge : body));
        }
        using (var paint = Line(edge, 1.2f))
            for (int i = 2; i < 24; i++)
            {
                float t = i / 25f, w = wide * .86f * Pow(Max(0, Sin(PI * Min(1, t * .93f + .07f))), .75f);
                canvas.DrawLine(length * t, Bend(t), length * t + w * .7f, Bend(t) + w * .92f, paint);
            }
        using (var shaft = Blade([-length * .16f, 0, 3.4f, length * .4f, Bend(.4f), 3, length, Bend(1), 0]))
            canvas.Draw(shaft, Fill(edge));
        canvas.Restore();
    }

    /// <summary>Waves laid over one another, flat, each with a bright crest.</summary>
    public static void Waves(SKCanvas canvas, float x, float y, float width, float height, SKColor[] colours, SKColor crest, int seed)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            float top = y + height * i / colours.Length * .8f;
            float amp = 11 + 5 * i;
            float wl = 190 + 50 * i;
            float ph = seed * 1.7f + i * 2.1f;
            float At(float xx)
            {
                float u = (xx / wl + ph) % 1;
                if (u < 0) u += 1;
                return top - amp * Pow(1 - Abs(u * 2 - 1), 2.2f) * 1.9f + amp * .5f * Sin(xx / 77 + ph) + (xx - x) * .03f;
            }
            List<SKPoint> p = [];
            for (float xx = x; xx <= x + width; xx += 4) p.Add(new(xx, At(xx)));
            using (var path = Polygon([.. p, new(x + width, y + height + 200), new(x, y + height + 200)]))
                canvas.Draw(path, Fill(colours[i]));
            using var paint = Line(crest, 2.2f, SKStrokeJoin.Round);
            for (int j = 0; j + 1 < p.Count; j++)
                if (Scatter(j / 9, seed + i) > .38f)
                {
                    paint.StrokeWidth = 1 + 2.2f * Scatter(j / 9, 3 + i);
                    canvas.DrawLine(p[j].X, p[j].Y + 3, p[j + 1].X, p[j + 1].Y + 3, paint);
                }
        }
    }

    /// <summary>The lamp of the strait: a hooked hanger, a roof, glass, a flame. x is its middle, y the hook.</summary>
    public static void Lamp(SKCanvas canvas, float x, float y, float scale, bool lit)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using (var hook = Blade([0, 12, 3.4f, 5, 5, 3.6f, 0, 0, 3, -5, 4, 0]))
            canvas.Draw(hook, Fill(lit ? Colour("flame") : Colour("mist")));
        var (metal, dark) = lit ? (Colour("bronze"), Colour("rust")) : (Colour("#57557f"), Colour("#34335c"));
        if (lit) Glow(canvas, 0, 40, 36, Colour("ember/90"));
        canvas.Draw(Polygon(-14, 26, 14, 26, 17, 52, 10, 62, -10, 62, -17, 52), Fill(Colour("night")));
        canvas.Draw(Polygon(-11.5f, 28, 11.5f, 28, 14, 51, 8, 59, -8, 59, -14, 51), lit
            ? Down(28, 60, Colour("flame"), Colour("lamp"), Colour("ember")) : Fill(Colour("#22214a")));
        if (lit) canvas.Draw(Blade([0, 57, 9, -2.5f, 48, 9, 1.5f, 39, 5, 0, 31, 0], 0), Fill(Colour("white")));
        canvas.Draw(Polygon(0, 10, 20, 25, 16, 29, -16, 29, -20, 25), Fill(Colour("night")));
        canvas.Draw(Polygon(0, 12.5f, 17, 25, 14, 27.4f, -14, 27.4f, -17, 25), Fill(metal));
        canvas.Draw(Polygon(0, 12.5f, 17, 25, 14, 27.4f, 3, 27.4f), Fill(dark));
        canvas.Draw(Polygon(-12, 60, 12, 60, 7, 67, -7, 67), Fill(Colour("night")));
        canvas.Draw(Polygon(-9.5f, 61.2f, 9.5f, 61.2f, 6, 65.5f, -6, 65.5f), Fill(metal));
        canvas.Restore();
    }

    /// <summary>Ranks are sparks with four points.</summary>
    public static void Star(SKCanvas canvas, float x, float y, float r, bool on)
    {
        List<SKPoint> p = [];
        for (int i = 0; i < 8; i++)
        {
            float a = i * PI / 4 - PI / 2, q = i % 2 == 0 ? r : r * .40f;
            p.Add(new(x + Cos(a) * q * (i % 4 == 2 ? .8f : 1), y + Sin(a) * q));
        }
        using var path = Polygon([.. p]);
        canvas.Draw(path, Line(Colour("night"), 3));
        canvas.Draw(path, Fill(on ? Colour("lamp") : Colour("#3a3970")));
        if (on) canvas.Draw(Polygon(p[0].X, p[0].Y, p[1].X, p[1].Y, x, y, p[7].X, p[7].Y), Fill(Colour("flame")));
    }
}
