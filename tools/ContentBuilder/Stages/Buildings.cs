using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Houses, roofs and rocks that several stages are built of.</summary>
public static class Buildings
{
    /// <summary>A narrow house with a wave for a roof; some of its windows are lit.</summary>
    public static void House(UnitCanvas canvas, float x, float y, float width, float height, string wall, string roof, string rim,
        float litSide,
        int seed)
    {
        canvas.Relief(() =>
        {
            canvas.Rectangle(wall, x - width / 2, y, width, height);
            canvas.Svg(roof, FormattableString.Invariant(
                $"M{-width * .68f} {-.03f} C{-width * .34f} {.06f} {-width * .2f} {width * .34f} {-width * .06f} {width * .52f} C{width * .05f} {width * .62f} {width * .16f} {width * .56f} {width * .1f} {width * .46f} C{width * .24f} {width * .2f} {width * .4f} {.05f} {width * .68f} {-.03f}Z"), x, y + height);
        }, (litSide * .03f, .025f, Skia(rim)));
        for (float wy = y + .14f; wy < y + height - .2f; wy += .30f)
            for (float wx = x - width / 2 + .12f; wx < x + width / 2 - .14f; wx += .22f)
            {
                bool lit = Pick((int)(wx * 50) + seed, (int)(wy * 50)) < .5f;
                canvas.Rectangle(lit ? Pick((int)(wx * 91), seed) < .5f ? "#ffd98a" : "#ffb45e" : Mix(wall, "#000018", .25f), wx, wy, .09f,
                    .15f);
                if (lit) canvas.Glow("#ff9d50", .38f, wx + .045f, wy + .07f, .24f);
            }
    }

    /// <summary>The roof of the tide people: a wave about to break.</summary>
    public static void Crest(UnitCanvas canvas, string light, string dark, float x, float y, float scale, float way)
    {
        canvas.Svg(light, "M-1.06 -.03 C-.62 .06 -.50 .62 -.10 .92 C.22 1.14 .70 1.08 .80 .70 C.86 .44 .62 .30 .46 .42 C.62 .44 .62 .62 .48 .68 C.34 .72 .22 .60 .26 .44 C.32 .20 .70 .06 1.06 -.03Z", x, y, scale, way);
        canvas.Svg(dark, "M.26 .44 C.32 .20 .70 .06 1.06 -.03 L-.2 -.03 C-.1 .3 .0 .6 .2 .80 C.42 .92 .62 .84 .66 .62 C.62 .74 .50 .74 .42 .70 C.30 .68 .22 .58 .26 .44Z", x, y, scale, way);
    }

    /// <summary>A ragged rock.</summary>
    public static void Crag(UnitCanvas canvas, string colour, float x, float y, float width, float height, int seed)
    {
        var q = new List<float> { x - width * .62f, y };
        for (int i = 0; i <= 9; i++)
        {
            float u = i / 9f, up = Pow(Sin(PI * (.08f + .84f * u)), .55f) * (.72f + .34f * Pick(i, seed));
            q.Add(x + (u - .5f) * width);
            q.Add(y + height * up);
            q.Add(x + (u - .5f + .07f) * width);
            q.Add(y + height * up * (.97f - .1f * Pick(i, seed + 1)));
        }
        q.Add(x + width * .66f);
        q.Add(y);
        canvas.Polygon(colour, [.. q]);
    }
}
