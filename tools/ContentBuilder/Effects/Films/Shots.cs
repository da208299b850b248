using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Matter;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>What is thrown, and how it ends.</summary>
public static class Shots
{
    public static IEnumerable<Film> All() =>
    [
        ShotCorvan(), ShotCorvanEnd(), ShotSellum(), ShotSellumEnd(),
    ];

    private static Film ShotCorvan() => new("shot-corvan", 8, -1.9f, -.9f, 1.0f, .9f, (frame, t, i) =>
    {
        // Three hooked blades of night wind, wheeling; violet lightning is dragged behind.
        for (int j = 0; j < 4; j++)
            frame.Add(Storm, Bolt(.085f, i * 5 + j, .45f, -.15f, (j - 1.5f) * .20f, -.75f, (j - 1.5f) * .30f,
                -1.25f - .45f * Pick(i + j, 3), (j - 1.5f) * .36f));
        frame.Add(Storm, Chips(-.5f, 0, 9, .2f, 1.0f, .075f, 3 + i, .4f, 0, PI - .6f, 1.2f));
        frame.Add(Storm, Ring(0, 0, .62f, .035f, 1, .5f, i));
        frame.Add(Raven, (x, y) =>
        {
            float r = Sqrt(x * x + y * y);
            if (r > .80f) return 0;
            float a = Atan2(y, x) + t * 2 * PI / 3 - r * 2.3f;
            float seg = 2 * PI / 3;
            float u = a - MathF.Floor(a / seg) * seg;
            float far = r / .80f;
            float wide = r * (u - .15f);
            float k = .34f * Pow(1 - far, .62f) + .03f * (1 - far);
            float m = Min(wide, k - wide);
            if (r < .15f) return r < .06f ? .9f : .5f;
            return m <= 0 ? 0 : wide < .035f ? .9f : m < .018f ? .05f : wide < .085f ? .5f : .2f;
        });
        frame.Add(Blood, Balls([new(0, 0, .075f)]));
    }, true, 1);

    private static Film ShotCorvanEnd() => new("shot-corvan-end", 10, -1.6f, -1.7f, 1.6f, 1.5f, (frame, _, i) =>
    {
        float t = (i + .5f) / 10, eased = EaseOut(t);
        int flick = i / 2 * 3;
        for (int j = 0; j < 8; j++)
        {
            float a = j * .785f + flick * .2f, r = .4f + .9f * eased;
            frame.Add(Storm, Bolt(.055f * (1.1f - t), flick + j, .5f, Cos(a) * .25f * r, Sin(a) * .25f * r, Cos(a) * r, Sin(a) * r));
        }
        frame.Add(Raven, Feathers([.. Enumerable.Range(0, 12).Select(j =>
        {
            float a = j * .52f, r = .3f + 1.0f * eased * (.6f + .5f * Pick(j, 5));
            return new Vector4(Cos(a) * r, Sin(a) * r - .5f * t * t, a + t * 2 * (Pick(j, 6) - .5f),
                (.20f + .1f * Pick(j, 7)) * Clamp(1.5f - t * 1.4f));
        })]));
        if (t < .6f) frame.Add(Storm, Star(0, 0, .75f + .3f * eased, 0, 5, 13, .8f, Hollow(t, .2f), .34f));
    }, Glow: 1);

    private static Film ShotSellum() => new("shot-sellum", 8, -1.9f, -.8f, .9f, .8f, (frame, t, i) =>
    {
        // A lamp flame carried by a curl of tide water; bell rings stand around it.
        frame.Add(Tide, (x, y) =>
        {
            float u = (-x + .35f) / 2.1f;
            if (u is < 0 or > 1) return 0;
            float sway = .17f * Sin(u * 7 - t * 2 * PI) * u;
            float w = .46f * Pow(1 - u, .85f) * (u < .12f ? Sqrt(u / .12f) : 1);
            float d = Abs(y - sway) / Max(.01f, w);
            float n = Noise.At(x * 1, 3);
            float s = Noise.Looping((y - sway) * 9 + 5, u * 5 - t * 3 + 20, 3);
            return (1 - d) * 1.1f + (s - .5f) * .85f - u * .25f;
        });
        frame.Add(Tide, Balls(Cloud(9, j =>
        {
            float u = (t + Pick(j, 3)) % 1;
            return new(-.2f - u * 1.5f, (Pick(j, 4) - .5f) * 1.0f * (.5f + .5f * u), .06f * Sin(PI * u) * (.6f + .7f * Pick(j, 5)));
        })));
        frame.Add(Ember, (x, y) =>
        {
            float dx = x - .18f;
            float r = Sqrt(dx * dx * (dx < 0 ? .42f : 1) + y * y);
            float n = Noise.Looping(y * 6 + 4, x * 3 + t * 3 + 9, 3);
            return (1 - r / .34f) * 1.45f + (n - .5f) * (dx < 0 ? .8f : .15f);
        });
        for (int q = 0; q < 2; q++)
        {
            float u = (t + q * .5f) % 1, k = .055f * Sin(PI * u);
            frame.Add(Gold, (x, y) =>
            {
                float dx = (x - .35f + u * .95f) / .34f, r = .40f + .26f * u, d = Sqrt(dx * dx + y * y);
                return k < .006f ? 0 : (k - Abs(d - r)) / k * 1.0f;
            });
        }
    }, true, 1);

    private static Film ShotSellumEnd() => new("shot-sellum-end", 11, -1.6f, -1.8f, 1.6f, 1.6f, (frame, _, i) =>
    {
        float t = (i + .5f) / 11, eased = EaseOut(t);
        frame.Add(Tide, Ring(0, 0, .4f + .95f * eased, .11f * Thin(t), 1, .3f, 1, t > .5f ? .4f : 0));
        frame.Add(Gold, Ring(0, 0, .25f + .7f * eased, .05f * Thin(t), 1, .1f));
        frame.Add(Tide, Star(0, 0, .75f + .45f * eased, .3f, 7, 12, .25f, Hollow(t, .12f), .46f));
        frame.Add(Tide, Balls(Cloud(20, j =>
        {
            float a = Pick(j, 13) * 6.28f, r = .3f + 1.05f * eased * (.5f + .5f * Pick(j, 14));
            return new(Cos(a) * r, Sin(a) * r + .25f * t - 1.1f * t * t, (.05f + .07f * Pick(j, 15)) * Clamp(1.4f - t * 1.2f));
        })));
        if (t < .6f) frame.Add(Ember, Blast(0, .1f * t, .6f, t, 4, Max(0, t - .15f) * 1.6f));
    }, Glow: 1);
}
