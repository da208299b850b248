using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Drawing.UnitCanvas;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The salt flats: a blazing afternoon between the ribs of an old giant ship.</summary>
public sealed class SaltFlats
{
    /// <summary>Planks that once lay between two ribs.</summary>
    private const int Strakes = 7;

    private readonly Stage _stage = new("desert", "The Salt Flats", "none", "blazing afternoon, dry wind");

    /// <summary>Depths of the seven ribs, and where their feet stand on the ground: x and the way behind the fighters.</summary>
    private static readonly float[] Depths = [.64f, .50f, .40f, .32f, .26f, .21f, .175f];
    private static readonly (float X, float Z)[] Feet = [.. Depths.Select((depth, i) => (6.6f - .05f * i * i, BehindLine(depth)))];

    public static Stage Paint()
    {
        var place = new SaltFlats();
        place.Sky();
        place.Ground();
        place.Ribs();
        place.Travellers();
        place.Rigging();
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var sun = new Vector2(-3.4f, 5.9f);
        var sky = new Sky(sun, (0, "#1f7f9c"), (.35f, "#4fa9b4"), (.7f, "#a9d6c4"), (.92f, "#fbe6b8"), (1, "#ffeec8"))
        {
            Disc = (.62f, "#fffdf0"),
            Glow = new(.42f, .34f, .18f),
            Spread = 1.3f,
            Streaks = (.5f, "#fff3d6"),
        }.PaintOn(_stage);
        var air = new CloudTones("#fffdf2", "#ffe6bd", "#9cc9c6");
        sky.Cloud(5.6f, 3.0f, 3.4f, 2.6f, 5, sun, air, .95f);
        sky.Cloud(-7.6f, 2.9f, 3.0f, 2.1f, 9, sun, air, .9f);
        sky.Cloud(1.2f, 2.75f, 2.2f, .9f, 21, sun, air, .8f);
        sky.Cloud(8.6f, 6.4f, 2.4f, .9f, 31, sun, air, .7f);
        sky.Relief(() => sky.Ridge("#8fb6b8", 2.1f, x => 2.2f + .75f * Mesa(x * .42f + 3, 4), .02f),
            (-.05f, .03f, Skia("#ffe7bf")));
        sky.Relief(() => sky.Ridge("#7d9ea6", 2.1f, x => 2.2f + .5f * Mesa(x * .6f + 11, 8), .02f),
            (-.05f, .03f, Skia("#ffe2b4")));
        sky.Haze("#fff0cc", .75f, 2.2f, 2.85f);
    }

    /// <summary>Cracked salt, the half sunken keel, and the long shadows of the ribs.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .035f, 2, (x, z, s) =>
        {
            float far = Math.Clamp((1 - s) * 1.25f, 0, 1);
            var c = Vector3.Lerp(Parse("#f4e0bd"), Parse("#e8cba0"), far);     // deeper behind the legs, for those who wear white
            c = Vector3.Lerp(c, Parse("#e9cfae"), Math.Clamp(Layered(x * .22f, z * .22f) * 3 - 1.45f, 0, 1) * .8f);
            var (edge, id) = GroundPatterns.Cracks(x * .72f + 40, z * .72f + 40);
            float width = .016f + .016f * id;
            c *= .965f + .05f * id;
            if (s > .22f)
            {
                float k = Math.Clamp((s - .22f) * 3, 0, 1);
                if (edge < width) c = Vector3.Lerp(c, Parse("#bb9488"), .9f * k);
                else if (edge < width + .04f) c = Vector3.Lerp(c, Parse("#fffaf0"), .9f * k);     // salt crust along the cracks
            }
            var (fine, _) = GroundPatterns.Cracks(x * 2.3f + 80, z * 2.3f + 80);
            if (s > .5f && fine < .016f && id > .45f) c = Vector3.Lerp(c, Parse("#cda996"), .8f);
            // Long shadows of the ribs run towards us, away from the sun as those of the fighters do; their tips lean to the middle.
            float dark = 0;
            for (int i = 0; i < 7; i++)
                for (int side = -1; side <= 1; side += 2)
                {
                    float fx = Feet[i].X * side, fz = Feet[i].Z, middle = fx + 2.4f - .2f * side, tip = fx + 4.7f - 1.5f * side;
                    float d = GroundPatterns.ToLine(x, z, fx, fz, middle, fz - 3.3f);
                    float e = GroundPatterns.ToLine(x, z, middle, fz - 3.3f, tip, fz - 6.4f);
                    if (d < .30f || e < .22f) dark = 1;
                }
            // The keel, half sunk in salt; its near end dips under.
            float keel = Abs(x) + .12f * (Layered(x, z * .8f, 2) - .5f) + .09f * Max(0, 4.4f - z) * Max(0, 4.4f - z), joint = z / 2.3f - Floor(z / 2.3f);
            for (int i = 1; i < 7; i++)
                if (Abs(z - Feet[i].Z) < .34f && Abs(x) < Feet[i].X && Layered(x * .7f + i * 7, i, 2) > .52f)
                    c = Abs(z - Feet[i].Z) < .24f ? Vector3.Lerp(Parse("#7d5853"), Parse("#e9cda8"), far * .75f) : Parse("#fffaf0");
            if (z is > 1.6f and < 42 && Layered(3, z * .2f, 2) > .33f)
            {
                if (keel < .46f)
                    c = Vector3.Lerp(Parse(keel < .07f || joint < .05f ? "#5b3f46" : x < 0 ? "#8d645a" : "#6f4c4b"), Parse("#e9cda8"),
                        far * .7f);
                else if (keel < .62f)
                    c = Parse("#fffaf0");
            }
            if (dark > 0) c = Vector3.Lerp(c, c * new Vector3(.62f, .66f, .82f), .8f * (1 - far * .55f));
            return c;
        });
    }

    /// <summary>Three layers of ribs, the far ones first.</summary>
    private void Ribs()
    {
        string[] names = ["ribs-far", "ribs-mid", "ribs-near"];
        int[][] sets = [[6, 5, 4], [3, 2], [1, 0]];
        for (int n = 0; n < 3; n++)
        {
            float d = Depths[sets[n][^1]];
            var layer = _stage.AddLayer(names[n], d, FootOf(d) - .35f, FootOf(d) + 14.6f * d, n == 2 ? 88 : 96);
            int before = -1;
            foreach (int i in sets[n])
            {
                float k = Depths[i], far = Math.Clamp((.72f - k) * 1.45f, 0, .8f), y = FootOf(k);
                string wood = Mix("#744b49", "#cdb9a0", far);
                string shade = Mix("#472f40", "#a9a8a2", far);
                string rim = Mix("#fff0c4", "#fff4da", far);
                for (int side = -1; side <= 1; side += 2)
                {
                    var mid = Rib(i, side);
                    int end = mid.Length - 1 - (int)(Pick(i, side + 5) < .4f ? 15 + 9 * Pick(i, 8) : 0);
                    layer.Relief(() =>
                    {
                        // Strakes of the hull still join this rib to the one behind it.
                        for (int j = 0; before >= 0 && j < Strakes; j++)
                            if (Strake(i, before, side, j) is { } plank)
                                layer.Polygon(j % 2 == 0 ? shade : Mix(shade, wood, .45f),
                                    [.. plank.SelectMany(corner => new[] { corner.X, corner.Y })]);
                        float w1 = (1.25f + (.30f - 1.25f) * end / (mid.Length - 1)) * k;
                        float[] q = [.. Enumerable.Range(0, 9).SelectMany(j =>
                        {
                            var m = mid[end * j / 8];
                            return new[] { m.X, m.Y };
                        })];
                        layer.Horn(wood, 1.25f * k, w1, .08f, q);
                        layer.Horn(shade, .46f * k, w1 * .42f, .08f, [.. q.Select((v, j) => j % 2 == 0 ? v + (.28f - .016f * j / 2) * k
                            : v)]);
                        if (end < mid.Length - 1)
                        {
                            var m = mid[end];
                            layer.Polygon(wood, m.X - w1 * .5f, m.Y - .3f * k, m.X - w1 * .45f, m.Y + .55f * k, m.X - w1 * .1f,
                                m.Y + .1f * k,
                                m.X + w1 * .2f, m.Y + .36f * k, m.X + w1 * .5f, m.Y - .35f * k);
                        }
                        for (int j = 4; j < end; j += 5)
                            layer.Line(shade, .045f * k, mid[j].X - .5f * k, mid[j].Y + .05f * k, mid[j].X + .40f * k, mid[j].Y - .1f * k);
                    }, (-.10f * k, .03f * k, Skia(rim)));
                    layer.Oval(Mix("#f3dcb8", "#fff1d6", far), mid[0].X, y - .30f * k, 1.5f * k, .26f * k);
                }
                before = i;
            }
            // Salt pillars and a lost anchor on the way.
            if (n == 2)
            {
                foreach (float x in new[] { -12.6f, 12.9f }) layer.Relief(() =>
                {
                    float y = FootOf(d);
                    layer.Svg("#7c5450", "M-.16 -.3 L-.1 2.2 L.1 2.2 L.16 -.3Z M-1.0 .7 C-.9 -.1 -.4 -.3 0 -.3 C.4 -.3 .9 -.1 1.0 .7 L1.15 .5 L1.2 1.0 L.75 .8 L.86 .66 C.7 .2 .4 .05 0 .05 C-.4 .05 -.7 .2 -.86 .66 L-.75 .8 L-1.2 1.0 L-1.15 .5Z M-.6 1.75 L.6 1.75 L.6 1.9 L-.6 1.9Z M0 2.2 C-.3 2.2 -.3 2.7 0 2.7 C.3 2.7 .3 2.2 0 2.2 M0 2.32 C.14 2.32 .14 2.58 0 2.58 C-.14 2.58 -.14 2.32 0 2.32Z", x, y, 1.0f);
                }, (-.06f, .03f, Skia("#fff0c4")));
            }
        }
    }

    /// <summary>Travellers: some rest beside the ribs, others came no nearer than the shade of their cloth.</summary>
    private void Travellers()
    {
        Onlookers walkers = new(("#a8705c", "#8d5c58", "#d9a884"), ("#fff0c4", -1));
        walkers.Watch(_stage, "ribs-near", .5f, "resting", 4, (-6.5f, .90f), (6.7f, .86f));
        walkers.Watch(_stage, "ribs-mid", .38f, "walkers", 6, (-1.7f, 1.34f), (1.9f, 1.30f));
    }

    /// <summary>What still hangs on the ship and moves in the wind.</summary>
    private void Rigging()
    {
        var rope = new UnitCanvas(-.3f, -3.4f, .3f, .1f, 96);
        rope.Line("#5a3d42", .045f, 0, 0, .03f, -1, 0, -2.2f);
        rope.Line("#ffe6b8", .012f, -.02f, 0, .01f, -1, -.02f, -2.2f);
        rope.Svg("#7c5450", "M-.13 -2.2 L.13 -2.2 L.16 -2.62 L-.16 -2.62Z");
        rope.Svg("#ffe6b8", "M-.13 -2.2 L-.09 -2.2 L-.12 -2.62 L-.16 -2.62Z");
        foreach (var (side, at) in new[] { (-1, 14), (1, 23) })
        {
            var m = Rib(0, side)[at];
            _stage.Parts.Add(new("ribs-near", "rope", rope, m.X - side * .12f, m.Y - .1f, Motion: Motion.Swing, Amount: 5, Period: 4.2f,
                Phase: side * .2f, Scale: .55f));
        }
        var sail = new Flag("#e8c79c", "#b98f7a", "#c9605a", 1.5f, 1.9f).Paint();
        var hold = Rib(0, 1)[19];
        _stage.Parts.Add(new("ribs-near", "sail", sail, hold.X + .2f, hold.Y, 8, 12));
        _stage.Parts.Add(new("sky", "birds", Props.Birds("#5f7f88", 7, 3, 4), 2.5f, 5.2f, 6, 9, Motion.Drift, 24, 60, .5f));
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("dust", 26, "#fff6dc") { Size = (.008f, .026f), Speed = new(1.1f, .05f), Sway = .2f, Depth = .8f });
        _stage.Particles.Add(new("dust", 12, "#fffdf0") { Size = (.02f, .05f), Speed = new(1.9f, .04f), Sway = .3f, Depth = 1.3f,
            Heights = (-1, 2.4f) });
        _stage.Light = new() { Rim = "#fff0c8", Shadow = "#5a4a78", Air = "#5a3a58", Sun = new(-.42f, .76f, .5f), RimFrom = new(-.75f, .6f),
            FloorSun = new(-.55f, .85f, -.75f), ShadowStrength = .62f, AirStrength = .45f };
    }

    /// <summary>The middle line of a rib, from its foot to its broken top.</summary>
    private static Vector2[] Rib(int i, int side)
    {
        float k = Depths[i], x = Feet[i].X * k * side, y = FootOf(k);
        return Curve([x, y - .3f * k, x + side * 1.5f * k, y + 3.2f * k, x + side * 1.3f * k, y + 7.2f * k, x - side * .7f * k,
            y + 10.8f * k,
            x - side * 2.6f * k, y + 12.8f * k], 40);
    }

    /// <summary>
    /// What is left of a plank between a rib and the one behind it: two lower corners, then the upper ones, from this rib to that one.
    /// </summary>
    private static Vector2[]? Strake(int rib, int behind, int side, int number)
    {
        if (Pick(number + rib * 9, side + 3) < .36f) return null;
        Vector2[] near = Rib(rib, side), far = Rib(behind, side);
        int at = 5 + number * 3;
        float left = Pick(number, rib + side + 12) < .3f ? .55f : 1;
        return [Vector2.Lerp(near[at], far[at], left), near[at], near[at + 2], Vector2.Lerp(near[at + 2], far[at + 2], left * .92f)];
    }

    /// <summary>Steps like table mountains.</summary>
    private static float Mesa(float x, int seed)
    {
        float n = Layered(x, seed * 3.1f, 3);
        return Math.Clamp((n - .44f) * 9, 0, 1) * .7f + Math.Clamp((n - .58f) * 12, 0, 1) * .5f + n * .12f;
    }
}
