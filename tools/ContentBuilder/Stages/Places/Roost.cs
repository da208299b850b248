using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Colours;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Stages.Stage;

namespace Yearlight.ContentBuilder.Stages.Places;

/// <summary>The roost: a cliff of the raven people at nightfall, in a violet storm.</summary>
public sealed class Roost
{
    private readonly Stage _stage = new("roost", "The Roost", "CORVAN", "storm at nightfall, violet lightning, rain");

    /// <summary>The layer right behind the fighters.</summary>
    private const float NearDepth = .72f;
    private static readonly float NearFoot = FootOf(NearDepth);

    public static Stage Paint()
    {
        var place = new Roost();
        place.Sky();
        place.Lightning();
        place.Sea();
        place.Stacks();
        place.RavenHeads();
        place.Ground();
        place.Columns();
        place.Masts();
        Ledge.Paint(place._stage, ("#6a5c9c", "#4a4078", "#473d76", "#cbb2e0"), new Ledge(0, 2.3f, 5.3f));
        place.AirAndLight();
        return place._stage;
    }

    private void Sky()
    {
        var sun = new Vector2(-1.5f, 4.2f);
        var sky = new Sky(sun, (0, "#141433"), (.35f, "#2d2a5e"), (.65f, "#6a559a"), (.9f, "#c59ad0"), (1, "#efd0dc"))
        {
            Glow = new(.40f, .30f, .46f),
            Spread = 1.9f,
            Streaks = (.5f, "#cbb2e0"),
        }.PaintOn(_stage);
        var air = new CloudTones("#e9cdf4", "#7a62ac", "#262350");
        sky.Cloud(-5.4f, 4.0f, 3.4f, 1.9f, 5, sun, air);
        sky.Cloud(5.4f, 4.2f, 3.7f, 2.1f, 14, sun, air);
        sky.Cloud(-8.5f, 6.1f, 3.6f, 2.2f, 23, sun, air);
        sky.Cloud(1.2f, 7.2f, 4.6f, 1.9f, 32, sun, air);
        sky.Cloud(8.8f, 6.7f, 3.6f, 2.2f, 41, sun, air);
        sky.Cloud(-3, 8.2f, 4, 1.3f, 53, sun, air);
        sky.Relief(() => sky.Ridge("#7d62a0", 2, x => 2.2f + 1.5f * Spire(x * .7f, 3)), (.04f, .03f, Skia("#f1d6ec")));
        sky.Haze("#e6c6da", .6f, 2.2f, 3.3f);
    }

    private void Lightning()
    {
        var bolt = Props.Strip(6, -2.2f, -4.8f, 2.2f, .2f, 72, (canvas, f) =>
        {
            if (f > 2) return;
            void Fork(float x, float y, float width, int seed, float to)
            {
                var q = new List<float> { x, y };
                for (int i = 0; y > to; i++)
                {
                    x += (Pick(i, seed) - .5f) * .75f;
                    y -= .22f + .25f * Pick(i, seed + 1);
                    q.Add(x);
                    q.Add(y);
                    if (width > .04f && i % 4 == 2) Fork(x, y, width * .45f, seed + 7 + i, Max(to, y - 1.4f));
                }
                canvas.Canvas.SaveLayer(null);
                canvas.Line(Skia("#a070ff", .13f / (1 + f * .4f)), width * 6, [.. q]);
                canvas.Canvas.Restore();
                canvas.Line(Skia("#c79bff", f == 0 ? 1 : .75f), width * 2.2f, [.. q]);
                canvas.Line("#fffaff", width, [.. q]);
            }
            Fork(0, 0, f == 0 ? .075f : .05f, 60 + f / 2, -4.6f);
        });
        _stage.Parts.Add(new("sky", "bolt", bolt, -.7f, 6.9f, 6, 2.2f, Phase: .52f));
        _stage.Parts.Add(new("sky", "bolt", bolt, 7.4f, 7.0f, 6, 1.7f, Phase: .55f, Scale: .85f, Mirrored: true));
    }

    private void Sea()
    {
        _stage.AddGround("sea", .03f, .62f, (x, z, s) => Water.At(x, z, s, "#2b2a60", "#a583bd", "#f6dcf0"), 64);
        Water.AddShine(_stage, .62f, "#f6dcf0", -1.5f, 1.4f);
    }

    /// <summary>Rocks in the sea.</summary>
    private void Stacks()
    {
        var far = _stage.AddLayer("stacks", .26f, FootOf(.26f) - .2f, 6.8f, 88);
        foreach (var (x, w, h) in new[] { (-9f, 1.6f, 3.2f), (-6.3f, 1.1f, 2.3f), (-3.9f, .6f, 1.2f), (2.9f, .7f, 1.5f), (5.2f, 1.3f, 3.4f),
            (8.3f, 1.7f, 2.6f) })
        {
            far.Relief(() => Buildings.Crag(far, "#574887", x, FootOf(.26f) - .2f, w, h, (int)(x * 10)),
                (x < -1 ? .05f : -.05f, .03f, Skia("#e5c3e6")), (x < -1 ? -.16f : .16f, 0, Skia("#463a74")));
        }
        far.Haze("#c9a2cc", .6f, 1.5f, 3.0f);
        _stage.Parts.Add(new("stacks", "mist", Props.Veil("#e2c4e6", .4f, 7, .8f, 3), 0, 1.75f, Motion: Motion.Drift, Amount: 30, Period: 47));
        _stage.Parts.Add(new("stacks", "mist", Props.Veil("#e2c4e6", .4f, 7, .8f, 3), 0, 2.1f, Motion: Motion.Drift, Amount: 30, Period: 61, Phase: .5f,
            Mirrored: true));
    }

    /// <summary>Standing stones carved as crested ravens, beaks towards the middle.</summary>
    private void RavenHeads()
    {
        float d1 = .54f, g = FootOf(d1);
        var heads = _stage.AddLayer("heads", d1, g - .5f, 8.6f, 96);
        foreach (var (x, k, side) in new[] { (-9.6f, .92f, 1f), (-4.9f, .78f, 1f), (5.1f, .82f, -1f), (10.0f, .95f, -1f) })
        {
            heads.Relief(() =>
            {
                heads.Svg("#3d3568", "M-1.3 -.6 L-1.1 1.2 L-1.28 2.6 L-1.0 3.8 L-.72 4.45 L-1.35 4.72 L-.62 4.95 L-1.05 5.42 L-.25 5.38 L-.38 5.95 L.28 5.55 L.75 5.5 L1.15 5.2 L1.95 4.85 L2.6 4.25 L2.78 3.45 L2.35 3.86 L1.7 4.02 L1.18 3.95 L.88 3.4 L1.02 2.3 L1.15 1.2 L1.35 -.6Z", x, g, k, side);
                heads.Svg("#292450", "M.15 -.6 L.3 1.3 L.12 2.5 L.42 3.6 L1.18 3.95 L.88 3.4 L1.02 2.3 L1.15 1.2 L1.35 -.6Z M1.05 4.62 L1.95 4.42 L2.78 3.45 L2.35 3.86 L1.7 4.02 L1.18 3.95Z M.2 4.98 L1.12 4.98 L1.3 4.72 L.72 4.66Z", x, g, k, side);
                // Plumage in broad plates, upper ones over lower ones; a lit plane from crest to beak.
                for (int row = 4; row >= 0; row--)
                    for (int q = 0; q < 2; q++)
                    {
                        float fx = x + side * (-.93f + q * .56f + row % 2 * .10f) * k, fy = g + (3.35f - row * .60f) * k;
                        heads.Svg("#231e47", "M-.06 .1 L.60 .1 L.60 -.52 L.27 -.92 L-.06 -.52Z", fx, fy, k, side);
                        heads.Svg(q == 0 ? "#51478a" : "#453b78", "M-.04 .1 L.55 .1 L.55 -.48 L.25 -.82 L-.04 -.48Z", fx, fy, k, side);
                    }
                heads.Svg("#5f549c", "M-.38 5.95 L.28 5.55 L.75 5.5 L1.15 5.2 L1.95 4.85 L2.6 4.25 L2.0 4.50 L1.2 4.98 L.2 5.08 L-.25 5.38Z", x, g, k, side);
                heads.Svg("#51478a", "M-1.5 -.6 L-1.4 .12 L1.45 .12 L1.55 -.6Z", x, g, k, side);
            }, (side * .05f, .035f, Skia("#dcb8ee")));
            heads.Glow("#ff4468", .9f, x + side * .72f * k, g + 4.80f * k, .42f);
            heads.Oval("#ffd0d8", x + side * .72f * k, g + 4.80f * k, .10f * k, .045f * k);
        }
        heads.Haze("#8a6cae", .45f, g - .4f, g + 1.9f);
    }

    /// <summary>Basalt columns seen from above: a honeycomb, wet where the sky is caught.</summary>
    private void Ground()
    {
        _stage.AddGround("floor", .56f, 2, (x, z, s) =>
        {
            var (edge, id) = GroundPatterns.Honeycomb(x * .92f, z * .92f);
            var c = Vector3.Lerp(Parse("#4a4278"), Parse("#63589a"), id)
                * (.74f + .40f * Math.Clamp((z + 2) / 8, 0, 1) + .34f * Exp(-(z - .6f) * (z - .6f) / 3));
            float wet = Layered(x * .35f + 9, z * .5f, 3) + (id - .5f) * .25f;
            if (wet > .56f) c = Vector3.Lerp(c, Parse("#c3a4dc"), .55f * Math.Clamp(.4f + z / 7, .1f, 1));
            if (edge < .035f)
                c *= .52f;
            else if (edge < .085f) c += new Vector3(.12f, .09f, .14f);
            return c;
        });
    }

    /// <summary>Broken columns behind the floor. Hooded people stand on them and do not mind the rain.</summary>
    private void Columns()
    {
        const float depth = .62f, width = .46f;
        float foot = FootOf(depth);
        var rocks = _stage.AddLayer("columns", depth, foot - .2f, foot + 1.7f, 72);
        Onlookers people = new(("#4a3f78", "#3d3468", "#8d74a4"), ("#d9b6ea", -1)) { AreRavens = true, Lamp = "#ff8aa4" };
        var places = new List<(float X, float Y)>();
        foreach (int side in new[] { -1, 1 })
            for (int i = 11; i >= 0; i--)
            {
                // Three columns carry a group; each group stands higher than the one nearer to the middle.
                float x = side * (3.5f + i * width * 2.4f), top = foot + .35f + .11f * i + .35f * Pick(i, side + 4);
                rocks.Relief(() =>
                {
                    for (int k = -1; k <= 1; k++)
                    {
                        float at = x + k * width, high = top - .05f * Abs(k);
                        rocks.Polygon("#6a5d9e", at - width / 2, foot - .2f, at - width / 2, high - .04f, at - width / 4, high, at + width / 4, high,
                            at + width / 2, high - .04f, at + width / 2, foot - .2f);
                        rocks.Rectangle("#594d8c", at + width / 4, foot - .2f, width / 4, high + .16f - foot);
                    }
                }, (-.02f, .03f, Skia("#c7a6de")));
                places.Add((x, top - .03f));
            }
        people.Watch(_stage, "columns", .6f, "raven-people", 3, [.. places]);
        rocks.Haze("#8a6cae", .4f, foot - .2f, foot + 1.5f);
    }

    private void Masts()
    {
        var masts = _stage.AddLayer("masts", NearDepth, NearFoot - .1f, 7.2f, 96);
        var flag = new Banner("#c22f4a", "#7a1c40", "#f1e3d2", 1.0f, 2.5f).Paint("feather");
        int n = 0;
        foreach (float x in new[] { -16.4f, -11.6f, -6.5f, 6.7f, 11.4f, 16.2f })
        {
            float h = 4.3f + 1.1f * Pick(n, 4), lean = (Pick(n, 5) - .5f) * .5f;
            masts.Relief(() =>
            {
                masts.Horn("#282247", .24f, .09f, 0, x, NearFoot - .05f, x + lean * .3f, NearFoot + h * .5f, x + lean, NearFoot + h);
                masts.Horn("#282247", .13f, .03f, .2f, x + lean * .7f - .62f, NearFoot + h * .80f + .02f, x + lean * .7f + .4f,
                    NearFoot + h * .80f + .03f, x + lean * .7f + .95f, NearFoot + h * .80f + .30f, x + lean * .7f + .80f,
                        NearFoot + h * .80f + .62f);
                masts.Svg("#282247", "M-.5 .0 L-.35 -.25 L.35 -.25 L.5 .0 L.62 .12 L.3 .04 L.1 .14 L-.2 .04 L-.6 .15Z", x + lean,
                    NearFoot + h,
                    .8f);
                masts.Svg("#282247", "M-.5 0 L-.3 .4 L-.1 .2 L.1 .45 L.3 .2 L.5 .3 L.6 0Z", x, NearFoot - .05f, .9f);
            }, (.03f, .02f, Skia("#d9b6ea")));
            _stage.Parts.Add(new("masts", "banner", flag, x + lean * .7f, NearFoot + h * .80f + .02f, 8, 11, Phase: n * .17f, Scale: .78f));
            n++;
        }
        _stage.Parts.Add(new("sky", "birds", Props.Birds("#2a2552", 9, 3.4f, 7, .2f), 1.5f, 5.4f, 6, 11, Motion.Drift, 24, 34, .55f));
    }

    private void AirAndLight()
    {
        _stage.Particles.Add(new("rain", 110, "#e6d4ff") { Size = (.35f, .8f), Speed = new(-3.2f, -15), Depth = .8f });
        _stage.Particles.Add(new("rain", 34, "#f4eaff") { Size = (.8f, 1.5f), Speed = new(-4.2f, -20), Depth = 1.3f });
        _stage.Particles.Add(new("feather", 7, "#1d1a3c") { Size = (.08f, .15f), Speed = new(-1.4f, -.5f), Sway = .5f, Depth = 1.1f });
        _stage.Light = new() { Tint = "#f0ecff", Rim = "#ecd2ff", Shadow = "#100c2c", Air = "#d9b8f0", RimFrom = new(-.7f, .7f),
            Sun = new(.3f, .7f, .6f), FloorSun = new(-.2f, .9f, -.5f), AirStrength = .5f, Dust = "#c4b4ee" };
    }

    private static float Spire(float x, int seed)
    {
        float n = Layered(x, seed, 2), m = Abs(Layered(x * 2.1f, seed + 5, 2) - .5f);
        return Math.Clamp((n - .40f) * 2.2f, 0, 1) * (1.05f - m * 3.4f) + .04f;
    }
}
