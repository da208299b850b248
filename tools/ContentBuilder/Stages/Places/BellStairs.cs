using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The bell stairs: festival night of the tide people at high water, all bells and lamps swinging.</summary>
public sealed class BellStairs
{
    private readonly Stage _stage = new("bells", "The Bell Stairs", "SELLUM", "festival night, high tide, lamps");

    /// <summary>The layer right behind the fighters.</summary>
    private const float NearDepth = .70f;
    private static readonly float NearFoot = FootOf(NearDepth);

    /// <summary>Where the lamp posts stand.</summary>
    private static readonly float[] Posts = [-16, -9.6f, -3.2f, 3.2f, 9.6f, 16];

    private UnitCanvas? _railing;

    public static Stage Paint()
    {
        var place = new BellStairs();
        place.Sky();
        place.Sea();
        place.Town();
        place.Boats();
        place.BellTowers();
        place.Ground();
        place.Railing();
        place.Lamps();
        Ledge.Paint(place._stage, ("#c07a36", "#7a4434", "#173f58", "#ffe7a8"), new(-6.6f, 2.2f, 4.5f), new(6.6f, 2.2f, 4.5f));
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var moon = new Vector2(2.3f, 5.15f);
        var sky = new Sky(moon, (0, "#0d1c44"), (.4f, "#144766"), (.75f, "#2a8286"), (1, "#8fd0b4"))
        {
            Disc = (.82f, "#ffe9bd"),
            Glow = new(.30f, .28f, .18f),
            Spread = 1.5f,
            Streaks = (.42f, "#4f9c9c"),
        }.PaintOn(_stage);
        for (int i = 0; i < 150; i++)
        {
            float y = 3.6f + 6 * Pick(i, 2);
            sky.Oval("#e8fff4", (Pick(i, 1) - .5f) * 21, y, .008f + .014f * Pick(i, 3), .008f + .014f * Pick(i, 3), .3f + .7f * Pick(i, 4));
        }
        foreach (var (cx, cy, r) in new[] { (1.98f, 5.35f, .15f), (2.56f, 4.93f, .21f), (2.32f, 5.58f, .09f) })
            sky.Oval("#f3cf98", cx, cy, r, r * .9f, .7f);
        var air = new CloudTones("#ffe0a8", "#4fa39c", "#175069");
        sky.Cloud(-6.4f, 4.6f, 2.9f, 1.3f, 5, moon, air, .9f);
        sky.Cloud(7.2f, 3.9f, 2.8f, 1.1f, 15, moon, air, .85f);
        sky.Cloud(-1.2f, 3.3f, 2.0f, .5f, 25, moon, air, .7f);
        sky.Cloud(.4f, 8.0f, 2.6f, .8f, 35, moon, air, .7f);
        sky.Relief(() => sky.Ridge("#2d7a82", 2, x => 2.2f + .7f * Layered(x * .5f + 4, 3) * Math.Clamp(Abs(x - 1.5f) * .3f, .1f, 1)),
            (.02f, .03f, Skia("#8fd0b4")));
    }

    private void Sea()
    {
        _stage.AddGround("sea", .03f, .67f, (x, z, s) => Water.At(x, z, s, "#0f3d5c", "#4fa89e", "#ffe2a2"), 64);
        Water.AddShine(_stage, .67f, "#ffe2a2", 2.3f, .8f);
        _stage.Parts.Add(new("shine", "glitter", Props.Glitter("#ffd88c", 5, 0, 1.25f, 90), 2.3f, .9f, 4, 6, Adds: true));
    }

    /// <summary>Houses on stilts along both shores.</summary>
    private void Town()
    {
        var far = _stage.AddLayer("town", .28f, FootOf(.28f) - .25f, 5.4f, 88);
        for (int side = -1; side <= 1; side += 2)
            for (int row = 0; row < 2; row++)
                for (int i = 0; i < 8; i++)
                {
                    float x = side * (3.5f + i * .95f + row * .4f + .2f * Pick(i, row));
                    float y = FootOf(.28f) - row * .12f;
                    float h = .35f + .16f * i + .5f * Pick(i, row + 4) - row * .25f;
                    for (int k = -1; k <= 1; k++) far.Line("#123f56", .05f, x + k * .3f, y - .2f, x + k * .3f, y + .3f);
                    Buildings.House(far, x, y + .25f, .82f, h, row == 0 ? "#26687a" : "#1a4f68", row == 0 ? "#174a62" : "#123c58",
                        "#8fd8c0", -side,
                        i + row * 9 + side);
                }
        far.Haze("#6fbfae", .5f, 1.5f, 2.9f);
    }

    /// <summary>The town has rowed out to see; its lamps shine on the water.</summary>
    private void Boats()
    {
        const float depth = .42f;
        float foot = FootOf(depth);
        (float X, float Y)[] places = [(-9.4f, foot), (-6.3f, foot + .1f), (-2.9f, foot), (-.3f, foot + .14f), (3.4f, foot + .02f), (6.5f, foot + .1f),
            (9.7f, foot)];
        var water = _stage.AddLayer("boats", depth, foot - .62f, foot + .1f, 64);
        foreach (var (x, y) in places)
            for (int i = 0; i < 9; i++)
                water.Line(Skia("#ffc574", .5f - .045f * i), .025f, x - .42f + .5f * Pick(i, (int)(x * 9)), y - .14f - .05f * i,
                    x + .1f + .5f * Pick(i, (int)(x * 7)), y - .14f - .05f * i);
        new Onlookers(("#1f5a70", "#194a64", "#7f8f80"), ("#a8e0c4", 1)) { Lamp = "#ffc468", Boat = "#235f74" }
            .Watch(_stage, "boats", depth, "boat", 5, places);
    }

    /// <summary>Slim pairs of posts under wave-crested roofs.</summary>
    private void BellTowers()
    {
        var gate = _stage.AddLayer("gate", .56f, FootOf(.56f) - .2f, 8.9f, 96);
        float g = FootOf(.56f);
        foreach (float x in new[] { -9.6f, -4.9f, 0f, 4.9f, 9.6f })
        {
            float h = x == 0 ? 3.72f : Abs(x) < 6 ? 3.35f : 3.0f, w = x == 0 ? 1.05f : .85f;
            gate.Relief(() =>
            {
                for (int side = -1; side <= 1; side += 2)
                {
                    gate.Polygon("#1b4a60", x + side * (w + .26f), g - .2f, x + side * (w + .10f), g + h, x + side * (w - .10f), g + h,
                        x + side * (w - .06f), g - .2f);
                    gate.Polygon("#123850", x + side * (w + .02f) - .05f, g - .2f, x + side * w - .05f, g + h, x + side * w + .05f, g + h,
                        x + side * (w + .02f) + .10f, g - .2f);
                    gate.Rectangle("#236274", x + side * (w + .1f) - .28f, g - .2f, .56f, .42f);
                }
                gate.Rectangle("#1b4a60", x - w - .4f, g + h - .55f, 2 * w + .8f, .18f);
                // The roof is a wave about to break; its boards follow the swell.
                float k = w + .72f, y = g + h, way = x is > 0 and < 5 ? -1 : 1;
                Buildings.Crest(gate, "#1d5a70", "#133f58", x, y, k, way);
                foreach (float u in new[] { 0f, .14f, .28f })
                    gate.Horn("#0f3148", .04f, .02f, 0, x + way * (-.78f + u * 1.3f) * k, y + .02f, x + way * (-.46f + u * 1.1f) * k,
                        y + (.36f - u * .2f) * k, x + way * (-.12f + u * .9f) * k, y + (.80f - u * .35f) * k);
                gate.Polygon("#c07a36", x - k * 1.02f, y - .12f, x + k * 1.02f, y - .12f, x + k * 1.08f, y, x - k * 1.08f, y);
            }, (.035f, .03f, Skia("#9fe0c6")), (-.02f, -.03f, Skia("#e89a4e", .8f)));
        }
        gate.Haze("#3f9a98", .35f, g - .2f, g + 1.8f);
        var bell = Props.Bell("#ffcf74", "#c07a36", "#7a4434", "#ffe7a8");
        _stage.Parts.Add(new("gate", "bell", bell, 0, g + 3.19f, Motion: Motion.Swing, Amount: 9, Period: 3.4f, Scale: 1.22f));
        foreach (float x in new[] { -4.9f, 4.9f })
            _stage.Parts.Add(new("gate", "bell", bell, x, g + 2.82f, Motion: Motion.Swing, Amount: 8, Period: 2.9f, Phase: x * .07f,
                Scale: .92f));
        foreach (float x in new[] { -9.6f, 9.6f })
            _stage.Parts.Add(new("gate", "bell", bell, x, g + 2.47f, Motion: Motion.Swing, Amount: 8, Period: 2.6f, Phase: x * .07f,
                Scale: .92f));
    }

    /// <summary>Slabs with bronze bands, warm pools of lamp light, wet streaks below the lamps.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .62f, 2, (x, z, s) =>
        {
            float row = Floor(z / 1.3f);
            float bx = x / 2.1f + (row % 2 == 0 ? .5f : 0);
            float fx = bx - Floor(bx);
            float fz = z / 1.3f - row;
            float id = Hash((int)Floor(bx) + 50, (int)row + 50);
            var c = Vector3.Lerp(Parse("#2b6a78"), Parse("#3c8488"), id * .8f) * (.80f + .30f * Math.Clamp(z / 5, -.3f, 1));
            if (fx < .012f || fz < .022f)
                c *= .55f;
            else if (fx < .03f || fz > .955f) c += new Vector3(.10f, .14f, .11f);
            if (Abs(z - 3.65f) < .14f) c = Abs(z - 3.65f) < .09f ? Parse("#a97238") : Parse("#4b3a3a");
            foreach (float px in Posts)
            {
                float d = new Vector2(x - px, (z - 3.4f) * .7f).Length();
                float warm = d < 1.25f ? .40f : d < 1.95f ? .18f : 0;
                c = Vector3.Lerp(c, Parse("#f2a457"), warm);
                float streak = Abs(x * s - px * s) / .34f + (Layered(x * 3, z * .7f, 2) - .5f) * 1.5f;
                if (z < 3.2f && streak < .55f) c = Vector3.Lerp(c, Parse("#ffd08a"), .42f * Math.Clamp(1 - (3.2f - z) / 5.5f, 0, 1));
            }
            return c;
        });
    }

    private void Railing()
    {
        var rail = _railing = _stage.AddLayer("rail", NearDepth, NearFoot - .1f, 6.0f, 96);
        rail.Relief(() =>
        {
            for (int i = -8; i <= 8; i++)
            {
                float x = i * 2.24f;
                rail.Svg("#1f5468", "M-.17 -.05 L-.13 .66 C-.24 .74 -.2 .96 0 1.0 C.2 .96 .24 .74 .13 .66 L.17 -.05Z", x, NearFoot);
                for (int k = 0; k < 2; k++)
                {
                    var q = new List<float>();
                    for (int j = 0; j <= 12; j++)
                    {
                        float u = j / 12f;
                        q.Add(x + u * 2.24f);
                        q.Add(NearFoot + .74f - k * .34f - .20f * 4 * u * (1 - u) * .8f);
                    }
                    rail.Line("#1f5468", .06f, [.. q]);
                }
            }
            foreach (float px in Posts)
            {
                float x = px * NearDepth;
                rail.Horn("#173f58", .20f, .08f, 0, x, NearFoot - .05f, x, NearFoot + 2, x + .02f, NearFoot + 3.6f);
                rail.Svg("#173f58", "M-.8 .25 C-.95 .5 -.6 .62 -.5 .42 C-.3 .1 .3 .1 .5 .42 C.6 .62 .95 .5 .8 .25 C.5 -.12 -.5 -.12 -.8 .25Z", x, NearFoot + 3.5f);
            }
        }, (.03f, .02f, Skia("#86d6bf")));
    }

    /// <summary>Lamps on every post, and strings of small ones between them.</summary>
    private void Lamps()
    {
        var lamp = Props.Lamp("#ff9f4a", "#ffd98c", "#12324a");
        int n = 0;
        for (int i = 0; i < 22; i++)
        {
            // Wishes: small lamps that swim out to sea, and some that have taken to the air.
            bool flies = i % 3 == 0;
            float y = flies ? 2.9f + 2.2f * Pick(i, 8) : 1.62f + .42f * Pick(i, 8);
            _stage.Parts.Add(new("town", "lamp", lamp, -10.5f + i + .7f * Pick(i, 9), y, Motion: Motion.Bob, Amount: flies ? .12f : .025f,
                Period: flies ? 9 : 2.6f, Phase: Pick(i, 10), Scale: flies ? .26f : .12f + .3f * (2.1f - y)));
        }
        foreach (float px in Posts)
        {
            float x = px * NearDepth;
            _stage.Parts.Add(new("rail", "lamp", lamp, x - .72f, NearFoot + 3.76f, Motion: Motion.Swing, Amount: 4, Period: 2.7f,
                Phase: n++ * .23f));
            _stage.Parts.Add(new("rail", "lamp", lamp, x + .72f, NearFoot + 3.76f, Motion: Motion.Swing, Amount: 4, Period: 2.5f,
                Phase: n++ * .23f));
        }
        for (int i = 0; i + 1 < Posts.Length; i++)
        {
            float a = Posts[i] * NearDepth, b = Posts[i + 1] * NearDepth, y = NearFoot + 3.6f;
            var q = new List<float>();
            for (int j = 0; j <= 20; j++)
            {
                float u = j / 20f;
                q.Add(a + (b - a) * u);
                q.Add(y - .62f * 4 * u * (1 - u));
            }
            _railing!.Line("#12324a", .022f, [.. q]);
            for (int j = 1; j < 5; j++)
            {
                float u = j / 5f;
                _stage.Parts.Add(new("rail", "lamp", lamp, a + (b - a) * u, y - .62f * 4 * u * (1 - u), Motion: Motion.Swing, Amount: 6,
                    Period: 2.2f, Phase: n++ * .31f, Scale: .62f));
            }
        }
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("ember", 24, "#ff9a3c") { Size = (.010f, .022f), Speed = new(.12f, .22f), Sway = .3f, Depth = .8f,
            Adds = true });
        _stage.Particles.Add(new("ember", 6, "#ff8f38") { Size = (.025f, .045f), Speed = new(.2f, .3f), Sway = .4f, Depth = 1.3f,
            Adds = true });
        _stage.Light = new() { Tint = "#f2f6ff", Rim = "#ffd08a", Shadow = "#06182e", Air = "#7fd8c6", RimFrom = new(.7f, .7f),
            FloorSun = new(.2f, .9f, -.5f), AirStrength = .42f, Dust = "#b4d0d2" };
    }
}
