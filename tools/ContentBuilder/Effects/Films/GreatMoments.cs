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

/// <summary>Super moves, transformations, the last hit.</summary>
public static class GreatMoments
{
    private const float Chest = 1.15f;

    public static IEnumerable<Film> All() =>
    [
        SuperFlashLight(), SuperFlashHeavy(), Transformation(), GhostStep(), LastHit(), EnergyBurst(), Replacement(),
        RavenFeathers(),
    ];

    private static Film SuperFlashLight() => new("super-flash-light", 10, -2.4f, -2.4f, 2.4f, 2.4f, (frame, _, i) =>
    {
        // Light is drawn in, then breaks out as a long thin star.
        float t = (i + .5f) / 10, inn = Clamp(1 - t * 2.6f), eased = EaseOut(t * 1.5f - .35f);
        if (inn > 0) frame.Add(Tide, Rays(0, 0, 26, .25f + 1.2f * inn, .7f + 1.75f * inn, .04f, 5 + i));
        float z = 2.3f * Sin(PI * Clamp(t * 1.05f));
        frame.Add(Gold, (x, y) =>
        {
            float u = Abs(x) / z, v = Abs(y) / z * 1.25f;
            return u > 1 || v > 1 ? 0 : (1 - Pow(u, .36f) - Pow(v, .36f)) * 2.1f;
        });
        if (eased > 0)
        {
            frame.Add(Tide, Ring(0, 0, .3f + 1.75f * eased, .12f * Thin(t), 1, .15f));
            frame.Add(Gold, Chips(0, 0, 18, .3f, 2.1f, .09f, 6, eased));
        }
    }, Glow: 1.1f, PixelsPerUnit: 100, Place: "behind", Lift: Chest);

    private static Film SuperFlashHeavy() => new("super-flash-heavy", 14, -3.8f, -3.4f, 3.8f, 3.4f, (frame, _, i) =>
    {
        float t = (i + .5f) / 14, inn = Clamp(1 - t * 2.8f), eased = EaseOut(t * 1.5f - .42f);
        if (inn > 0)
        {
            frame.Add(Storm, Rays(0, 0, 40, .35f + 1.7f * inn, .9f + 2.5f * inn, .05f, 5 + i));
            frame.Add(Storm, Ring(0, 0, .35f + 2.2f * inn, .06f, 1, .3f, i));
        }
        if (eased > 0)
        {
            frame.Add(Ember, Rays(0, 0, 30, .8f + 2.0f * eased, 1.6f + 1.9f * eased, .055f * (1.15f - t), 15));
            frame.Add(Storm, Ring(0, 0, .5f + 2.5f * eased, .20f * Thin(t), 1, .2f, 1, t > .65f ? .4f : 0));
            frame.Add(Ember, Chips(0, 0, 26, .4f, 3.0f, .13f, 6, eased));
        }
        float z = 3.2f * Sin(PI * Clamp(t * 1.02f));
        frame.Add(Ember, Star(0, 0, 2.5f * Sin(PI * Clamp(t * 1.1f)) + .01f, 0, 7 + i / 3, 17, 1.0f, Max(0, t - .5f) * 1.7f, .30f));
        frame.Add(Gold, (x, y) =>
        {
            float u = Abs(x) / z, v = Abs(y) / z * 1.7f;
            return u > 1 || v > 1 ? 0 : (1 - Pow(u, .33f) - Pow(v, .33f)) * 2.1f;
        });
    }, Glow: 1.1f, PixelsPerUnit: 84, Place: "behind", Lift: Chest);

    private static Film Transformation() => new("transformation", 14, -2.4f, -.5f, 2.4f, 4.6f, (frame, _, i) =>
    {
        // A pillar of violet fire; feathers whirl up round it and fly off at the end.
        float t = (i + .5f) / 14, up = EaseOut(t * 1.9f, 2), gone = Max(0, t - .62f) * 2.4f;
        Vector4 Whirl(int j)
        {
            float a = j * .9f + t * 8, r = .85f + .35f * Pick(j, 3) + gone * 1.1f;
            return new(Cos(a) * r, .2f + ((j * .23f + t * 2.6f) % 1) * 3.3f * up, a + 1.9f + .6f * Sin(j),
                (.40f + .20f * Pick(j, 4)) * Clamp(1.3f - gone));
        }
        bool Behind(int j) => Sin(j * .9f + t * 8) > 0;
        frame.Add(Raven, Feathers([.. Enumerable.Range(0, 13).Where(Behind).Select(Whirl)]));
        frame.Add(Storm, (x, y) =>
        {
            float w = (.80f - .05f * y) * (1 - gone * .85f) * (.72f + .28f * Sin(y * 3 - t * 14));
            float h = y / (3.9f * up);
            if (h is > 1.1f or < 0 || w <= 0) return 0;
            float n = Noise.At(x * 3.4f + 7, y * 1.5f - t * 15) * .6f + Noise.At(x * 8, y * 3.2f - t * 26) * .4f;
            return (1 - Abs(x) / w) * 1.05f + (n - .56f) * 1.25f - Max(0, h - .55f) * 1.5f - gone * .35f;
        });
        frame.Add(Blood, Ring(0, .05f, .45f + 1.35f * EaseOut(t), .13f * Thin(t), .17f, .1f));
        frame.Add(Storm, Ring(0, .05f, .3f + 1.0f * EaseOut(t), .07f * Thin(t), .17f, .1f));
        frame.Add(Raven, Feathers([.. Enumerable.Range(0, 13).Where(j => !Behind(j)).Select(Whirl)]));
    }, Glow: .9f, PixelsPerUnit: 110);

    private static Film GhostStep() => new("ghost-step", 9, -2.2f, -.1f, .9f, 2.3f, (frame, _, i) =>
    {
        // The figure tears into strips of shade that slide back.
        float t = (i + .5f) / 9;
        for (int j = 0; j < 22; j++)
        {
            float y = .05f + j * .094f;
            float half = y < .95f ? .34f - .05f * Sin(y * 4) : y < 1.6f ? .44f - Abs(y - 1.35f) * .30f : .24f;
            float slide = EaseOut(t) * (.20f + .95f * Pick(j, 4));
            frame.Add(j % 5 == 1 ? Storm : Raven, Cut(-slide, y, .05f * (Pick(j, 5) - .5f), half * (1.35f + t * 1.1f),
                .088f * Clamp(1.15f - t * (.75f + .5f * Pick(j, 6))), .02f));
        }
        frame.Add(Raven, Feathers([.. Enumerable.Range(0, 7).Select(j =>
            new Vector4(-.25f - 1.0f * EaseOut(t) * (.4f + .7f * Pick(j, 31)), .35f + j * .25f + .12f * Sin(t * 6 + j),
            2.9f + .7f * (Pick(j, 32) - .5f) + t, .27f * Clamp(1.4f - t * 1.1f)))]));
        for (int j = 0; j < 6; j++)
            frame.Add(Storm, Cut(-.35f - .55f * t, .25f + j * .30f, PI, .50f * (1.1f - t), .018f * (1.1f - t)));
    }, Glow: .5f, Place: "behind");

    private static Film LastHit() => new("last-hit", 14, -2.4f, -2.0f, 2.4f, 2.0f, (frame, _, i) =>
    {
        // The air itself cracks, stands still for a moment and falls apart; both fighters stay to be seen.
        float t = (i + .5f) / 14, eased = EaseOut(t, 3), gone = Max(0, t - .55f) * 2.2f;
        for (int j = 0; j < 13; j++)
        {
            float a = j * .483f + .2f * Pick(j, 2);
            float r = (.75f + .4f * Pick(j, 3) + 1.0f * Pow(Abs(Cos(a + .4f)), 3)) * Min(1, eased * 1.3f);
            frame.Add(Blood, Bolt(.09f * Clamp(1.1f - gone), j * 5 + 3, .12f, Cos(a) * .2f, Sin(a) * .2f, Cos(a + .08f) * r * .5f,
                Sin(a + .08f) * r * .5f, Cos(a - .04f) * r, Sin(a - .04f) * r));
        }
        frame.Add(Blood, Chips(0, 0, 30, .3f, 1.9f, .11f, 6, t, .5f));
        if (t < .75f) frame.Add(Steel, Star(0, 0, 1.0f + .3f * eased, -.4f, 5 + i / 3, 19, .7f, Hollow(t, .25f), .30f));
        frame.Add(Steel, Cut(0, 0, -.4f, 2.2f * eased, .11f * Pow(1 - t, 1.4f), .05f));
    }, Glow: 1, PixelsPerUnit: 120, Lift: Chest);

    private static Film EnergyBurst() => new("energy-burst", 12, -2.6f, -1.6f, 2.6f, 3.4f, (frame, _, i) =>
    {
        float t = (i + .5f) / 12, eased = EaseOut(t);
        frame.Add(Tide, (x, y) =>
        {
            float dy = y - .9f;
            float r = Sqrt(x * x + dy * dy);
            float a = Atan2(dy, x);
            float R = .5f + 1.65f * eased;
            float n = Noise.At(a * 3.4f + 9, r * 1.6f - t * 9) * .6f + Noise.At(a * 9 + 3, r * 3 - t * 13) * .4f;
            return r > R ? 0 : Min((R - r) * 4, (r / R - .35f - t * .62f) * 2.3f + (n - .5f) * 1.2f);
        });
        frame.Add(Gold, Rays(0, .9f, 22, .6f + 1.2f * eased, 1.0f + 1.45f * eased, .035f * (1.1f - t), 3));
        if (t < .35f) frame.Add(Gold, Star(0, .9f, 1.2f, PI / 2, 4, 14, .5f, Hollow(t, .15f), .42f));
        frame.Add(Tide, Ring(0, 0, .6f + 1.7f * eased, .09f * Thin(t), .13f, .1f));
    }, Glow: 1, PixelsPerUnit: 100);

    private static Film Replacement() => new("replacement", 13, -1.3f, -.4f, 1.3f, 2.5f, (frame, _, i) =>
    {
        // Smoke takes the fighter's place; a wooden bell clapper drops out of it.
        float t = (i + .5f) / 13, eased = EaseOut(t * 1.3f);
        float by = Max(.16f, 1.25f + .5f * t - 2.6f * t * t), rot = t * 5;
        if (t > .15f)
            frame.Add(Stone, (x, y) =>
            {
                float dx = x - .1f;
                float dy = y - by;
                float u = dx * Cos(rot) + dy * Sin(rot);
                float v = -dx * Sin(rot) + dy * Cos(rot);
                float k = .10f + .06f * u;
                float m = Min(k - Abs(v), .36f - Abs(u));
                return m <= 0 ? 0 : m < .022f ? .05f : Abs(Abs(u) - .2f) < .03f ? .2f : v > .02f ? .8f : .5f;
            });
        frame.Add(Smoke, Puffs(Cloud(30, j =>
        {
            float a = j * 2.4f, r = Sqrt((j + .5f) / 30) * (.35f + .50f * eased);
            return new(Cos(a) * r * .95f, .95f + Sin(a) * r * 1.25f + .3f * t,
                (.13f + .20f * Pick(j, 43)) * (.5f + .7f * eased) * Clamp(1.55f - t * 1.2f));
        }), Clamp(t * 1.5f - .36f), 9));
        if (t < .25f) frame.Add(Bone, Star(0, .95f, 1.2f, PI / 2, 6, 12, .5f, 0, .5f));
    }, Glow: .15f);

    private static Film RavenFeathers() => new("raven-feathers", 14, -2.1f, -.8f, 2.1f, 2.6f, (frame, _, i) =>
    {
        float t = (i + .5f) / 14, eased = EaseOut(t);
        Vector4 One(int j, float scale)
        {
            float a = .15f + 2.85f * (j * .618f % 1), r = .25f + 1.5f * eased * (.45f + .6f * Pick(j, 52));
            return new(Cos(a) * r + .15f * Sin(t * 7 + j), .55f + Sin(a) * r - 1.1f * t * t,
                a + (1 - t) * .4f + 2.2f * t * (Pick(j, 53) - .5f) * 2, (.36f + .24f * Pick(j, 54)) * scale * Clamp(1.7f - t * 1.45f));
        }
        frame.Add(Raven, Feathers([.. Enumerable.Range(0, 17).Select(j => One(j, 1))]));
        frame.Add(Blood, Feathers([.. Enumerable.Range(20, 5).Select(j => One(j, .85f))]));
        if (t < .3f) frame.Add(Raven, Star(0, .6f, .85f, PI / 2, 5, 12, .6f, Hollow(t, .2f), .35f));
    }, Glow: .2f);
}
