using System.Numerics;

namespace Yearlight.SoundMaker.Common;

/// <summary>
/// A room: the sound of a place as a stereo impulse response grown from decaying noise, applied by convolution.
/// High frequencies die sooner than low ones, single early reflections come first, and both ears differ.
/// </summary>
public sealed class Space
{
    private readonly float[][] _response = new float[4][];

    /// <summary>decay: seconds until the tail has fallen by 60 dB (in the middle of the spectrum).</summary>
    public Space(double decay, double size, double damping, ulong seed, double before = 0.012)
    {
        for (int way = 0; way < 4; way++) _response[way] = Grow(decay, size, damping, seed + (ulong)way * 77, before, way);
    }

    private static float[] Grow(double decay, double size, double damping, ulong seed, double before, int way)
    {
        var dice = new Dice(seed);
        int length = Audio.Samples(decay * 1.35 + before);
        var sum = new float[length];
        double[] edges = [0, 180, 400, 900, 2000, 4500, 9000, 16000];
        for (int band = 0; band + 1 < edges.Length; band++)
        {
            var noise = new float[length];
            for (int i = 0; i < length; i++) noise[i] = (float)dice.Normal();
            if (band > 0) noise = Biquad.HighPass(edges[band], 0.5).Run(noise);
            noise = Biquad.LowPass(edges[band + 1], 0.5).Run(noise);
            double mid = band + 0.5 - 3.5;
            double time = decay * (band == 0 ? 0.9 : Math.Pow(1 - damping * 0.55, Math.Max(0, mid)));
            double loud = band == 0 ? 0.35 : Math.Pow(1 - damping * 0.25, Math.Max(0, mid));
            for (int i = 0; i < length; i++)
            {
                double t = i / (double)Audio.Rate - before;
                if (t < 0) continue;
                double rise = 1 - Math.Exp(-t / (0.012 * size));
                sum[i] += (float)(noise[i] * loud * rise * Math.Exp(-6.91 * t / time));
            }
        }
        double energy = Math.Sqrt(sum.Sum(v => (double)v * v));
        for (int i = 0; i < length; i++) sum[i] /= (float)energy;
        bool cross = way is 1 or 2;
        for (int r = 0; r < 9; r++)
        {
            double t = before * 0.5 + size * (0.006 + 0.009 * r + 0.006 * dice.Next());
            int at = Audio.Samples(t);
            if (at < length) sum[at] += (float)(dice.White() > 0 ? 1 : -1) * (float)((cross ? 0.10 : 0.17) * Math.Exp(-r * 0.22));
        }
        if (cross) for (int i = 0; i < length; i++) sum[i] *= 0.6f;
        return sum;
    }

    public Audio Run(Audio dry)
    {
        int tail = _response[0].Length, size = 1 << 16;
        while (size < tail * 2) size <<= 1;
        int hop = size - tail + 1, blocks = (dry.Length + hop - 1) / hop;
        // The two ears travel as one complex signal: left in, both ears out; right in, both ears out.
        Complex[] fromLeft = Spectrum(_response[0], _response[1], size), fromRight = Spectrum(_response[2], _response[3], size);
        var pieces = new Complex[blocks][];
        Parallel.For(0, blocks, new ParallelOptions { MaxDegreeOfParallelism = 4 }, block =>
        {
            var a = new Complex[size];
            var b = new Complex[size];
            int from = block * hop, n = Math.Min(hop, dry.Length - from);
            for (int i = 0; i < n; i++) { a[i] = dry.Left[from + i]; b[i] = dry.Right[from + i]; }
            Fourier.Run(a, false);
            Fourier.Run(b, false);
            for (int i = 0; i < size; i++) a[i] = a[i] * fromLeft[i] + b[i] * fromRight[i];
            Fourier.Run(a, true);
            pieces[block] = a;
        });
        var wet = new Audio(dry.Length);
        for (int block = 0; block < blocks; block++)
            for (int i = 0, at = block * hop; i < size && at + i < dry.Length; i++)
            {
                wet.Left[at + i] += (float)pieces[block][i].Real;
                wet.Right[at + i] += (float)pieces[block][i].Imaginary;
            }
        return wet;
    }

    private static Complex[] Spectrum(float[] left, float[] right, int size)
    {
        var s = new Complex[size];
        for (int i = 0; i < left.Length; i++) s[i] = new Complex(left[i], right[i]);
        Fourier.Run(s, false);
        return s;
    }
}
