using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>What weapons, fists and spells leave where they hit, in three weights.</summary>
public static class Strikes
{
    private static readonly string[] Weights = ["light", "mid", "heavy"];

    public static IEnumerable<Film> All() => Enumerable.Range(0, Weights.Length).SelectMany(weight =>
        new[] { Slash(weight), Punch(weight), Magic(weight) });

    private static float Size(int weight) => .62f + .30f * weight;

    private static int Seed(int weight) => 20 + weight * 7;

    private static Film Of(string kind, int weight, int frames, Action<FilmFrame, float, int> paint)
    {
        float reach = 1.35f + weight * .85f;
        return new($"{kind}-{Weights[weight]}", frames, -reach, -reach, reach, reach, (frame, _, i) =>
            paint(frame, (i + .45f) / frames, i));
    }

    /// <summary>A cut that hangs in the air, with sparks along it; heavy ones are crossed by a second.</summary>
    private static Film Slash(int weight) => Of("slash", weight, 6 + weight * 2, (frame, t, i) =>
    {
        const float aim = -.62f;
        float size = Size(weight), thin = Pow(1 - t, 1.25f);
        int seed = Seed(weight);
        if (weight == 2)
            frame.Add(Steel, Cut(.05f, 0, aim + 1.75f, size * 1.05f * EaseOut(t + .1f), .085f * thin, .05f, Clamp(t * 1.3f - .3f),
                seed + 3));
        frame.Add(Steel, Rays(0, 0, 7 + weight * 5, size * .25f * (1 + t * 3), size * (1 + t * .9f), .020f * (1.2f - t), seed, aim,
            1.5f + weight * .5f));
        frame.Add(Steel, Chips(0, 0, 8 + weight * 6, .15f, size * 1.45f, .085f + .02f * weight, seed + 5, t, .25f, aim - .9f, 1.8f));
        frame.Add(Steel, Chips(0, 0, 4 + weight * 3, .15f, size, .07f, seed + 9, t, .25f, aim + PI - .6f, 1.2f));
        if (t < .55f) frame.Add(Steel, Star(0, 0, size * (.62f + .3f * t), aim, seed + i / 2, 9, 1.1f, Hollow(t, .3f), .24f));
        frame.Add(Steel, Cut(0, 0, aim, size * 1.42f * EaseOut(t + .25f, 3), (.13f + .035f * weight) * thin, .07f * size,
            Clamp(t * 1.5f - .45f), seed));
    });

    /// <summary>A burst that opens from within, so that the struck is seen through it, and a ring with rays that run on outwards.</summary>
    private static Film Punch(int weight) => Of("punch", weight, 6 + weight * 2, (frame, t, i) =>
    {
        float size = Size(weight), spread = EaseOut(t);
        int seed = Seed(weight);
        frame.Add(Brass, Ring(0, 0, size * (.45f + .85f * spread), .085f * size * Thin(t), 1, .35f, weight, t > .4f ? .42f : 0));
        frame.Add(Brass, Rays(0, 0, 9 + weight * 4, size * (.30f + .75f * spread), size * (.85f + .75f * spread), .050f * size * (1 - t), seed));
        frame.Add(Brass, Chips(0, 0, 9 + weight * 5, .2f, size * 1.4f, .10f, seed + 4, t, .35f, 0, 2 * PI, .55f));
        if (t < .66f)
            frame.Add(Brass, Star(0, 0, size * (.92f + .30f * EaseOut(t + .18f, 2.2f)), .15f, seed + i / 2 * 3, 11 + weight * 2, .85f,
                Hollow(t, .16f), .30f));
    });

    /// <summary>Turning arcs of tide and storm with small lights between them.</summary>
    private static Film Magic(int weight) => Of("magic", weight, 7 + weight * 2, (frame, t, i) =>
    {
        float size = Size(weight), spread = EaseOut(t);
        int seed = Seed(weight), arcs = 2 + weight;
        for (int j = 0; j < arcs; j++)
        {
            float from = j * 2 * PI / arcs + spread * 2.2f;
            frame.Add(j % 2 == 0 ? Tide : Storm, Arc(0, 0, size * (.55f + .62f * spread), from, from + 1.9f - t,
                size * .42f * (1 - t * .5f),
                t * 1.9f, seed + j));
        }
        frame.Add(Storm, Ring(0, 0, size * (.30f + .95f * spread), .055f * Thin(t), 1, .2f, 0, t > .5f ? .4f : 0));
        for (int j = 0; j < 5 + weight * 2; j++)
        {
            float angle = Pick(j, seed) * 6.28f, far = size * (.35f + .95f * spread * (.6f + .5f * Pick(j, seed + 1)));
            float light = (.17f + .15f * Pick(j, seed + 2)) * Clamp(1.3f - t * 1.2f) * (.7f + .5f * Sin(i * 2.1f + j));
            frame.Add(j % 2 == 0 ? Tide : Storm, Spark(Cos(angle) * far, Sin(angle) * far + .2f * t, light));
        }
        if (t < .6f) frame.Add(Storm, Star(0, 0, size * (.95f + .25f * spread), PI / 4, seed, 8, 1, Hollow(t, .42f), .30f));
    });

    /// <summary>A small light with four points.</summary>
    private static Field Spark(float atX, float atY, float size) => (x, y) =>
    {
        float u = Abs(x - atX) / size, v = Abs(y - atY) / size;
        return u > 1.5f || v > 1.5f ? 0 : (1 - Sqrt(u) - Sqrt(v)) * 1.6f;
    };
}
