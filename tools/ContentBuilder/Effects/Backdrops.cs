using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Full-screen backgrounds for the great moments: short loops of flat colour.</summary>
public static class Backdrops
{
    public const int Frames = 6, FramesPerSecond = 15, Width = 1280, Height = 720;

    private const float UnitsAcross = 14, UnitsHigh = 7.875f;

    private static readonly Dictionary<string, Action<UnitCanvas, float, int>> Painters = new()
    {
        ["super-tide"] = TideSuper,
        ["super-raven"] = RavenSuper,
        ["transformation"] = Transformation,
        ["knock-out"] = KnockOut,
    };

    public static IReadOnlyCollection<string> Names => Painters.Keys;

    public static UnitCanvas Paint(string name, int frame)
    {
        var canvas = new UnitCanvas(0, 0, UnitsAcross, UnitsHigh, Width / UnitsAcross);
        Painters[name](canvas, frame / (float)Frames, frame);
        return canvas;
    }

    /// <summary>The super move of the tide people: a wall of water that rushes past.</summary>
    private static void TideSuper(UnitCanvas canvas, float t, int f)
    {
        string[] c = ["#072640", "#0b3f5c", "#0f6478", "#1b9a9c", "#6fe0c8", "#fff6d2"];
        canvas.Pixels((x, y) =>
        {
            float r = new Vector2((x - 4.6f) / 1.35f, y - 4.1f).Length(), n = Rush(x, y, 4.6f, 4.1f, t, 26, 4);
            var k = Step(Exp(-r / 2.6f) * .78f + (n - .5f) * .75f + .22f, c);
            return new(n > .80f && r > 1.2f ? Parse("#ffb347") : k, 1);
        }, 2);
        float b = .12f * Sin(t * 2 * PI);
        for (int row = 0; row < 3; row++)
        {
            string body = row == 0 ? "#14788a" : row == 1 ? "#0d5470" : "#083452";
            int q = row;
            canvas.Relief(() =>
            {
                for (int i = -1; i < 4; i++)
                    Curl(canvas, body, i * 6.3f + q * 2.3f - 1 + .3f * Sin(t * 2 * PI + q * 2),
                        1.35f - q * .85f + b * (q % 2 == 0 ? 1 : -1),
                        1.0f - q * .10f);
                canvas.Rectangle(body, -1, -2, UnitsAcross + 2, 1.4f - q * .5f);
            }, (-.05f, .09f, Skia(row == 0 ? "#fff3cc" : row == 1 ? "#8ff0d6" : "#35b3b0")));
        }
        for (int i = 0; i < 26; i++)
        {
            float u = (t + Pick(i, 2)) % 1, x = Pick(i, 3) * UnitsAcross, y = .6f + u * 3.2f * Pick(i, 4);
            canvas.Oval(i % 4 == 0 ? "#ffd27a" : "#eafff6", x + u, y, .07f * Sin(PI * u), .07f * Sin(PI * u));
        }
    }

    /// <summary>The super move of the raven people: two wings open from below; each quill moves a little late.</summary>
    private static void RavenSuper(UnitCanvas canvas, float t, int f)
    {
        string[] c = ["#0c0a26", "#1c1550", "#3c2492", "#7a42e0", "#cf96ff", "#fff4ff"];
        canvas.Pixels((x, y) =>
        {
            float r = new Vector2((x - 9.4f) / 1.35f, y - 4.1f).Length(), n = Rush(x, y, 9.4f, 4.1f, t, 22, 4);
            var k = Step(Exp(-r / 2.4f) * .80f + (n - .5f) * .85f + .20f, c);
            return new(n > .79f && r > 1.2f ? Parse("#e0304e") : k, 1);
        }, 2);
        // Two wings open from below: long quills along the arm, short ones over their roots. Each moves a little late.
        for (int side = -1; side <= 1; side += 2)
            for (int row = 0; row < 3; row++)
                for (int i = 12; i >= 0; i--)
                {
                    float u = i / 12f;
                    float beat = Sin(t * 2 * PI - u * 2.2f);
                    float px = 7 + side * (.9f + u * 5.4f);
                    float py = -1.0f + 2.3f * Sin(u * 2.4f) + .16f * beat;
                    float a = 4 + u * 62 + row * 3 + 3 * beat;
                    float length = (row == 0 ? 3.3f + 2.1f * Sin(u * 2.6f) : row == 1 ? 2.2f + 1.0f * u : 1.25f);
                    float w = row == 0 ? .36f : .34f;
                    int q = row;
                    canvas.Canvas.Save();
                    canvas.Canvas.Translate(px, py);
                    canvas.Canvas.Scale(-side, 1);
                    canvas.Canvas.RotateDegrees(a);
                    canvas.Relief(() =>
                    {
                        string d = FormattableString.Invariant(
                            $"M{-w * .4f} 0 C{-w * 1.1f} {length * .35f} {-w * 1.05f} {length * .75f} {-w * .1f} {length} C{w * .75f} {length * .86f} {w * .95f} {length * .5f} {w * .4f} 0Z");
                        canvas.Svg(q == 0 ? "#130e36" : q == 1 ? "#1e1654" : "#2c2076", d);
                        canvas.Line(q == 0 ? "#3b2c8c" : "#5a44c0", .028f, 0, .2f, -.02f, length * .92f);
                    }, (side > 0 ? .045f : -.045f, .05f, Skia(q == 0 && i % 4 == 1 ? "#f04460" : q == 0 ? "#9a6cff" : "#6b50d8")));
                    canvas.Canvas.Restore();
                }
    }

    /// <summary>A pillar of fire with feathers whirling round it.</summary>
    private static void Transformation(UnitCanvas canvas, float t, int f)
    {
        string[] c = ["#12082c", "#32115a", "#7a1c6c", "#d8324e", "#ff8a5a", "#fff2d0"];
        canvas.Pixels((x, y) =>
        {
            float dx = (x - 7) / (1 + .10f * y);
            float up = Tiled(dx * 1.3f + 40, y * .55f - t * 4 + 40, 64, 4) * .55f + Tiled(dx * 3.6f + 40, y * 1.0f - t * 8 + 40, 128,
                8) * .45f;
            return new(Step(Exp(-Abs(dx) / 1.9f) * .92f + (up - .5f) * .95f + .10f, c), 1);
        }, 2);
        for (int i = 0; i < 17; i++)
        {
            float u = (t / 2 + Pick(i, 3) + i * .37f) % 1;
            float a = i * 1.7f + t * 2 * PI / 1;
            float near = .6f + .4f * Sin(a);
            float x = 7 + Cos(a) * (2.2f + 3.6f * Pick(i, 4));
            float y = (Pick(i, 5) * 8 + t * 9.2f * (i % 2 + 1)) % 9.2f - .6f;
            canvas.Canvas.Save();
            canvas.Canvas.Translate(x, y);
            canvas.Canvas.RotateDegrees(a * 180 / PI + 40);
            float k = .62f + .55f * near;
            string body = i % 4 == 0 ? "#a31f42" : "#1a1040", quill = i % 4 == 0 ? "#ff9a8a" : "#6b50d8";
            canvas.Relief(() =>
            {
                canvas.Svg(body, "M-.95 -.02 C-.8 .2 -.5 .34 -.2 .37 L-.12 .2 L.02 .38 C.2 .39 .35 .37 .5 .33 L.52 .18 L.66 .28 C.9 .2 1.15 .1 1.3 -.04 C1.1 -.12 .95 -.15 .8 -.17 L.66 -.06 L.62 -.19 C.3 -.24 .1 -.25 -.1 -.25 L-.2 -.1 L-.3 -.25 C-.55 -.23 -.8 -.15 -.95 -.02Z", 0, 0, k);
                canvas.Line(quill, .035f * k, -1.5f * k, -.10f * k, -.9f * k, 0, .2f * k, .06f * k, 1.15f * k, -.02f * k);
            }, (0, .035f, Skia("#ffab7a")));
            canvas.Canvas.Restore();
        }
    }

    /// <summary>Straight splinters only: long ones of ink from the border, long ones of light from the middle.</summary>
    private static void KnockOut(UnitCanvas canvas, float t, int f)
    {
        string[] c = ["#8e0f2c", "#c91f3a", "#f0503f", "#ffae6a", "#ffe9bd", "#fffdf4"];
        // Straight splinters only: long ones of ink from the border, long ones of light from the middle.
        static (float At, float Width, float Length)[] Thorns(int n, int seed, float slim) => [.. Enumerable.Range(0, n).Select(i =>
            ((i + Pick(i, seed) * .9f) / n, slim * (.5f + Pick(i, seed + 1)), .35f + .65f * Pick(i, seed + 2)))];
        static float Thorn(float a, (float At, float Width, float Length)[] thorns)
        {
            float v = 0;
            foreach (var (at, width, length) in thorns)
            {
                float off = Abs(a - at);
                off = Min(off, 1 - off) * thorns.Length / width;
                if (off < 1) v = Max(v, (1 - off) * length);
            }
            return v;
        }
        int seed = f * 7 + 3;
        var (inks, lights, softs) = (Thorns(30, seed, .9f), Thorns(24, seed + 40, 1.1f), Thorns(17, seed + 80, 1.3f));
        canvas.Pixels((x, y) =>
        {
            float dx = x - 7;
            float dy = (y - 3.95f) * 1.2f;
            float r = Sqrt(dx * dx + dy * dy);
            float a = Atan2(dy, dx) / (2 * PI) + .5f;
            float ink = 8.3f - 5.4f * Thorn(a, inks);
            if (r > ink + .09f) return new(Parse("#14081e"), 1);
            if (r > ink) return new(Parse("#fffaf0"), 1);
            float light = 1.0f + 5.2f * Thorn(a, lights);
            float soft = 2.2f + 6 * Thorn(a, softs);
            return new(Parse(r < light * .62f ? c[5] : r < light * .82f ? c[4] : r < light ? c[3] : r < soft * .8f ? c[2] : r < soft ? c[1]
                : c[0]), 1);
        }, 3);
    }

    /// <summary>The flat colour at a value from 0 to 1.</summary>
    private static Vector3 Step(float v, string[] colours) => Parse(colours[Math.Clamp((int)(v * colours.Length), 0, colours.Length - 1)]);

    /// <summary>Streaks that fly out of one point.</summary>
    private static float Rush(float x, float y, float middleX, float middleY, float t, int rays, int speed)
    {
        float dx = x - middleX;
        float dy = y - middleY;
        float r = Sqrt(dx * dx + dy * dy) + .02f;
        float a = Atan2(dy, dx) / (2 * PI) + .5f;
        float l = Log(r) * 1.5f;
        return Tiled(l - t * speed + 90, a * rays, speed, rays) * .55f + Tiled(l * .7f - t * speed + 90, a * rays * 3, speed,
            rays * 3) * .45f;
    }

    private static void Curl(UnitCanvas canvas, string colour, float x, float y, float scale, float flip = 1) =>
        canvas.Svg(colour, "M-3.2 -2.6 C-2.0 -1.9 -1.7 .1 -.3 1.1 C.7 1.8 2.3 1.7 2.6 .5 C2.8 -.35 2.0 -.8 1.45 -.4 C2.0 -.35 2.0 .25 1.55 .42 C1.1 .55 .7 .15 .85 -.4 C1.05 -1.2 2.2 -2.2 3.4 -2.6Z", x, y, scale, flip);
}
