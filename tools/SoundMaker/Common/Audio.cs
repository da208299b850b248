namespace Yearlight.SoundMaker.Common;

/// A stereo signal at the one sample rate of this project.
public sealed class Audio(int length)
{
    public const int Rate = 44100;
    public float[] Left = new float[length];
    public float[] Right = new float[length];
    public int Length => Left.Length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public void Add(Audio other, double gain = 1, int at = 0) => Add(other, gain, gain, at);

    public void Add(Audio other, double left, double right, int at = 0)
    {
        int n = Math.Min(other.Length, Length - at);
        for (int i = Math.Max(0, -at); i < n; i++)
        {
            Left[at + i] += (float)(other.Left[i] * left);
            Right[at + i] += (float)(other.Right[i] * right);
        }
    }

    public void Scale(double gain)
    {
        for (int i = 0; i < Length; i++) { Left[i] *= (float)gain; Right[i] *= (float)gain; }
    }

    public Audio Copy()
    {
        var copy = new Audio(0) { Left = (float[])Left.Clone(), Right = (float[])Right.Clone() };
        return copy;
    }

    public Audio Cut(int from, int length)
    {
        var part = new Audio(length);
        int n = Math.Min(length, Length - from);
        Array.Copy(Left, from, part.Left, 0, n);
        Array.Copy(Right, from, part.Right, 0, n);
        return part;
    }

    public void Each(Func<float[], float[]> work)
    {
        Left = work(Left);
        Right = work(Right);
    }

    public float[] Mono()
    {
        var mono = new float[Length];
        for (int i = 0; i < Length; i++) mono[i] = (Left[i] + Right[i]) * 0.5f;
        return mono;
    }

    public double Peak()
    {
        float peak = 0;
        for (int i = 0; i < Length; i++) peak = Math.Max(peak, Math.Max(Math.Abs(Left[i]), Math.Abs(Right[i])));
        return peak;
    }
}

public static class Level
{
    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);
    public static double Decibel(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-10));
}

/// Small, fast, repeatable random numbers: the same seed always gives the same sound.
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
