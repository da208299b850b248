using System.Runtime.Intrinsics;
using static System.MathF;
using Four = System.Runtime.Intrinsics.Vector128<float>;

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
        return Between(ix, ix + 1, iy, iy + 1, x - ix, y - iy);
    }

    /// <summary>Hills upon hills: clouds, coasts, drifts.</summary>
    /// <param name="layers">Up to four, which are worked out together.</param>
    public static float Layered(float x, float y, int layers = 4)
    {
        Span<float> left = stackalloc float[4], low = stackalloc float[4];
        for (int i = 0; i < layers; i++)
        {
            (left[i], low[i]) = (x, y);
            x = x * 2.03f + 17;
            y = y * 2.03f + 9;
        }
        Four hills = At(Vector128.Create<float>(left), Vector128.Create<float>(low));
        float value = 0, weight = .5f, total = 0;
        for (int i = 0; i < layers; i++)
        {
            value += weight * hills[i];
            total += weight;
            weight *= .5f;
        }
        return value / total;
    }

    /// <summary>Like <see cref="At(float, float)"/>, but y repeats after `period`, so that loops close.</summary>
    public static float Looping(float x, float y, int period)
    {
        var (ix, iy) = ((int)Floor(x), (int)Floor(y));
        int low = Wrap(iy, period);
        return Between(ix, ix + 1, low, (low + 1) % period, x - ix, y - iy);
    }

    /// <summary>Repeats in both directions.</summary>
    public static float Tiled(float x, float y, int periodX, int periodY)
    {
        var (ix, iy) = ((int)Floor(x), (int)Floor(y));
        int left = Wrap(ix, periodX), low = Wrap(iy, periodY);
        return Between(left + 5, (left + 1) % periodX + 5, low + 3, (low + 1) % periodY + 3, x - ix, y - iy);
    }

    private static int Wrap(int i, int period) => (i % period + period) % period;

    private static Four At(Four x, Four y)
    {
        Four left = Vector128.Floor(x), low = Vector128.Floor(y);
        Vector128<int> ix = Vector128.ConvertToInt32Native(left), iy = Vector128.ConvertToInt32Native(low), one = Vector128<int>.One;
        return Between(Hash(ix, iy), Hash(ix + one, iy), Hash(ix, iy + one), Hash(ix + one, iy + one), x - left, y - low);
    }

    /// <summary>A value between those of four corners.</summary>
    private static float Between(int left, int right, int low, int high, float x, float y)
    {
        Four corners = Hash(Vector128.Create(left, right, left, right), Vector128.Create(low, low, high, high));
        float a = corners[0], b = corners[1], c = corners[2], d = corners[3];
        x = x * x * (3 - 2 * x);
        y = y * y * (3 - 2 * y);
        return a + (b - a) * x + (c - a) * y + (a - b - c + d) * x * y;
    }

    private static Four Between(Four a, Four b, Four c, Four d, Four x, Four y)
    {
        Four three = Vector128.Create(3f);
        x = x * x * (three - 2 * x);
        y = y * y * (three - 2 * y);
        return a + (b - a) * x + (c - a) * y + (a - b - c + d) * x * y;
    }

    /// <summary>Four times <see cref="Hash(int, int)"/>.</summary>
    private static Four Hash(Vector128<int> x, Vector128<int> y)
    {
        Vector128<uint> h = (x * 374761393 + y * 668265263).AsUInt32();
        h = (h ^ h >> 13) * 1274126177;
        return Vector128.ConvertToSingle(((h ^ h >> 16) & Vector128.Create(0xffffu)).AsInt32()) / Vector128.Create(65535f);
    }
}
