namespace Yearlight.SoundMaker.Common;

/// <summary>Non-linear shaping at four times the sample rate, so that distortion does not alias.</summary>
public static class Shaper
{
    private const int Factor = 4, Half = 24;
    private static readonly double[] Kernel = MakeKernel();

    private static double[] MakeKernel()
    {
        var h = new double[2 * Half * Factor + 1];
        int mid = Half * Factor;
        for (int i = 0; i < h.Length; i++)
        {
            double t = (i - mid) / (double)Factor, x = (i - mid) / (double)mid;
            double window = 0.42 + 0.5 * Math.Cos(Math.PI * x) + 0.08 * Math.Cos(2 * Math.PI * x);
            double cut = 0.92;
            h[i] = (t == 0 ? cut : Math.Sin(Math.PI * t * cut) / (Math.PI * t)) * window;
        }
        return h;
    }

    public static float[] Run(float[] x, Func<double, double> curve)
    {
        int n = x.Length;
        var up = new float[n * Factor];
        int mid = Half * Factor;
        Parallel.For(0, (n + 65535) / 65536, block =>
        {
            int end = Math.Min(n, (block + 1) * 65536);
            for (int i = block * 65536; i < end; i++)
                for (int p = 0; p < Factor; p++)
                {
                    double sum = 0;
                    for (int k = -Half + 1; k <= Half; k++)
                    {
                        int j = i + k, tap = mid + p - k * Factor;
                        if ((uint)j < (uint)n && tap >= 0 && tap < Kernel.Length) sum += x[j] * Kernel[tap];
                    }
                    up[i * Factor + p] = (float)curve(sum);
                }
        });
        var y = new float[n];
        Parallel.For(0, (n + 65535) / 65536, block =>
        {
            int end = Math.Min(n, (block + 1) * 65536);
            for (int i = block * 65536; i < end; i++)
            {
                double sum = 0;
                int centre = i * Factor;
                int from = Math.Max(-mid, -centre), to = Math.Min(mid, up.Length - 1 - centre);
                for (int k = from; k <= to; k++) sum += up[centre + k] * Kernel[mid + k];
                y[i] = (float)(sum / Factor);
            }
        });
        return y;
    }

    /// <summary>Gentle, slightly uneven saturation; 'drive' in decibel.</summary>
    public static float[] Warm(float[] x, double drive)
    {
        double g = Level.Gain(drive);
        return Run(x, v => Math.Tanh(v * g + 0.08) / g - Math.Tanh(0.08) / g);
    }

    /// <summary>A guitar amplifier with its speaker: two gain stages, then the band-limited voice of a cabinet.</summary>
    public static float[] Amplifier(float[] x, double gain, double tone)
    {
        float[] y = Biquad.HighPass(110, 0.6).Run(x);
        y = Biquad.Peak(900, 5, 0.7).Run(y);
        double g = Level.Gain(gain);
        y = Run(y, v => { v *= g; return v > 0 ? 1 - Math.Exp(-v) : -0.8 * (1 - Math.Exp(v / 0.8)); });
        y = Biquad.HighPass(60).Run(y);
        y = Run(y, v => Math.Tanh(2.2 * v));
        y = Biquad.HighPass(75).Run(y);
        y = Biquad.Peak(115, 3, 1).Run(y);
        y = Biquad.Peak(420, -4, 0.9).Run(y);
        y = Biquad.Peak(2400 * tone, 5, 1.1).Run(y);
        y = Biquad.Peak(3900 * tone, -3, 3).Run(y);
        y = Biquad.LowPass(4900 * tone, 0.9).Run(y);
        return Biquad.LowPass(6200 * tone, 0.6).Run(y);
    }
}
