using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Effects.Timing;

namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>What several films are made of.</summary>
public static class Matter
{
    private const float Floor = -.03f;

    /// <summary>A roiling ball: hot heart, torn border, eaten from within as it ages.</summary>
    public static Field Blast(float middleX, float middleY, float size, float t, int seed, float hollow = 0) => (x, y) =>
    {
        float dx = (x - middleX) / size, dy = (y - middleY) / size, r2 = dx * dx + dy * dy;
        if (r2 > 1.6f) return 0;
        float n = Noise.At(dx * 2.6f + seed, dy * 2.6f - t * 2) * .6f + Noise.At(dx * 6 + seed, dy * 6 - t * 3) * .4f;
        float r = Sqrt(r2);
        float v = (1 - r) * 1.15f + (n - .5f) * .9f;
        return hollow > 0 ? Min(v, (r - hollow) * 2.4f + (n - .45f) * 1.6f) : v;
    };

    /// <summary>The i-th of n balls: x, y and radius.</summary>
    public static Vector3[] Cloud(int n, Func<int, Vector3> f) => [.. Enumerable.Range(0, n).Select(f)];

    /// <summary>Rolling dust on the floor; `sides` 1 both ways, else only one.</summary>
    public static Vector3[] Roll(int n, float t, float reach, float size, int seed, int way = 0) => Cloud(n, i =>
    {
        float side = way != 0 ? way : i % 2 == 0 ? 1 : -1;
        float far = (i / 2 + Pick(i, seed)) / (n / 2f) * (way != 0 ? .5f : 1);
        float h = Pick(i, seed + 3);
        float r = (.10f + .20f * h * h + .07f * far) * size * (.55f + 1.0f * t) * Clamp(1.25f - t * 1.15f);
        return new(side * (.06f + far * reach * (.35f + EaseOut(t) * .8f)), r * .55f + h * .42f * size * t * (1 - far * .5f), r);
    });

    /// <summary>Cuts off what would lie below the floor.</summary>
    public static Field OnFloor(Field f) => (x, y) => y < Floor ? 0 : f(x, y);

    /// <summary>Smoke that lies on the floor.</summary>
    public static Field Billow(Vector3[] balls, float gone = 0, int seed = 0) => Debris.Puffs(balls, gone, seed, Floor);

    /// <summary>How far a point lies from a standing figure's outline (0 on it, more outside).</summary>
    public static float Figure(float x, float y)
    {
        float cy = Math.Clamp(y, .38f, 1.55f), w = .36f + .05f * Sin(cy * 4), dx = x, dy = y - cy;
        return Sqrt(dx * dx + dy * dy) - w;
    }
}
