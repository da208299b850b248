using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The tide gardens: terraces of the tide people at dawn, with still water and falling petals.</summary>
public sealed class TideGardens
{
    private readonly Stage _stage = new("garden", "The Tide Gardens", "SELLUM", "dawn after rain, still water, petals");

    /// <summary>The layer right behind the fighters.</summary>
    private const float NearDepth = .74f;
    private static readonly float NearFoot = FootOf(NearDepth);

    private static readonly Vector2 Sun = new(.2f, 3.02f);

    /// <summary>Colours of a willow: trunk, then its leaves from back to front.</summary>
    private static readonly string[] PaleLeaves = ["#6d8c88", "#5f9f98", "#78b5a6", "#a3cfb2"],
        DeepLeaves = ["#3f5f63", "#2f7c7c", "#46978c", "#7dbd9b"];

    public static Stage Paint()
    {
        var place = new TideGardens();
        place.Sky();
        place.Sea();
        place.WaterBridge();
        place.Pavilions();
        place.Ground();
        place.Beams();
        place.Reeds();
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var sky = new Sky(Sun, (0, "#5aa3bd"), (.3f, "#9ccbcb"), (.55f, "#f0dfc6"), (.8f, "#ffc6a4"), (1, "#ffad92"))
        {
            Disc = (.72f, "#fffdf2"),
            Glow = new(.30f, .22f, .12f),
            Spread = 1.6f,
            Streaks = (.5f, "#fff1dc"),
        }.PaintOn(_stage);
        var air = new CloudTones("#fffaf0", "#ffdcc4", "#b9d3ce");
        sky.Cloud(-6, 3.4f, 3.2f, 1.6f, 5, Sun, air, .85f);
        sky.Cloud(7.4f, 3.6f, 2.9f, 1.4f, 13, Sun, air, .8f);
        sky.Cloud(-1.6f, 6.3f, 3.0f, .9f, 27, Sun, air, .65f);
        sky.Cloud(5.2f, 7.4f, 2.7f, .9f, 33, Sun, air, .65f);
        sky.Cloud(-8, 7.0f, 2.4f, 1.0f, 43, Sun, air, .7f);
        sky.Relief(() => sky.Ridge("#a9cfc6", 2, x => 2.2f + .9f * Layered(x * .4f + 2, 5, 3)), (.03f, .03f, Skia("#fff2da")));
        sky.Haze("#fff0da", .8f, 2.2f, 3.0f);
    }

    private void Sea()
    {
        _stage.AddGround("sea", .03f, .66f, (x, z, s) => Water.At(x, z, s, "#2f7f90", "#f0c4a4", "#fff6e0"), 64);
        Water.AddShine(_stage, .66f, "#fff6e0", Sun.X, .9f);
        _stage.Parts.Add(new("shine", "glitter", Props.Glitter("#fff2d0", 4.5f, 0, 1.2f, 70), Sun.X, .95f, 4, 5, Adds: true));
    }

    /// <summary>An aqueduct; some of its arches let the tide fall.</summary>
    private void WaterBridge()
    {
        float da = .24f, ga = FootOf(da);
        var bridge = _stage.AddLayer("bridge", da, ga - .3f, 6.2f, 88);
        bridge.Relief(() =>
        {
            for (int tier = 0; tier < 2; tier++)
                for (int i = -9; i <= 9; i++)
                {
                    if (Abs(i) < 2) continue;
                    float w = 1.18f, x = i * w, y = ga + tier * 1.35f, h = 1.35f;
                    using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
                    builder.AddRect(SKRect.Create(x - w / 2 - .01f, y - .2f, w + .02f, h + .2f));
                    builder.MoveTo(x - .40f, y - .25f);
                    builder.LineTo(x - .42f, y + .62f);
                    builder.CubicTo(x - .40f, y + 1.25f, x + .40f, y + 1.25f, x + .42f, y + .62f);
                    builder.LineTo(x + .40f, y - .25f);
                    builder.Close();
                    using var q = builder.Detach();
                    bridge.Path(Skia(tier == 0 ? "#8dbcb8" : "#9ac6bf"), q);
                }
            bridge.Rectangle("#84b4b2", -12, ga + 2.68f, 24, .22f);
            foreach (int side in new[] { -1, 1 }) bridge.Rectangle("#8dbcb8", side < 0 ? -12 : 1.77f, ga + 1.28f, 10.23f, .09f);
            SunGate(bridge, ga);
            foreach (float x in new[] { -7.08f, -3.54f, 3.54f, 7.08f })
            {
                bridge.Svg("#84b4b2", "M-.42 0 L-.34 .95 L-.5 1.08 L.5 1.08 L.34 .95 L.42 0Z", x, ga + 2.85f, .8f);
                Buildings.Crest(bridge, "#7aadae", "#6ea3a8", x, ga + 3.70f, .52f, x < 0 ? 1 : -1);
            }
        }, (.03f, .025f, Skia("#fff6e2")));
        bridge.Haze("#ffd9bd", .62f, ga - .2f, ga + 2.2f);
        var fall = Props.Strip(6, -.5f, -2.9f, .5f, .1f, 88, (canvas, f) =>
        {
            for (int i = 0; i < 13; i++)
            {
                float x = -.34f + i * .057f, off = (f / 6f + Pick(i, 3)) % 1;
                canvas.Line(Skia(i % 3 == 0 ? "#ffffff" : "#d3efe8", .9f), .062f, x * .8f, 0, x, -2.62f - .1f * Pick(i, 4));
                for (int j = -1; j < 4; j++)
                {
                    float y = -(j + off) * .72f;
                    canvas.Line(Skia("#8cc6c4", .7f), .018f, x * .9f, Min(0, y), x * .95f, Min(0, Max(-2.6f, y - .34f)));
                }
            }
            for (int i = 0; i < 9; i++)
                canvas.Oval("#ffffff", (Pick(i, f) - .5f) * .85f, -2.72f + .14f * Pick(i, f + 9), .10f, .07f, .8f);
        });
        foreach (float x in new[] { -5.9f, -2.36f, 4.72f })
            _stage.Parts.Add(new("bridge", "fall", fall, x, ga + 2.7f, 6, 12, Phase: x * .1f));
        Onlookers people = new(("#5f9499", "#4f838c", "#c9a592"), ("#fff6e2", 1)) { Lamp = "#fff3c4" };
        people.Watch(_stage, "bridge", .27f, "bridge-people", 4, [.. new[] { -8, -7, -6, -4, -3, 2, 3, 5, 6, 7, 8 }.Select(arch =>
            (arch * 1.18f, ga + 1.36f))]);
    }

    /// <summary>One round gate in the middle, as high as the bridge: on the day of the duel the sun rises in it.</summary>
    private static void SunGate(UnitCanvas bridge, float foot)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        builder.AddRect(SKRect.Create(-1.78f, foot - .2f, 3.56f, 2.95f));
        builder.AddCircle(0, foot + 1.16f, 1.36f);
        using var wall = builder.Detach();
        bridge.Path(Skia("#8fbfba"), wall);
        using var ring = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        ring.AddCircle(0, foot + 1.16f, 1.52f);
        ring.AddCircle(0, foot + 1.16f, 1.36f);
        using var stones = ring.Detach();
        bridge.Path(Skia("#c3d6c2"), stones);
    }

    /// <summary>Sunbeams fall through the gate onto the middle of the floor.</summary>
    private void Beams()
    {
        var beams = _stage.AddLayer("beams", 0, -.6f, 3.2f, 40);
        beams.Pixels((x, y) =>
        {
            float down = 3.3f - y, angle = (x - Sun.X) / Max(.2f, down), reach = Math.Clamp(down / 1.2f, 0, 1) * Math.Clamp((y + .6f) / 2.4f, 0, 1);
            float ray = Layered(angle * 5 + 7, 3, 2) > .5f ? 1 : .35f;
            return new(Parse("#fff3c8"), Abs(angle) > 1.15f ? 0 : .46f * ray * reach * (1 - angle * angle / 1.33f));
        });
    }

    /// <summary>Pavilions with roofs like shells, between willows.</summary>
    private void Pavilions()
    {
        float dt = .46f, gt = FootOf(dt);
        var trees = _stage.AddLayer("pavilions", dt, gt - .3f, 7.4f, 96);
        foreach (var (x, k) in new[] { (-9.3f, 1.1f), (-2.9f, .92f), (4.7f, 1.0f), (10.6f, 1.1f) })
            trees.Relief(() =>
            {
                for (int i = -2; i <= 2; i++)
                    trees.Svg(i % 2 == 0 ? "#f4e4c8" : "#93b3ae", "M-.07 0 L-.05 1.5 L.05 1.5 L.07 0Z", x + i * .48f * k, gt, k);
                trees.Svg("#cfd2b8", "M-1.25 1.5 L1.25 1.5 L1.3 1.66 L-1.3 1.66Z M-1.25 -.3 L1.25 -.3 L1.18 .08 L-1.18 .08Z", x, gt, k);
                float way = x < 0 ? 1 : -1;
                Buildings.Crest(trees, "#2f8088", "#1f6270", x, gt + 1.66f * k, 1.5f * k, way);
                foreach (float u in new[] { 0f, .14f, .28f })
                    trees.Horn("#1a5563", .045f * k, .02f * k, 0, x + way * (-.78f + u * 1.3f) * 1.5f * k, gt + 1.68f * k,
                        x + way * (-.46f + u * 1.1f) * 1.5f * k, gt + (1.66f + .54f - u * .3f) * k, x + way * (-.12f + u * .9f) * 1.5f * k,
                        gt + (1.66f + 1.2f - u * .5f) * k);
            }, (.035f, .03f, Skia("#fffaf0")));
        trees.Relief(() =>
        {
            Willow(trees, -7.0f, gt - .1f, 1.05f, PaleLeaves, 3, 1);
            Willow(trees, 8.0f, gt - .1f, 1.1f, PaleLeaves, 13, -1);
            Willow(trees, -12.4f, gt - .1f, 1.2f, PaleLeaves, 23, 1);
            Willow(trees, 13f, gt - .1f, 1.1f, PaleLeaves, 43, 1);
        }, (.02f, .02f, Skia("#eef3cf")));
        trees.Haze("#ffe0c4", .42f, gt - .2f, gt + 1.7f);
        new Onlookers(("#5c9a9c", "#8a8f96", "#d0a58c"), ("#fff6e2", 1)).Watch(_stage, "pavilions", .46f, "guests", 4, (-9.3f, gt + .09f),
            (-2.9f, gt + .07f), (4.7f, gt + .08f), (10.6f, gt + .09f));
    }

    /// <summary>Worn slabs with pools between them.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .60f, 2, (x, z, s) =>
        {
            float u = x / 2.6f, v = (z + 20) / 1.7f;
            int row = (int)Floor(v);
            u += row * .37f;
            float fx = u - Floor(u), fz = v - row, id = Hash((int)Floor(u) + 60, row);
            float round = Min(Min(fx, 1 - fx) * 2.6f, Min(fz, 1 - fz) * 1.7f);
            float n = Layered(x * 1.4f, z * 1.4f, 2) * .10f;
            bool pool = Hash((int)Floor(u) + 17, row + 5) < .20f;
            var water = Vector3.Lerp(Parse("#6db3b4"), Parse("#d9ead3"),
                Math.Clamp(.35f + z * .10f + (Layered(x * .6f, z * 2.2f, 2) - .5f) * .9f, 0, 1));
            if (round < .05f + n * .5f) return water * .86f;
            if (pool)
            {
                if (round < .17f + n) return Parse("#fff6e0");
                return Layered(x * .7f + 5, z * 3.2f, 2) > .66f ? Parse("#fff8e6") : water;
            }
            var c = Vector3.Lerp(Parse("#e6d9bd"), Parse("#f3e6cb"), id) * (.86f + .14f * Math.Clamp((z + 3) / 7, 0, 1));
            if (round < .09f + n * .5f)
                c = Parse("#fffaea");
            else if (Layered(x * .8f + 30, z * .9f, 3) > .60f)
                c = Vector3.Lerp(c, Parse("#bccdb2"), .6f);
            // The sunbeam lies on the middle; the slabs beside it are still in the blue of the morning.
            float lit = Exp(-x * x / 22) * Math.Clamp(.55f + z / 9, 0, 1);
            return c * Vector3.Lerp(new(.76f, .82f, .87f), new(.93f, .90f, .84f), lit);
        });
    }

    private void Reeds()
    {
        var near = _stage.AddLayer("reeds", NearDepth, NearFoot - .15f, 7.2f, 96);
        near.Relief(() =>
        {
            foreach (var (x, k, side) in new[] { (-6.6f, 1.3f, 1f), (7.3f, 1.36f, -1f), (-15.4f, 1.3f, 1f),
                (15.6f, 1.3f, -1f) })
                Willow(near, x, NearFoot, k, DeepLeaves, (int)(x * 3) + 50, side);
            for (int i = 0; i < 90; i++)
            {
                float c = (i % 9 - 4) * 4.3f + 2.1f;
                float x = c + (Pick(i, 3) - .5f) * 1.5f;
                float h = .35f + .55f * Pick(i, 4);
                near.Horn(i % 3 == 0 ? "#5fa690" : "#3d8a80", .06f, .01f, .2f, x, NearFoot - .1f, x + .05f, NearFoot + h * .6f,
                    x + (Pick(i, 5) - .4f) * .3f, NearFoot + h);
            }
        }, (.02f, .02f, Skia("#f3f5cf")));
        var lamp = Props.Lamp("#ffcf8a", "#ffeac0", "#5c7470");
        foreach (float x in new[] { -5.0f, 5.5f, -13.9f, 13.8f })
            _stage.Parts.Add(new("reeds", "lamp", lamp, x, NearFoot + 4.0f, Motion: Motion.Swing, Amount: 5, Period: 3.1f, Phase: x * .1f,
                Scale: .9f));
        _stage.Parts.Add(new("sky", "birds", Props.Birds("#7ba6a6", 6, 3, 14, .18f), -3.5f, 5.2f, 6, 8, Motion.Drift, 24, 50, .5f));
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("petal", 20, "#ff9f96") { Size = (.035f, .07f), Speed = new(.55f, -.40f), Sway = .5f, Depth = .8f });
        _stage.Particles.Add(new("petal", 7, "#ffd0c0") { Size = (.08f, .13f), Speed = new(.8f, -.6f), Sway = .6f, Depth = 1.3f });
        _stage.Particles.Add(new("ember", 12, "#fff6d8") { Size = (.01f, .022f), Speed = new(.1f, .08f), Sway = .2f, Depth = .8f,
            Adds = true });
        _stage.Light = new() { Rim = "#fff4d6", Shadow = "#2f5a6c", Air = "#1c5a66", RimFrom = new(.75f, .6f),
            FloorSun = new(.4f, .85f, -.6f), ShadowStrength = .5f, AirStrength = .5f, Dust = "#e2f0ec" };
    }

    private static void Willow(UnitCanvas canvas, float x, float y, float scale, string[] colours, int seed, float side)
    {
        canvas.Horn(colours[0], .42f * scale, .14f * scale, .1f, x, y - .1f, x + .12f * scale * side, y + 1.2f * scale,
            x - .15f * scale * side, y + 2.3f * scale,
            x + .25f * scale * side, y + 3.5f * scale);
        canvas.Horn(colours[0], .18f * scale, .06f * scale, .1f, x, y + 1.9f * scale, x + .7f * scale * side, y + 2.8f * scale,
            x + 1.4f * scale * side, y + 3.2f * scale);
        // Its roots lie under a cushion of moss.
        canvas.Oval(colours[1], x + .06f * scale, y + .02f, .62f * scale, .13f * scale);
        canvas.Oval(colours[2], x - .05f * scale, y + .05f, .46f * scale, .09f * scale);
        // Curtains of leaves: clumps from back to front, each with hanging strands.
        for (int layer = 0; layer < 3; layer++)
        {
            string c = colours[layer + 1];
            int n = layer == 2 ? 7 : 11;
            for (int i = 0; i < n; i++)
            {
                float u = (i + .5f) / n * 2 - 1;
                float cx = x + (u * 1.9f + .3f * (Pick(i, seed + layer) - .5f)) * scale;
                float cy = y + (3.9f - u * u * 1.1f - layer * .18f + .35f * Pick(i, seed + layer + 9)) * scale;
                float r = (.42f + .22f * Pick(i, seed + layer + 5)) * scale * (layer == 2 ? .62f : 1);
                if (layer == 2)
                {
                    cx -= .10f * scale;
                    cy += .16f * scale;
                }
                canvas.Oval(c, cx, cy, r * 1.15f, r * .8f);
                for (int j = 0; j < 6; j++)
                {
                    float sx = cx + (j / 5f * 2 - 1) * r * .95f;
                    float length = (layer == 2 ? .5f : 1.25f) * scale * (.4f + .9f * Pick(i * 6 + j, seed + 20 + layer));
                    canvas.Horn(c, .15f * scale, .015f * scale, .4f, sx, cy, sx + .05f * scale, cy - length * .6f,
                        sx + .10f * scale * (Pick(j, seed) - .3f),
                        cy - length - r * .3f);
                }
            }
        }
    }
}
