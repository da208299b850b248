using SkiaSharp;
using static System.MathF;
using static Yearlight.ContentBuilder.Screens.Lettering;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>The name of the game: two characters of blade strokes before the ring of the lamp.</summary>
public static class Logo
{
    // Each character is a few blade strokes in a box of 100; x, y, width at points along the stroke.
    private static readonly float[][] Sui =
    [
        [52, -3, 15, 51, 14, 14, 50, 32, 13], [19, 8, 13, 17, 20, 13, 15, 36, 13], [15, 34.5f, 12, 50, 33, 12, 90, 31, 13],
        [88, 5, 14, 86, 20, 13, 83, 35, 12], [45, 40, 14, 30, 57, 12, 6, 72, 0], [38, 51, 12, 60, 50, 12, 84, 48, 13],
        [82, 46, 16, 66, 76, 15, 40, 96, 11, -8, 110, 0], [38, 62, 4, 50, 71, 12, 58, 80, 0],
    ];
    private static readonly float[][] Deng =
    [
        [2, 32, 4, 8, 44, 13, 10, 58, 0], [47, 24, 14, 42, 40, 10, 34, 53, 0], [27, 0, 14, 26, 40, 14, 18, 74, 11, -8, 106, 0],
        [27, 60, 6, 40, 74, 13, 52, 94, 0], [50, 16, 12, 78, 14, 13, 116, 11, 14],
        [84, 16, 16, 83, 56, 16, 82, 88, 15, 74, 103, 12, 52, 100, 0],
    ];

    private static SKPath Join(float[][] strokes, float scale, float dx)
    {
        var all = new SKPath();
        foreach (var s in strokes)
        {
            var v = (float[])s.Clone();
            for (int i = 0; i < v.Length; i++) v[i] = v[i] * scale + (i % 3 == 0 ? dx : 0);
            using var path = Blade(v, .45f);
            var joined = all.Op(path, SKPathOp.Union);
            all.Dispose();
            all = joined;
        }
        return all;
    }

    /// <summary>
    /// The logo, 640 x 360: the two characters, the lamp's ring behind, wave and feather at its sides, the Latin name below.
    /// </summary>
    public static void Draw(SKCanvas canvas, float x, float y, float scale, bool ground = true)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.Translate(-320, -180);
        if (ground)
        {
            Glow(canvas, 320, 150, 196, Colour("ember/70"));
            using (var r = Line(Colour("bronze/90"), 5)) canvas.DrawCircle(320, 146, 142, r);
            using (var r = Line(Colour("lamp/60"), 1.6f))
            {
                canvas.DrawCircle(320, 146, 152, r);
                canvas.DrawCircle(320, 146, 132, r);
            }
            for (int i = 0; i < 24; i++)
            {
                float a = i * PI / 12;
                canvas.Draw(Polygon(320 + Cos(a) * 154, 146 + Sin(a) * 154, 320 + Cos(a + .02f) * 168, 146 + Sin(a + .02f) * 168,
                    320 + Cos(a + .04f) * 154, 146 + Sin(a + .04f) * 154), Fill(Colour("lamp/80")));
            }
            // Tide from the left, raven from the right.
            for (int i = 0; i < 4; i++)
            {
                float o = i * 15;
                using var w = Blade([20 - o * 1.2f, 262 - o * .9f, 3, 96, 226 - o, 13, 190, 250 - o * 1.1f, 15, 276, 218 - o * .9f, 0]);
                canvas.Draw(w, Line(Colour("night"), 4));
                canvas.Draw(w, Fill(i switch { 0 => Colour("deep"), 1 => Colour("tide"), 2 => Colour("foam"), _ => Colour("deep") }));
            }
            for (int i = 0; i < 5; i++)
                Feather(canvas, 470 + i * 8, 190 + i * 8, 190 - i * 13, -64 + i * 19, 24, i == 2 ? Colour("blood") : Colour("#2d2a60"),
                    i == 2
                    ? Colour("#e8566a") : Colour("#5a54a8"), i + 2);
        }
        using (var sui = Join(Sui, 2.05f, 0)) using (var deng = Join(Deng, 2.05f, 0))
        {
            var m = SKMatrix.CreateSkew(-.12f, 0);
            using var a = new SKPath();
            sui.Transform(m, a);
            using var b = new SKPath();
            deng.Transform(m, b);
            WordArt.Draw(canvas, a, 118, 36, Lamplight, 17, false, 200);
            WordArt.Draw(canvas, b, 344, 36, Lamplight, 17, false, 200);
            // The fire's own spark and the hook of the blade take the two peoples' colours.
        }
        Streak(canvas, 118, 284, 420, 46, 26, 110, [Colour("#343370"), Colour("#282758"), Colour("blood"), Colour("wine")], 6, .72f);
        Text(canvas, "YEARLIGHT", 300, 305, Display, 38, Colour("flame"), .5f, 12, Colour("night"), 5);
        canvas.Restore();
    }
}
