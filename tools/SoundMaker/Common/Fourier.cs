using System.Numerics;

namespace Yearlight.SoundMaker.Common;

public static class Fourier
{
    /// <summary>In-place transform; length must be a power of two.</summary>
    public static void Run(Complex[] data, bool inverse)
    {
        int n = data.Length;
        for (int i = 1, j = 0; i < n; i++)
        {
            int bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (data[i], data[j]) = (data[j], data[i]);
        }
        var roots = Roots(n);
        for (int size = 2; size <= n; size <<= 1)
        {
            int half = size / 2, step = n / size;
            for (int start = 0; start < n; start += size)
                for (int k = 0; k < half; k++)
                {
                    Complex w = roots[k * step];
                    if (inverse) w = Complex.Conjugate(w);
                    Complex a = data[start + k], b = data[start + k + half] * w;
                    data[start + k] = a + b;
                    data[start + k + half] = a - b;
                }
        }
        if (inverse) for (int i = 0; i < n; i++) data[i] /= n;
    }

    private static readonly System.Collections.Concurrent.ConcurrentDictionary<int, Complex[]> Known = new();
    private static Complex[] Roots(int n) => Known.GetOrAdd(n, static size =>
    {
        var roots = new Complex[size / 2];
        for (int i = 0; i < roots.Length; i++) roots[i] = Complex.FromPolarCoordinates(1, -2 * Math.PI * i / size);
        return roots;
    });
}
