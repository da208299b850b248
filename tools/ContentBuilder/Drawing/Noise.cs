using static System.MathF;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Repeatable chance: the same numbers give the same value on every machine, from 0 to 1.</summary>
public static class Noise
{
    public static float Hash(int x, int y = 0)
    {
        uint h = (uint)(x * 374761393 + y * 668265263);
        h = (h ^ h >> 13) * 1274126177;
        return ((h ^ h >> 16) & 0xffff) / 65535f;
    }

    /// <summary>Another sequence, in finer steps.</summary>
    public static float Scatter(int a, int b = 0)
    {
        uint h = (uint)(a * 374761393 + b * 668265263 + 1442695041);
        h = (h ^ h >> 13) * 1274126177;
        return ((h ^ h >> 16) & 0xffffff) / 16777216f;
    }

    /// <summary>The value of the i-th thing of a kind; each `seed` is another kind.</summary>
    public static float Pick(int i, int seed = 0) => Hash(i * 7 + 3, seed * 13 + 1);

    /// <summary>Soft hills over the plane, one unit apart.</summary>
    public static float At(float x, float y)
    {
        var (ix, iy) = ((int)Floor(x), (int)Floor(y));
        return Between(Hash(ix, iy), Hash(ix + 1, iy), Hash(ix, iy + 1), Hash(ix + 1, iy + 1), x - ix, y - iy);
    }

    /// <summary>Hills upon hills: clouds, coasts, drifts.</summary>
    public static float Layered(float x, float y, int layers = 4)
    {
        float value = 0;
        float weight = .5f;
        float total = 0;
        for (int i = 0; i < layers; i++)
        {
            value += weight * At(x, y);
            total += weight;
            x = x * 2.03f + 17;
            y = y * 2.03f + 9;
            weight *= .5f;
        }
        return value / total;
    }

    /// <summary>Like <see cref="At"/>, but y repeats after `period`, so that loops close.</summary>
    public static float Looping(float x, float y, int period)
    {
        var (ix, iy) = ((int)Floor(x), (int)Floor(y));
        int low = Wrap(iy, period);
        int high = (low + 1) % period;
        return Between(Hash(ix, low), Hash(ix + 1, low), Hash(ix, high), Hash(ix + 1, high), x - ix, y - iy);
    }

    /// <summary>Repeats in both directions.</summary>
    public static float Tiled(float x, float y, int periodX, int periodY)
    {
        var (ix, iy) = ((int)Floor(x), (int)Floor(y));
        var (left, low) = (Wrap(ix, periodX) + 5, Wrap(iy, periodY) + 3);
        var (right, high) = ((Wrap(ix, periodX) + 1) % periodX + 5, (Wrap(iy, periodY) + 1) % periodY + 3);
        return Between(Hash(left, low), Hash(right, low), Hash(left, high), Hash(right, high), x - ix, y - iy);
    }

    private static int Wrap(int i, int period) => (i % period + period) % period;

    private static float Between(float a, float b, float c, float d, float x, float y)
    {
        x = x * x * (3 - 2 * x);
        y = y * y * (3 - 2 * y);
        return a + (b - a) * x + (c - a) * y + (a - b - c + d) * x * y;
    }
}
