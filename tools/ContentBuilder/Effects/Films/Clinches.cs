using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>Grabs, guards and blades that meet.</summary>
public static class Clinches
{
    public static IEnumerable<Film> All() =>
    [
        GrabCatch(), GrabThrow(), PlainGuard(), GuardPerfect(), GuardBreak(), Clash(), HitArmour(),
    ];

    private static Film GrabCatch() => new("grab-catch", 8, -1.5f, -1.5f, 1.5f, 1.5f, (frame, _, i) =>
    {
        // Claws of light close on the held fighter.
        float t = (i + .5f) / 8, close = EaseOut(t * 1.8f, 2);
        for (int j = 0; j < 6; j++)
        {
            float a = j * PI / 3 + .3f + .7f * (1 - close), r = 1.15f - .62f * close;
            frame.Add(Blood, Cut(Cos(a) * r, Sin(a) * r, a + PI / 2 + .75f, .42f * (1.15f - t * .5f), .10f * Clamp(1.5f - t * 1.4f), .09f));
        }
        frame.Add(Bone, Ring(0, 0, .95f - .55f * close, .05f * Thin(t), 1, .2f));
        if (t > .4f)
        {
            frame.Add(Bone, Star(0, 0, .45f * (1.4f - t), .4f, 3 + i, 8, .6f, 0, .25f));
            frame.Add(Blood, Rays(0, 0, 10, .35f, .5f + t * .6f, .022f, 6));
        }
    });

    private static Film GrabThrow() => new("grab-throw", 10, -2.0f, -1.5f, 2.0f, 1.3f, (frame, _, i) =>
    {
        float t = (i + .5f) / 10, eased = EaseOut(t);
        frame.Add(Bone, Arc(-.35f, -.1f, 1.15f, 2.9f - 2.6f * Min(1, t * 2.2f) + 1.9f, 2.9f - 2.6f * Min(1, t * 2.2f), .42f, t * 1.2f, 5,
            .8f));
        frame.Add(Bone, Ring(.3f, 0, .35f + .85f * eased, .09f * Thin(t), 1, .4f, 1, t > .4f ? .4f : 0));
        frame.Add(Blood, Chips(.3f, 0, 14, .2f, 1.3f, .10f, 8, t, .3f, -.9f, 1.8f));
        if (t < .6f) frame.Add(Blood, Star(.3f, 0, .6f + .35f * eased, 0, 6, 11, 1.1f, Hollow(t, .25f), .34f));
    });

    private static Film PlainGuard() => new("guard", 7, -.9f, -1.2f, 1.2f, 1.2f, (frame, _, i) =>
    {
        // A curved pane that takes the blow.
        float t = (i + .5f) / 7, eased = EaseOut(t);
        frame.Add(Guard, (x, y) =>
        {
            float dx = x + .55f, r = Sqrt(dx * dx + y * y * .72f), k = .15f * (1 - t) * Clamp(1.1f - Abs(y));
            return dx < 0 || k < .004f ? 0 : (k - Abs(r - .72f - .12f * eased)) / k * 1.1f;
        });
        frame.Add(Guard, (x, y) =>
        {
            float dx = x + .55f, r = Sqrt(dx * dx + y * y * .72f), k = .035f * (1 - t) * Clamp(1.15f - Abs(y));
            return dx < 0 || k < .004f ? 0 : (k - Abs(r - .52f + .1f * eased)) / k * .8f;
        });
        frame.Add(Guard, Chips(.22f, 0, 10, .1f, .95f, .075f, 4, t, .1f, -1.3f, 2.6f));
        if (t < .6f) frame.Add(Guard, Star(.25f, 0, .42f, PI / 2, 5 + i, 8, 1.1f, Hollow(t, .3f), .22f));
    });

    private static Film GuardPerfect() => new("guard-perfect", 10, -1.7f, -1.7f, 1.7f, 1.7f, (frame, _, i) =>
    {
        float t = (i + .5f) / 10, eased = EaseOut(t);
        frame.Add(Gold, Ring(0, 0, .35f + 1.15f * eased, .10f * Thin(t), 1, .12f));
        frame.Add(Gold, Ring(0, 0, .2f + .85f * eased, .035f * Thin(t), 1, 0));
        frame.Add(Gold, Rays(0, 0, 16, .4f + .9f * eased, .75f + 1.1f * eased, .035f * (1.1f - t), 3));
        // A bell-clear cross of light.
        float z = 1.25f * Clamp(1.15f - t * 1.3f);
        if (z > .08f) frame.Add(Gold, (x, y) =>
        {
            float u = Abs(x) / z, v = Abs(y) / z;
            return (1 - Pow(u, .42f) - Pow(v, .42f)) * 1.9f;
        });
    }, Glow: 1);

    private static Film GuardBreak() => new("guard-break", 13, -1.6f, -2.2f, 1.9f, 1.6f, (frame, _, i) =>
    {
        // The pane bursts into large shards that turn and fall.
        float t = (i + .5f) / 13, eased = EaseOut(t, 2);
        for (int j = 0; j < 20; j++)
        {
            float a = -1.5f + 3.0f * Pick(j, 3);
            float r0 = .35f + .3f * Pick(j, 4);
            float px = -.25f + Cos(a) * (r0 + 1.15f * eased * (.4f + .7f * Pick(j, 5)));
            float py = Sin(a) * 1.15f * (.6f + .6f * eased) - 1.2f * t * t;
            float rot = t * 9 * (Pick(j, 6) - .5f) + j;
            float z = (.14f + .17f * Pick(j, 7)) * Clamp(1.5f - t * 1.35f);
            float c = Cos(rot);
            float s = Sin(rot);
            float flip = Abs(Cos(t * 8 + j)) * .75f + .25f;
            int q = j;
            frame.Add(Guard, (x, y) =>
            {
                float dx = x - px, dy = y - py;
                if (z <= 0 || dx * dx + dy * dy > z * z * 1.3f) return 0;
                float u = (dx * c + dy * s) / z;
                float v = (-dx * s + dy * c) / z / flip;
                float m = Min(Min(.55f - v - .35f * u, .6f + v - .5f * u), .7f + u);
                return m <= 0 ? 0 : m < .13f ? .9f : u + v > .05f ? .5f : .25f;
            });
        }
        if (t < .4f) frame.Add(Blood, Star(0, 0, .9f + .4f * eased, 0, 7, 13, .9f, Hollow(t, .12f), .34f));
        frame.Add(Blood, Ring(0, 0, .4f + 1.1f * eased, .07f * Thin(t), 1, .3f, 2, .35f));
    });

    private static Film Clash() => new("clash", 9, -2.0f, -1.8f, 2.0f, 1.7f, (frame, _, i) =>
    {
        float t = (i + .5f) / 9, eased = EaseOut(t), thin = Pow(1 - t, 1.2f);
        frame.Add(Gold, Rays(0, 0, 22, .35f + eased, .9f + 1.15f * eased, .03f * (1.1f - t), 4));
        frame.Add(Steel, Cut(0, 0, .75f, 1.75f * EaseOut(t + .3f), .10f * thin, .06f));
        frame.Add(Guard, Cut(0, 0, PI - .75f, 1.75f * EaseOut(t + .3f), .10f * thin, .06f));
        frame.Add(Gold, Chips(0, 0, 24, .2f, 1.7f, .075f, 5, t, .6f));
        if (t < .65f) frame.Add(Gold, Star(0, 0, .7f + .25f * eased, PI / 2, 4 + i / 2, 14, .9f, Hollow(t, .3f), .30f));
    }, Glow: 1);

    private static Film HitArmour() => new("hit-armour", 8, -1.4f, -1.5f, 1.4f, 1.4f, (frame, _, i) =>
    {
        // Struck iron: a hard hexagon flash and dull sparks.
        float t = (i + .5f) / 8, eased = EaseOut(t), r = .42f + .42f * eased, w = .13f * (1 - t);
        frame.Add(Iron, (x, y) =>
        {
            float ax = Abs(x), ay = Abs(y), h = Max(ay, ax * .866f + ay * .5f);
            return w < .006f ? 0 : (w - Abs(h - r)) / w * 1.1f;
        });
        frame.Add(Iron, (x, y) =>
        {
            float ax = Abs(x), ay = Abs(y), h = Max(ay, ax * .866f + ay * .5f), q = w * .35f;
            return q < .006f ? 0 : (q - Abs(h - r * .62f)) / q * .8f;
        });
        frame.Add(Brass, Chips(0, 0, 13, .2f, 1.1f, .07f, 5, t, .8f));
        if (t < .5f) frame.Add(Iron, Star(0, 0, .45f, .5f, 3 + i, 8, .5f, 0, .25f));
    });
}
