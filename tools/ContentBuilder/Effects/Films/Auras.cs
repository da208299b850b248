using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Debris;
using static Yearlight.ContentBuilder.Effects.Films.Matter;
using static Yearlight.ContentBuilder.Effects.Films.Palette;
using static Yearlight.ContentBuilder.Effects.Flashes;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>Loops worn by a standing fighter. The last frame leads back into the first.</summary>
public static class Auras
{
    public static IEnumerable<Film> All() =>
    [
        Burning(), Frozen(), Shocked(), Poisoned(), Steel(),
        Power(up: true), Power(up: false), Defence(up: true), Defence(up: false), Speed(up: true), Speed(up: false),
    ];

    private static Film Loop(string name, int frames, Action<FilmFrame, float, int> paint, float glow = .7f) =>
        new(name, frames, -1.05f, -.15f, 1.05f, 2.75f, paint, Loops: true, glow, Place: "around");

    private static Film Burning() => Loop("aura-burning", 10, (frame, t, _) =>
    {
        frame.Add(Ember, (x, y) =>
        {
            if (y < -.04f) return 0;
            float d = Figure(x * .82f, y * .92f);
            float n = Noise.Looping(x * 3.4f + 9, y * 1.7f - t * 4, 4) * .62f + Noise.Looping(x * 8, y * 3.6f - t * 8, 8) * .38f;
            return Min((.12f + y * .05f - d) * 1.9f + (n - .5f) * (1.2f + y * .55f) - Max(0, y - 1.95f) * 1.0f, (y + .05f - x * x * .9f) * 9);      // round below, for who burns in the air
        });
        frame.Add(Ember, Balls(Cloud(9, j =>
        {
            float u = (t + Pick(j, 2)) % 1;
            return new((Pick(j, 3) - .5f) * 1.3f + .08f * Sin(u * 9 + j), .5f + u * 2.1f, .042f * (1 - u));
        })));
    }, .9f) with { Left = -1.4f, Right = 1.4f, Place = "behind" };

    /// <summary>Ice up to the knees: it slows, and whoever wears it can still walk and strike.</summary>
    private static Film Frozen() => Loop("aura-frozen", 12, (frame, t, i) =>
    {
        frame.Add(Frost, Crystals(-.16f, -.12f, 5, .85f, 34, 1.75f, 1.1f, .20f));
        frame.Add(Frost, Crystals(.16f, -.12f, 5, .80f, 44, .30f, 1.1f, .20f));
        frame.Add(Frost, Crystals(0, -.14f, 6, .48f, 24, .45f, 2.2f, .30f));
        for (int j = 0; j < 7; j++)
        {
            float u = (t + Pick(j, 4)) % 1;
            float z = .17f * Sin(PI * u);
            float px = (Pick(j, 5) - .5f) * 1.3f;
            float py = .5f + Pick(j, 6) * 1.8f;
            frame.Add(Snow, (x, y) =>
            {
                float a = Abs(x - px) / z, b = Abs(y - py) / z;
                return z < .01f || a > 1 || b > 1 ? 0 : (1 - Sqrt(a) - Sqrt(b)) * 2;
            });
        }
    }, .6f) with { Left = -1.6f, Right = 1.6f };

    private static Film Shocked() => Loop("aura-shocked", 8, (frame, t, i) =>
    {
        for (int j = 0; j < 5; j++)
        {
            int s = i * 7 + j * 3;
            float y = .25f + j * .40f + .15f * Pick(s, 3);
            float a = -.48f - .25f * Pick(s, 1);
            float b = .48f + .25f * Pick(s, 2);
            if (Pick(s, 6) < .28f) continue;
            frame.Add(Storm, Bolt(.085f, s, .55f, a, y, 0, y + .25f * (Pick(s, 4) - .5f), b, y + .35f * (Pick(s, 5) - .3f)));
        }
        for (int j = 0; j < 4; j++)
        {
            int s = i * 5 + j + 40;
            float a = Pick(s, 1) * 6.28f;
            frame.Add(Storm, Star(.52f * Cos(a), 1 + .9f * Sin(a), .20f, a, s, 7, .8f));
        }
    }, 1);

    private static Film Poisoned() => Loop("aura-poisoned", 12, (frame, t, _) =>
    {
        frame.Add(Bog, Puffs(Cloud(12, j =>
        {
            float u = (t + Pick(j, 4)) % 1;
            return new((Pick(j, 5) - .5f) * 1.35f, .1f + u * 1.3f, .17f * Sin(PI * u) * (.7f + .5f * Pick(j, 6)));
        })));
        frame.Add(Venom, Balls(Cloud(15, j =>
        {
            float u = (t * (1 + j % 2) + Pick(j, 7)) % 1;
            return new((Pick(j, 8) - .5f) * 1.25f + .05f * Sin(u * 12 + j), .15f + u * 2.2f,
                (.030f + .045f * Pick(j, 9)) * (u > .92f ? 1.25f : Min(1, u * 5)));
        }), false));
    }, .5f);

    /// <summary>A wheel of steel plates turns behind the body, and sparks run against it.</summary>
    private static Film Steel() => Loop("aura-steel", 12, (frame, t, _) =>
    {
        const int plates = 8, sparks = 4;
        const float middle = 1.12f, far = .84f, length = .19f, width = .28f, rim = .2f;

        // Where a point lies on the nearest plate, outwards and across; and how much light the plate gets on that side.
        float Inside(float x, float y, out float along, out float light)
        {
            float angle = Atan2(y - middle, x), r = Sqrt(x * x + (y - middle) * (y - middle));
            float off = IEEERemainder(angle - t * 2 * PI / plates, 2 * PI / plates), axis = angle - off, across = r * Sin(off);
            along = r * Cos(off) - far;
            light = (.5f * Sin(axis) + .86f * Cos(axis)) * Sign(across);
            float u = Abs(along) / length, v = Abs(across) / width;
            return 1 - Max(u, u * .5f + v * .866f);
        }
        frame.Add(Gold, (x, y) => Inside(x, y, out float _, out float light) is var m && m <= 0 ? 0 : m < .07f ? .05f : light > 0 ? .5f : .2f);
        frame.Add(Iron, (x, y) =>
        {
            float m = Inside(x, y, out float along, out float light) - rim;
            return m <= 0 ? 0 : m < .07f ? .05f : Abs(along - 1.2f * t + .6f) < .035f ? .8f : light > 0 ? .5f : .2f;
        });
        frame.Add(Gold, (x, y) =>
        {
            const float path = 1.1f, tail = 1.1f;
            float behind = Atan2(y - middle, x) + t * 2 * PI / sparks, r = Sqrt(x * x + (y - middle) * (y - middle));
            behind -= Floor(behind / (2 * PI / sparks)) * 2 * PI / sparks;
            float thick = .045f * Min(1 - behind / tail, behind * 12);
            return thick <= 0 ? 0 : (thick - Abs(r - path)) / .03f;
        });
    }, .7f) with { Left = -1.2f, Right = 1.2f, Bottom = -.1f, Top = 2.35f, Place = "behind" };

    /// <summary>A fire that licks up round the body, or a cold one that sinks.</summary>
    private static Film Power(bool up) => Strength("power", up, Ember, (frame, t, heat) =>
    {
        float way = up ? 1 : -1;
        frame.Add(heat, (x, y) =>
        {
            if (y < 0) return 0;
            float d = Figure(x * .9f, y);
            float n = Noise.Looping(x * 4.4f + 3, y * 1.5f - way * t * 3, 3) * .7f + Noise.Looping(x * 9 + 3, y * 3 - way * t * 6, 6) * .3f;
            return up ? (.10f - d) * 2.2f + (n - .5f) * 1.7f - Max(0, y - 1.9f) * 1.1f
                : (.02f - d) * 2.2f + (n - .55f) * 1.5f - Max(0, 1.2f - y) * .45f;
        });
        frame.Add(heat, Arrows([.. Enumerable.Range(0, 8).Select(j => Climbing(j, t, up))], way));
    }) with { Place = "behind" };

    /// <summary>Three shields circle the body; weakened ones are cracked.</summary>
    private static Film Defence(bool up) => Strength("defence", up, Guard, (frame, t, heat) =>
    {
        for (int i = 0; i < 3; i++)
        {
            float a = (t + i) * 2 * PI / 3, px = Cos(a) * .72f, turn = Abs(Sin(a)) * .75f + .25f;
            const float size = .27f;
            bool front = Sin(a) < 0;
            frame.Add(heat, (x, y) =>
            {
                float dx = Abs(x - px) / size / turn, dy = (y - 1.0f) / size;
                float crack = (x - px) / size / turn - .5f * Abs(IEEERemainder(dy * .9f + .2f, 1)) + .12f;
                if (!up && Abs(crack) < .085f) return 0;
                float inside = Min(Min(1 - dx, 1.15f - dy - .12f * dx), dy + 1.35f - dx * dx * 1.1f);
                return inside <= 0 ? 0 : inside < .14f ? .9f : inside < .24f ? .05f : front ? .5f : .2f;
            });
        }
        frame.Add(heat, Arrows([.. Enumerable.Range(0, 8).Select(j => Climbing(j, t, up))], up ? 1 : -1));
    });

    /// <summary>Lines and arrow heads run ahead, or are dragged back through a mire.</summary>
    private static Film Speed(bool up) => Strength("speed", up, Tide, (frame, t, heat) =>
    {
        float way = up ? 1 : -1;
        for (int i = 0; i < 9; i++)
        {
            float u = (t + Pick(i, 7)) % 1, length = (up ? .36f : .16f) * Sin(PI * u);
            frame.Add(heat, Cut(up ? .6f - u * 1.4f : -.3f + .3f * u, .2f + i * .22f, 0, length, .024f * Sin(PI * u)));
        }
        if (!up)
            frame.Add(Bog, Billow(Cloud(14, j =>
            {
                float u = (t + Pick(j, 21)) % 1, swell = Sin(PI * u);
                return new((j / 13f - .5f) * 1.5f, -.02f + .10f * swell, (.11f + .10f * Pick(j, 22)) * (.75f + .35f * swell));
            })));
        // Arrows that climb, laid on their side.
        var arrows = Arrows([.. Enumerable.Range(0, 8).Select(j =>
            new Vector3(1.05f + (j - 3.5f) * .27f, ((t + Pick(j, 3)) % 1 - .5f) * 1.7f * way, Climbing(j, t, up).Z * 1.1f))], way);
        frame.Add(heat, (x, y) => arrows(y, x));
    });

    /// <summary>A strength that rises or falls stands on a ring on the floor.</summary>
    private static Film Strength(string what, bool up, Heat heat, Action<FilmFrame, float, Heat> paint) =>
        Loop($"aura-{what}-{(up ? "up" : "down")}", 10, (frame, t, _) =>
        {
            var shown = up ? heat : Slow;
            frame.Add(shown, Ring(0, .03f, .62f + .05f * Sin(t * 6.28f), .055f, .17f, .12f));
            paint(frame, t, shown);
        }, up ? .7f : .3f);

    /// <summary>Place and size of an arrow head beside the body.</summary>
    private static Vector3 Climbing(int j, float t, bool up)
    {
        float u = (t + Pick(j, 3)) % 1;
        return new((j % 2 == 0 ? -1 : 1) * (.42f + .34f * Pick(j, 4)), up ? .15f + u * 2.2f : 2.3f - u * 2.1f,
            (.15f + .07f * Pick(j, 5)) * Sin(PI * u));
    }
}
