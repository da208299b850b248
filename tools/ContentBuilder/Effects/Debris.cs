using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Formulas for what flies about: chips, smoke, crystals, stones, feathers, drops.</summary>
public static class Debris
{
    /// <summary>Pointed chips thrown outwards; `fall` pulls them down.</summary>
    public static Field Chips(float middleX, float middleY, int n, float near, float far, float size, int seed, float t, float fall = 0,
        float from = 0, float span = 2 * PI, float thin = .34f)
    {
        var k = new (Vector2 P, Vector2 D, float W)[n];
        for (int i = 0; i < n; i++)
        {
            float a = from + span * (i + Pick(i, seed)) / n;
            float r = near + (far - near) * EaseOut(t) * (.45f + .75f * Pick(i, seed + 1));
            var d = new Vector2(Cos(a), Sin(a));
            var p = new Vector2(middleX, middleY) + d * r - new Vector2(0, fall * t * t);
            d = Vector2.Normalize(d - new Vector2(0, fall * t * 1.4f));
            k[i] = (p, d, size * (.4f + .8f * Pick(i, seed + 2)) * Clamp(1.25f - t * 1.2f));
        }
        return (x, y) =>
        {
            float v = 0;
            foreach (var (p, d, w) in k)
            {
                float dx = x - p.X, dy = y - p.Y;
                if (w <= 0 || Abs(dx) > w * 3 || Abs(dy) > w * 3) continue;
                float u = Abs(dx * d.X + dy * d.Y) * thin + Abs(-dx * d.Y + dy * d.X);
                if (u < w) v = Max(v, (w - u) / w * 1.1f);
            }
            return v;
        };
    }

    /// <summary>
    /// Smoke: balls that melt into one cloud under one light from above. It thins out as `gone` grows, and what is small is flat.
    /// </summary>
    /// <param name="floor">Where it lies on: rounded off, not cut.</param>
    public static Field Puffs(Vector3[] balls, float gone = 0, int seed = 0, float floor = -9) => (x, y) =>
    {
        const float small = .09f, outline = .013f;
        float depth = Depth(x, y, out float radius);
        if (depth <= 0) return 0;
        float large = radius / small - .8f;
        if (depth < outline * Clamp(large * 2) && gone < .2f) return .05f;
        float tone = radius * Clamp(large);             // how far light and shade reach in
        return Depth(x - .3f * tone, y + .55f * tone, out _) <= 0 ? .8f : Depth(x + .2f * tone, y - .5f * tone, out _) <= 0 ? .2f : .5f;

        float Depth(float x, float y, out float radius)
        {
            const float melt = .035f;
            float deep = -1, weights = 0;
            radius = 0;
            foreach (var b in balls)
            {
                float dx = x - b.X, dy = y - b.Y, reach = b.Z + melt;
                if (b.Z <= 0 || dx * dx + dy * dy > reach * reach) continue;
                float inside = b.Z - Sqrt(dx * dx + dy * dy), weight = (inside + melt) * (inside + melt);
                (radius, weights) = (radius + b.Z * weight, weights + weight);
                deep = Melt(inside, deep, melt);
            }
            if (weights > 0) radius /= weights;
            deep = -Melt(-deep, floor - y, melt);
            return gone <= 0 ? deep : deep - gone * (.045f + .18f * Noise.At(x * 4 + seed, y * 5 - seed));
        }
    };

    /// <summary>The larger of both, without a corner where they are equal.</summary>
    private static float Melt(float a, float b, float over)
    {
        float near = Max(0, over - Abs(a - b));
        return Max(a, b) + near * near / (4 * over);
    }

    /// <summary>Long crystals that grow from a point; one side catches the light.</summary>
    public static Field Crystals(float middleX, float middleY, int n, float size, int seed, float from, float span, float broad = .17f)
    {
        var k = new Vector4[n];
        for (int i = 0; i < n; i++)
        {
            float a = from + span * (i + .25f + .5f * Pick(i, seed)) / n;
            k[i] = new(Cos(a), Sin(a), size * (.55f + .55f * Pick(i, seed + 1)), size * broad * (.7f + .7f * Pick(i, seed + 2)));
        }
        return (x, y) =>
        {
            float v = 0;
            int top = -1;
            for (int i = 0; i < n; i++)
            {
                var s = k[i];
                float dx = x - middleX, dy = y - middleY, u = dx * s.X + dy * s.Y, w = -dx * s.Y + dy * s.X;
                if (u < 0 || u > s.Z) continue;
                float h = u < s.Z * .68f ? s.W * (.55f + .45f * u / (s.Z * .68f)) : s.W * (s.Z - u) / (s.Z * .32f);
                float inside = h - Abs(w);
                if (inside <= 0 || top > i) continue;
                top = i;
                v = inside < .014f ? .05f : Abs(w - h * .12f) < .008f ? .9f : w > h * .12f ? .75f : u > s.Z * .68f ? .5f : .25f;
            }
            return v;
        };
    }

    /// <summary>Broken stone: rough lumps with a lit top.</summary>
    public static Field Rocks(Vector4[] lumps, int seed) => (x, y) =>
    {
        float v = 0;
        for (int i = 0; i < lumps.Length; i++)
        {
            var s = lumps[i];
            float dx = x - s.X, dy = y - s.Y, r = Sqrt(dx * dx + dy * dy);
            if (r > s.Z * 1.4f) continue;
            float a = Atan2(dy, dx) + s.W;
            float corner = 5 + i % 3;
            float seg = 2 * PI / corner;
            float m = a - Floor(a / seg) * seg - seg / 2;
            float rad = s.Z * Cos(seg / 2) / Cos(m) * (.82f + .3f * Pick((int)Floor(a / seg) + 9, seed + i));
            float inside = rad - r;
            if (inside <= 0) continue;
            float lit = dy * .9f - dx * .4f;
            v = inside < .016f ? .05f : lit > s.Z * .30f ? .8f : lit > -s.Z * .15f ? .5f : .2f;
        }
        return v;
    };

    /// <summary>Feathers: place, turn, size; a notched vane with a pale quill.</summary>
    public static Field Feathers(Vector4[] f) => (x, y) =>
    {
        float v = 0;
        foreach (var s in f)
        {
            float dx = (x - s.X) / s.W, dy = (y - s.Y) / s.W;
            if (dx * dx + dy * dy > 1.1f) continue;
            float c = Cos(s.Z), n = Sin(s.Z), u = dx * c + dy * n, w = -dx * n + dy * c - .14f * (1 - u * u);
            if (u is < -1 or > 1) continue;
            float h = u < -.62f ? .018f : .36f * Pow(Clamp((u + .62f) / .5f), .6f) * Pow(Clamp((1 - u) / .9f), .55f);
            if (w > 0) h *= .72f;
            float notch = u * 5 + Abs(w) * 6;
            if (notch - Floor(notch) < .10f && Abs(w) > h * .5f) continue;
            float inside = h - Abs(w);
            if (inside <= 0) continue;
            v = Abs(w) < .016f ? .9f : inside < .035f ? .05f : w > 0 ? .5f : .2f;
        }
        return v;
    };

    /// <summary>Drops and bubbles.</summary>
    public static Field Balls(Vector3[] b, bool hollow = false) => (x, y) =>
    {
        float v = 0;
        foreach (var s in b)
        {
            float dx = x - s.X, dy = y - s.Y, d = Sqrt(dx * dx + dy * dy), q = s.Z - d;
            if (q <= 0) continue;
            float shine = Sqrt((dx + s.Z * .35f) * (dx + s.Z * .35f) + (dy - s.Z * .38f) * (dy - s.Z * .38f));
            v = Max(v, shine < s.Z * .24f ? .9f : q < .016f + s.Z * .06f ? .05f : hollow && q > s.Z * .32f ? 0 : dy > -s.Z * .2f ? .5f
                : .2f);
        }
        return v;
    };

    /// <summary>Arrow heads that climb (or sink) around a fighter: strength, guard, speed.</summary>
    public static Field Arrows(Vector3[] a, float up, float thick = .38f) => (x, y) =>
    {
        float v = 0;
        foreach (var s in a)
        {
            float dx = Abs(x - s.X) / s.Z, dy = (y - s.Y) / s.Z * up + dx * .85f;
            if (dx > 1) continue;
            float q = Min((thick * (1 - dx * .55f) - Abs(dy)), (1 - dx) * .8f);
            if (q > 0) v = Max(v, q < .09f ? .05f : dy > .02f ? .8f : .5f);
        }
        return v;
    };
}
