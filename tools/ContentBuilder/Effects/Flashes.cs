using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Formulas for light: stars, cuts, arcs, rings, rays, lightning. Places and sizes in game units, x ahead and y up.</summary>
public static class Flashes
{
    /// <summary>Jagged star with long spikes along `aim`; `hollow` eats it from within.</summary>
    public static Field Star(float middleX, float middleY, float size, float aim, int seed, int n = 13, float along = 1.4f,
        float hollow = 0,
        float core = .30f)
    {
        var k = new Vector3[n];
        for (int i = 0; i < n; i++)
        {
            float a = aim + (i + Pick(i, seed) * .7f) * 2 * PI / n, s = Pow(Abs(Cos(a - aim)), 4);
            k[i] = new(a, (.20f + .38f * Pick(i, seed + 7)) * (.75f + along * s), .15f + .12f * Pick(i, seed + 3));
        }
        float longest = Min(1.9f, core + k.Max(s => s.Y));
        return (x, y) =>
        {
            float dx = (x - middleX) / size, dy = (y - middleY) / size, r = Sqrt(dx * dx + dy * dy);
            if (r > longest) return 0;
            float a = Atan2(dy, dx), reach = core;
            foreach (var s in k)
            {
                float off = Abs(IEEERemainder(a - s.X, 2 * PI));
                if (off < s.Z) reach = Max(reach, core + s.Y * Pow(1 - off / s.Z, 1.5f));
            }
            float v = (reach - r) / reach * 1.3f;
            return r < hollow ? Min(v, (r - hollow * .84f) * 4) : v;
        };
    }

    /// <summary>A lens of light: the mark a blade leaves in the air.</summary>
    public static Field Cut(float middleX, float middleY, float aim, float length, float width, float bend = 0, float tail = 0,
        int seed = 1)
    {
        float ca = Cos(aim), sa = Sin(aim);
        return (x, y) =>
        {
            float dx = x - middleX;
            float dy = y - middleY;
            float u = (dx * ca + dy * sa) / length;
            float w = -dx * sa + dy * ca - bend * (1 - u * u);
            if (u is <= -1 or >= 1 || Abs(w) > width * 1.35f) return 0;
            float h = width * Pow(1 - u * u, 1.3f) * (1 + .35f * u);
            if (tail > 0) h *= Clamp((u + 1 - tail * 2) * 2.5f + (Noise.At(u * 5 + seed, w * 40) - .5f));
            return h < .002f ? 0 : (1 - Abs(w) / h) * 1.15f;
        };
    }

    /// <summary>Part of a circle swept by a blade, hot outside, torn inside and at its old end.</summary>
    public static Field Arc(float middleX, float middleY, float r, float from, float to, float width, float fade, int seed,
        float squash = 1)
    {
        return (x, y) =>
        {
            float dx = x - middleX, dy = (y - middleY) / squash, d = Sqrt(dx * dx + dy * dy);
            if (d > r || d < r - width) return 0;
            float a = Atan2(dy, dx), sweep = to - from, u = a - from;
            u -= Floor(u / (2 * PI)) * 2 * PI;
            if (sweep < 0) u = 2 * PI - u;
            u /= Abs(sweep);
            if (u > 1) return 0;
            float across = 1 - (r - d) / width, age = 1 - u;
            float streak = Noise.At(across * 8 + seed, age * 1.5f + seed) * .6f + Noise.At(across * 22 + seed * 3, age * 2.5f) * .4f;
            float v = Pow(across, .8f) * 1.3f - age * (1.0f + fade * .7f) - fade * .6f + (streak - .5f) * .75f;
            return Min(v, (1 - across) * 9 + .12f);
        };
    }

    /// <summary>A ring whose width swells along its round; `broken` leaves gaps.</summary>
    public static Field Ring(float middleX, float middleY, float r, float width, float squash = 1, float swell = .5f, int seed = 0,
        float broken = 0) =>
        (x, y) =>
    {
        float dx = x - middleX, dy = (y - middleY) / squash, d = Sqrt(dx * dx + dy * dy);
        if (Abs(d - r) > width) return 0;
        float a = Atan2(dy, dx);
        float k = width * (1 - swell + swell * Cos(2 * a + seed));
        if (broken > 0) k *= Clamp((Noise.At(a * 3.2f + 20 + seed, seed) - broken) * 5);
        return k < .003f ? 0 : (k - Abs(d - r)) / k * 1.1f;
    };

    /// <summary>Long thin rays from `near` to `far`.</summary>
    public static Field Rays(float middleX, float middleY, int n, float near, float far, float width, int seed, float aim = 0,
        float span = 2 * PI)
    {
        var k = new Vector4[n];
        for (int i = 0; i < n; i++)
        {
            float a = aim - span / 2 + span * (i + Pick(i, seed)) / n;
            k[i] = new(Cos(a), Sin(a), near * (.8f + .5f * Pick(i, seed + 1)), far * (.5f + .6f * Pick(i, seed + 2)));
        }
        return (x, y) =>
        {
            float dx = x - middleX, dy = y - middleY, v = 0;
            foreach (var s in k)
            {
                float q = Abs(-dx * s.Y + dy * s.X);
                if (q >= width) continue;
                float u = (dx * s.X + dy * s.Y - s.Z) / (s.W - s.Z);
                if (u is <= 0 or >= 1) continue;
                float w = width * Sin(PI * Pow(u, .6f));
                if (q < w) v = Max(v, (1 - q / w) * 1.1f);
            }
            return v;
        };
    }

    /// <summary>Jagged lightning between points, pointed at both ends.</summary>
    public static Field Bolt(float width, int seed, float wild, params float[] p)
    {
        var q = new List<Vector2>();
        for (int i = 0; i + 3 < p.Length; i += 2)
        {
            Vector2 a = new(p[i], p[i + 1]), b = new(p[i + 2], p[i + 3]), n = new(-(b - a).Y, (b - a).X);
            int k = Math.Max(3, (int)(Vector2.Distance(a, b) / .16f));
            for (int j = 0; j < k; j++)
                q.Add(Vector2.Lerp(a, b, (j + (j > 0 ? (Pick(j, seed + i + 1) - .5f) * .7f : 0)) / k) + (j == 0 ? default
                    : n * (Pick(j, seed + i) - .5f) * wild));
        }
        q.Add(new(p[^2], p[^1]));
        var v = q.ToArray();
        Vector2 low = v.Aggregate(Vector2.Min) - new Vector2(width), high = v.Aggregate(Vector2.Max) + new Vector2(width);
        return (x, y) =>
        {
            if (x < low.X || y < low.Y || x > high.X || y > high.Y) return 0;
            float best = 0;
            for (int i = 0; i + 1 < v.Length; i++)
            {
                float dx = v[i + 1].X - v[i].X, dy = v[i + 1].Y - v[i].Y, px = x - v[i].X, py = y - v[i].Y;
                float t = Clamp((px * dx + py * dy) / (dx * dx + dy * dy));
                float ex = px - dx * t;
                float ey = py - dy * t;
                float e = ex * ex + ey * ey;
                float w = width * (1 - .7f * (i + t) / v.Length) * Min(1, .1f + (i + t) * .5f);
                if (e < w * w) best = Max(best, (1 - Sqrt(e) / w) * 1.2f);
            }
            return best;
        };
    }
}
