using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Drawing.UnitCanvas;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The wind harps: a high pass of the raven people on a cold noon, in driving snow.</summary>
public sealed class WindHarps
{
    private readonly Stage _stage = new("harps", "The Wind Harps", "CORVAN", "cold noon in the high pass, driving snow");

    /// <summary>The layer right behind the fighters.</summary>
    private const float NearDepth = .72f;
    private static readonly float NearFoot = FootOf(NearDepth);

    public static Stage Paint()
    {
        var place = new WindHarps();
        place.Sky();
        place.Mountains();
        place.Harps();
        place.Ground();
        place.Flags();
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var sun = new Vector2(-4.4f, 7.6f);
        var sky = new Sky(sun, (0, "#3f6fb0"), (.4f, "#7fa9d4"), (.75f, "#bcd5e8"), (1, "#e8eff2"))
        {
            Disc = (.5f, "#ffffff"),
            Glow = new(.26f, .24f, .20f),
            Spread = 1.5f,
            Streaks = (.5f, "#e6f1f8"),
        }.PaintOn(_stage);
        var air = new CloudTones("#ffffff", "#dbe8f3", "#9dbbd9");
        sky.Cloud(5.4f, 5.5f, 3.6f, 1.5f, 5, sun, air, .8f);
        sky.Cloud(-8.2f, 4.9f, 2.8f, 1.2f, 15, sun, air, .8f);
        sky.Cloud(.4f, 7.7f, 2.5f, .7f, 25, sun, air, .6f);
        Peaks(sky, 8, 1.2f, 3.2f, 4, "#eaf1f6", "#a9c1dc", "#a4b6d0", "#8ba3c6", 2.2f, 1.15f);
        sky.Haze("#eaf1f5", .85f, 2.1f, 4.0f);
    }

    private void Mountains()
    {
        // It reaches below the ground's edge: that one sinks faster while the camera follows somebody up.
        var far = _stage.AddLayer("peaks", .2f, -.4f, 6.8f, 88);
        far.Ridge("#e6eef4", -.4f, _ => 1.3f);
        Peaks(far, 7, 1.2f, 3.6f, 11, "#f6f8fa", "#97b3d6", "#7f97bf", "#6581b0", 1.8f, 1.3f);
        far.Haze("#e6eef4", .9f, 1.7f, 3.7f);
    }

    /// <summary>Harps as high as houses, played by the wind.</summary>
    private void Harps()
    {
        float dh = .46f, g = FootOf(dh);
        var harps = _stage.AddLayer("harps", dh, g - .6f, 8.8f, 96);
        harps.Ridge("#cfdeec", g - .6f, x => g + .12f + .35f * Layered(x * .5f, 8, 3));
        foreach (var (x, k, side) in new[] { (-8.4f, .86f, 1f), (-1.95f, .47f, 1f), (2.0f, .47f, -1f), (8.6f, .88f, -1f) })
        {
            float[] bow = [x - side * 1.25f * k, g - .2f, x - side * 1.75f * k, g + 2.2f * k, x - side * 1.1f * k, g + 4.6f * k,
                x + side * .7f * k, g + 5.7f * k, x + side * 2.3f * k, g + 5.1f * k];
            var arc = Curve(bow, 30);
            for (int i = 0; i < 11; i++)
            {
                var a = arc[6 + i * 2];
                float fx = x + side * (-1.0f + i * .23f) * k;
                harps.Line("#6c86ae", .026f, fx, g + .45f * k, a.X, a.Y);
                harps.Line("#f8fbff", .009f, fx - .012f, g + .45f * k, a.X - .012f, a.Y);
            }
            harps.Relief(() =>
            {
                harps.Horn("#d9d2c4", .52f * k, .26f * k, .20f, bow);
                harps.Horn("#a39fb0", .20f * k, .05f * k, .2f, [.. bow.Select((v, i) => i % 2 == 0 ? v + side * .13f * k : v - .06f * k)]);
                harps.Svg("#b9b3b4", "M-1.6 -.5 L-1.45 .34 L-1.2 .5 L1.5 .5 L1.72 .28 L1.9 -.5Z", x, g, k, side);
                for (int i = 0; i < 5; i++)
                {
                    Vector2 a = arc[3 + i * 5], t = arc[4 + i * 5] - a;
                    float wide = (.60f - i * .045f) * k;
                    harps.Canvas.Save();
                    harps.Canvas.Translate(a.X, a.Y);
                    harps.Canvas.RotateDegrees(Atan2(t.Y, t.X) * 180 / PI);
                    harps.Rectangle("#b02f4a", -.10f * k, -wide / 2, .20f * k, wide);
                    harps.Rectangle("#e9c9a0", -.13f * k, -wide / 2, .035f * k, wide);
                    harps.Rectangle("#e9c9a0", .10f * k, -wide / 2, .035f * k, wide);
                    harps.Canvas.Restore();
                }
                harps.Svg("#e9e3d6", "M1.55 5.42 C2.1 5.72 2.75 5.50 3.15 4.45 C2.75 4.88 2.45 4.93 2.25 4.90 C2.0 4.95 1.75 5.08 1.5 5.20Z", x, g, k, side);
                harps.Oval("#a32a46", x + side * 2.22f * k, g + 5.28f * k, .07f * k, .05f * k);
            }, (-.045f, .04f, Skia("#ffffff")), (.03f, -.02f, Skia("#8492b4")));
            harps.Svg("#f7fafc", "M-2.2 -.5 C-1.6 .1 -1.0 .0 -.4 .12 C.4 .3 1.2 .0 2.4 -.5Z", x, g - .08f, k, side);
        }
        harps.Haze("#e9f0f5", .75f, g - .4f, g + 1.9f);
        Onlookers people = new(("#8a9cbd", "#7486ad", "#c9b3b4"), ("#ffffff", -1)) { AreRavens = true };
        people.Watch(_stage, "harps", .46f, "harp-people", 5, (-8.3f, g + .42f), (-1.95f, g + .22f), (1.97f, g + .22f), (8.5f, g + .43f));
        people.Watch(_stage, "harps", .44f, "pilgrims", 6, (-11.6f, g - .22f), (-5.1f, g - .2f), (5.2f, g - .2f), (11.8f, g - .22f));
        var gust = Props.Veil("#ffffff", .45f, 8, .9f, 5);
        _stage.Parts.Add(new("harps", "gust", gust, 0, g - .1f, Motion: Motion.Drift, Amount: 34, Period: 13));
        _stage.Parts.Add(new("harps", "gust", gust, 0, g + .5f, Motion: Motion.Drift, Amount: 34, Period: 17, Phase: .45f, Mirrored: true));
    }

    /// <summary>Snow drifts over a path of swept slabs.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .50f, 2, (x, z, s) =>
        {
            float drift = Layered(x * .30f, z * .55f + 7, 4), ripple = Layered(x * .8f + z * .3f, z * 2.4f, 3);
            var c = Vector3.Lerp(Parse("#dbe7f1"), Parse("#f4f8fa"), Math.Clamp((ripple - .42f) * 12, 0, 1));
            if (drift < .41f) c = Vector3.Lerp(c, Parse("#b3cae0"), .75f);
            float u = x / 1.9f, v = (z + 20) / 1.5f;
            int row = (int)Floor(v);
            u += row * .43f;
            float fx = u - Floor(u);
            float fz = v - row;
            float id = Hash((int)Floor(u) + 60, row);
            float round = Min(Min(fx, 1 - fx) * 1.9f, Min(fz, 1 - fz) * 1.5f);
            float path = 2.6f - Abs(z - .1f) + (Layered(x * .7f, z * .7f + 3, 3) - .5f) * 3.4f;
            if (path > 0 && round > .07f + (id < .3f ? .3f : 0))
            {
                var stone = Vector3.Lerp(Parse("#7488b0"), Parse("#92a6c6"), id);
                if (round < .12f) stone += new Vector3(.14f);
                if (ripple > .57f) stone = Parse("#e6eef5");
                c = stone;
            }
            else if (path > -.10f && path < .12f) c = Parse("#a9c1da");
            return Vector3.Lerp(c, Parse("#bdd1e6"), Math.Clamp(z / 7, 0, .78f));     // blue behind the legs: white clothes stay clear of the snow
        });
    }

    private void Flags()
    {
        var poles = _stage.AddLayer("poles", NearDepth, NearFoot - .25f, 7.0f, 96);
        var flag = new Flag("#c8354c", "#8b2145", "#f6ead8", 2.0f, .85f).Paint("feather");
        var blueFlag = new Flag("#33508c", "#22386c", "#f6ead8", 2.0f, .85f).Paint();
        int n = 0;
        foreach (float x in new[] { -15.2f, -10.4f, -5.3f, 4.1f, 9.3f, 14.4f })
        {
            float h = 2.9f + 1.3f * Pick(n, 6), lean = -.18f + .2f * Pick(n, 7);
            poles.Relief(() =>
            {
                poles.Horn("#5c5a78", .13f, .07f, 0, x, NearFoot - .1f, x + lean * .4f, NearFoot + h * .5f, x + lean, NearFoot + h);
                poles.Svg("#5c5a78", "M-.12 0 L0 .38 L.12 0Z", x + lean, NearFoot + h - .02f);
            }, (-.025f, .02f, Skia("#ffffff")));
            poles.Relief(() => poles.Svg("#dfe9f2", "M-.9 -.25 C-.6 .0 -.4 .22 0 .24 C.4 .2 .6 .0 1.0 -.25Z", x, NearFoot),
                (-.03f, .04f, Skia("#ffffff")));
            _stage.Parts.Add(new("poles", n % 2 == 0 ? "flag" : "flag-blue", n % 2 == 0 ? flag : blueFlag, x + lean, NearFoot + h - .1f, 8,
                14,
                Phase: n * .21f, Scale: .85f));
            n++;
        }
        _stage.Parts.Add(new("sky", "birds", Props.Birds("#4b6a9c", 6, 3, 24, .18f), 2.5f, 6.4f, 6, 8, Motion.Drift, 24, 44, .5f));
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("snow", 90, "#ffffff") { Size = (.012f, .035f), Speed = new(2.6f, -1.2f), Sway = .3f, Depth = .8f });
        _stage.Particles.Add(new("snow", 26, "#ffffff") { Size = (.04f, .085f), Speed = new(4.4f, -1.9f), Sway = .4f, Depth = 1.35f });
        _stage.Light = new() { Tint = "#f8fbff", Rim = "#ffffff", RimWidth = .022f, Shadow = "#33508a", Air = "#2a4a86", RimFrom = new(-.7f, .7f),
            Sun = new(-.4f, .78f, .48f), FloorSun = new(-.45f, .9f, -.5f), ShadowStrength = .5f, AirStrength = .5f, Dust = "#dfecff" };
    }

    private static void Peaks(UnitCanvas canvas, int n, float low, float high, int seed, string snow, string shade, string rock,
        string rockShade,
        float baseY, float spread)
    {
        var peak = new Vector3[n];
        for (int i = 0; i < n; i++)
            peak[i] = new(canvas.Left + (i + .2f + .6f * Pick(i, seed)) * (canvas.Right - canvas.Left) / n,
                baseY + low + (high - low) * Pick(i, seed + 1),
                .55f + .35f * Pick(i, seed + 2));
        canvas.Pixels(canvas.Left, baseY - .6f, canvas.Right, baseY + high + .2f, (x, y) =>
        {
            float best = 0;
            int at = -1;
            for (int i = 0; i < n; i++)
            {
                float d = Abs(x - peak[i].X);
                float jag = (Layered(x * 1.7f + i * 9, seed, 3) - .5f) * .55f * Min(1, d * 3);
                float top = peak[i].Y - d * peak[i].Z * spread + jag;
                if (top > y && (at < 0 || peak[i].Z > peak[at].Z))
                {
                    best = top - y;
                    at = i;
                }   // steeper peaks stand in front
            }
            if (at < 0) return default;
            float down = peak[at].Y - y;
            float edge = peak[at].X + (Layered(y * 1.6f + at * 5, seed + 3, 3) - .5f) * (.3f + down * 1.1f) + down * .10f;
            bool lit = x < edge;
            float ribs = Layered(x * 2.6f + y * (lit ? 1.5f : -1.5f) + at * 3, (x - y) * .35f, 3);
            bool bare = ribs > .60f - .035f * down && best > .10f;
            var c = bare ? lit ? Parse(rock) : Parse(rockShade) : lit ? Parse(snow) : Parse(shade);
            return new(c, 1);
        });
    }
}
