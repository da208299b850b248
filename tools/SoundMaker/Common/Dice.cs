namespace Yearlight.SoundMaker.Common;

/// <summary>Small, fast, repeatable random numbers: the same seed always gives the same sound.</summary>
public struct Dice(ulong seed)
{
    private ulong _state = seed * 0x9E3779B97F4A7C15UL + 0x1234567;

    public static ulong Seed(params object[] parts)
    {
        ulong hash = 14695981039346656037UL;
        foreach (object part in parts)
            foreach (char c in part.ToString()!) hash = (hash ^ c) * 1099511628211UL;
        return hash;
    }

    public double Next()
    {
        _state += 0x9E3779B97F4A7C15UL;
        ulong z = _state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9UL;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBUL;
        return ((z ^ (z >> 31)) >> 11) * (1.0 / (1UL << 53));
    }

    public double Range(double from, double to) => from + (to - from) * Next();
    public double White() => Next() * 2 - 1;
    public double Normal() => (Next() + Next() + Next() + Next() + Next() + Next() - 3) * Math.Sqrt(2);
}
