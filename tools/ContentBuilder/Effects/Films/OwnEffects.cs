using System.Numerics;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>What a fighter's clips set off, in the fighter's own colours and one unit in size; the clip tells place, size and angle.</summary>
public static class OwnEffects
{
    private const int Frames = 8, Seed = 5;

    /// <summary>Clips show lightning several times as large as it is.</summary>
    private const float FineLines = 300;

    public static readonly string[] Kinds = ["burst", "toll", "dust", "bolt", "shot"];

    /// <summary>Every kind that a clip may name, and the shot that a special throws.</summary>
    public static IEnumerable<Film> All(Heat heat) =>
    [
        Of("burst", new(-2, -1.6f, 2, 1.6f), heat, (t, _) => Burst(t)),
        Of("toll", new(-1.6f, -1.6f, 1.6f, 1.6f), heat, (t, _) => Toll(t)),
        Of("dust", new(-1.4f, -.05f, 1.4f, .9f), Heat.Dust, (t, _) => Dust(t)) with { Glow = 0 },
        Of("bolt", new(-.6f, -.2f, .6f, 1.1f), heat, (t, i) => Bolt(t, Seed * 7 + i)) with { PixelsPerUnit = FineLines },
        Of("shot", new(-1.3f, -.75f, .8f, .75f), heat, (t, _) => Shot(t)) with { Loops = true },
    ];

    private static Film Of(string name, Vector4 box, Heat heat, Func<float, int, Field> formula) =>
        new(name, Frames, box.X, box.Y, box.Z, box.W, (frame, _, i) => frame.Add(heat, formula((i + .4f) / Frames, i)));

    /// <summary>Star-shaped hit: a hot jagged star, long needles ahead and behind, flying shards.</summary>
    private static Field Burst(float t)
    {
        const int count = 15;
        float grow = .55f + .6f * Sqrt(t), hollow = Max(0, t - .25f) * 1.5f;
        var spikes = new (float Angle, float Length, float Width)[count];
        for (int i = 0; i < count; i++)
        {
            float angle = (i + Hash(i, Seed) * .8f) * 2 * PI / count, along = Pow(Abs(Cos(angle)), 3);
            spikes[i] = (angle, (.16f + .34f * Hash(i, Seed + 7)) * (.7f + 1.5f * along), .16f + .12f * Hash(i, Seed + 3));
        }
        var shards = Shards(t);
        return (x, y) =>
        {
            float r = Sqrt(x * x + y * y) / grow, a = Atan2(y, x), reach = .30f, needle = 0;
            if (r > 2.2f) return 0;
            foreach (var spike in spikes)
            {
                float off = Abs(IEEERemainder(a - spike.Angle, 2 * PI));
                if (off < spike.Width) reach = Max(reach, .30f + spike.Length * Pow(1 - off / spike.Width, 1.5f));
                if (off > 1) continue;
                float along = r * Cos(off) / (spike.Length * 3.2f + .3f);
                if (along is > .35f and < 1) needle = Max(needle, .014f * (1 - along) * (1 - t) - r * Sin(off));
            }
            float v = (reach - r) / reach * 1.25f;
            if (needle > 0) v = Max(v, .5f + needle * 60);
            if (r < hollow) v = Min(v, (r - hollow * .86f) * 3);
            return Max(v, shards(x / grow, y / grow));
        };
    }

    /// <summary>Splinters that fly off between the spikes.</summary>
    private static Field Shards(float t)
    {
        var shards = new (Vector2 Way, Vector2 Place, float Width)[12];
        for (int i = 0; i < shards.Length; i++)
        {
            float angle = Hash(i, Seed + 20) * 2 * PI, far = .55f + t * .9f + .45f * Hash(i, Seed + 21);
            Vector2 way = new(Cos(angle), Sin(angle));
            shards[i] = (way, way * far, .030f * (1.2f - t) * (.5f + Hash(i, Seed + 22)));
        }
        return (x, y) =>
        {
            float v = 0;
            foreach (var (way, place, width) in shards)
            {
                float px = x - place.X, py = y - place.Y, u = Abs(px * way.X + py * way.Y) * .38f + Abs(px * way.Y - py * way.X);
                if (u < width) v = Max(v, (width - u) / width);
            }
            return v;
        };
    }

    /// <summary>Sound made visible: rings that run outwards, thick and thin.</summary>
    private static Field Toll(float t) => (x, y) =>
    {
        float r = Sqrt(x * x + y * y), a = Atan2(y, x), v = 0;
        for (int i = 0; i < 3; i++)
        {
            float ring = .42f + t - i * .17f, swell = .5f + .5f * Cos(2 * a + i * 1.9f + Seed);
            float width = (.050f - i * .012f) * (1 - t * t) * (.12f + swell);
            if (ring > .22f && width > .006f) v = Max(v, (width - Abs(r - ring)) / .045f);
        }
        return v;
    };

    /// <summary>Rolling dust: balls of many sizes pushed to both sides.</summary>
    private static Field Dust(float t) => Matter.Billow(Matter.Cloud(18, i =>
    {
        float side = i % 2 == 0 ? 1 : -1, far = (i / 2 + Hash(i, Seed)) / 9f, h = Hash(i, Seed + 3);
        float radius = (.07f + .17f * h * h + .05f * far) * (.55f + 1.1f * t) * (1.15f - t);
        return new(side * (.10f + far * (.35f + t * .85f)), radius * .5f + h * .34f * t * (1 - far * .5f), radius);
    }));

    /// <summary>A crescent that flies to the right, with streaks torn off behind it.</summary>
    private static Field Shot(float t) => (x, y) =>
    {
        float front = .62f * (1 + .05f * Sin(t * 2 * PI)) - Sqrt(x * x + y * y), back = Sqrt((x + .34f) * (x + .34f) + y * y) - .58f;
        float v = Min(front * 3.2f, back * 3.4f);
        float streak = At(-y * 15 + Seed, x * 1.4f + t * 5) * .7f + At(-y * 34, x * 2 + t * 7 + Seed) * .3f;
        if (x >= .3f || Abs(y) >= .56f) return v;
        return Max(v, Min(front * 3 + 1.2f, (streak - .46f) * 2.4f + x * .55f - Abs(y) * .35f + .10f));
    };

    /// <summary>Lightning that strikes the anchor from above, forked anew in every frame.</summary>
    private static Field Bolt(float t, int seed)
    {
        var lines = new List<(Vector2 From, Vector2 Along, float Width)>();
        Fork(lines, Vector2.UnitY, default, .020f * (1.1f - t), 0, 1, seed);
        return (x, y) =>
        {
            float v = 0;
            foreach (var (from, along, width) in lines)
            {
                var point = new Vector2(x, y) - from;
                float u = Clamp(Vector2.Dot(point, along) / Max(1e-6f, along.LengthSquared())), off = Vector2.Distance(point, along * u);
                if (off < width * 1.9f) v = Max(v, 1 - off / (width * 1.9f));
            }
            return v * 1.15f;
        };
    }

    private static void Fork(List<(Vector2, Vector2, float)> lines, Vector2 from, Vector2 to, float width, int depth, int number, int seed)
    {
        var along = to - from;
        var side = new Vector2(along.Y, -along.X);
        int steps = depth == 0 ? 9 : 4;
        var last = from;
        for (int i = 1; i <= steps; i++)
        {
            float u = i / (float)steps, jag = i == steps ? 0 : (Hash(number * 31 + i, seed) - .5f) * .30f;
            var point = Vector2.Lerp(from, to, u) + side * jag;
            lines.Add((last, point - last, width * (1 - u * (depth == 0 ? .25f : .9f))));
            if (depth < 2 && Hash(number * 17 + i, seed + 5) > .50f)
            {
                var way = Vector2.Lerp(along, side * (Hash(i, seed + number) > .5f ? 1 : -1), .45f);
                Fork(lines, point, point + way * .28f, width * .55f, depth + 1, number * 7 + i, seed);
            }
            last = point;
        }
    }
}
