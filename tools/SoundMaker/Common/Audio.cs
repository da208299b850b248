namespace Yearlight.SoundMaker.Common;

/// <summary>A stereo signal at the one sample rate of this project.</summary>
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
