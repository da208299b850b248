namespace Yearlight.SoundMaker.Common;

/// Second-order filter (the usual audio cookbook forms), in double precision.
public struct Biquad
{
    private double _b0, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    public static Biquad LowPass(double f, double q = 0.7071) => Make(f, q, (c, s, a) => ((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a));
    public static Biquad HighPass(double f, double q = 0.7071) => Make(f, q, (c, s, a) => ((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a));
    public static Biquad BandPass(double f, double q) => Make(f, q, (c, s, a) => (a, 0, -a, 1 + a, -2 * c, 1 - a));
    public static Biquad AllPass(double f, double q) => Make(f, q, (c, s, a) => (1 - a, -2 * c, 1 + a, 1 + a, -2 * c, 1 - a));

    public static Biquad Peak(double f, double decibel, double q = 1)
    {
        double g = Math.Pow(10, decibel / 40);
        return Make(f, q, (c, s, a) => (1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g));
    }

    public static Biquad LowShelf(double f, double decibel) => Shelf(f, decibel, 1);
    public static Biquad HighShelf(double f, double decibel) => Shelf(f, decibel, -1);

    private static Biquad Shelf(double f, double decibel, int sign)
    {
        double g = Math.Pow(10, decibel / 40), r = 2 * Math.Sqrt(g);
        return Make(f, 0.7071, (c, s, a) =>
        {
            double k = sign * c;
            return (g * (g + 1 - (g - 1) * k + r * a), sign * 2 * g * (g - 1 - (g + 1) * k), g * (g + 1 - (g - 1) * k - r * a),
                    g + 1 + (g - 1) * k + r * a, sign * -2 * (g - 1 + (g + 1) * k), g + 1 + (g - 1) * k - r * a);
        });
    }

    private static Biquad Make(double f, double q, Func<double, double, double, (double, double, double, double, double, double)> form)
    {
        double w = 2 * Math.PI * Math.Clamp(f, 5, Audio.Rate * 0.49) / Audio.Rate;
        var (b0, b1, b2, a0, a1, a2) = form(Math.Cos(w), Math.Sin(w), Math.Sin(w) / (2 * q));
        return new Biquad { _b0 = b0 / a0, _b1 = b1 / a0, _b2 = b2 / a0, _a1 = a1 / a0, _a2 = a2 / a0 };
    }

    public double Next(double x)
    {
        double y = _b0 * x + _b1 * _x1 + _b2 * _x2 - _a1 * _y1 - _a2 * _y2 + 1e-24;
        _x2 = _x1; _x1 = x; _y2 = _y1; _y1 = y;
        return y;
    }

    /// How strongly the filter passes the power of one frequency.
    public readonly double Power(double hz)
    {
        var z = System.Numerics.Complex.FromPolarCoordinates(1, -2 * Math.PI * hz / Audio.Rate);
        double h = ((_b0 + _b1 * z + _b2 * z * z) / (1 + _a1 * z + _a2 * z * z)).Magnitude;
        return h * h;
    }

    public float[] Run(float[] x)
    {
        Biquad f = this;
        var y = new float[x.Length];
        for (int i = 0; i < x.Length; i++) y[i] = (float)f.Next(x[i]);
        return y;
    }

    public void Run(Audio audio)
    {
        Biquad f = this;
        audio.Each(f.Run);
    }
}

/// State-variable filter whose cutoff may move on every sample.
public struct Sweepable
{
    private double _s1, _s2;
    public double Low, Band, High;

    public void Next(double x, double cutoff, double resonance)
    {
        double g = Math.Tan(Math.PI * Math.Clamp(cutoff, 10, Audio.Rate * 0.45) / Audio.Rate), k = 1 / Math.Max(resonance, 0.3);
        double a = 1 / (1 + g * (g + k));
        double v3 = x - _s2, v1 = a * (_s1 + g * v3), v2 = _s2 + g * v1;
        _s1 = 2 * v1 - _s1 + 1e-24;
        _s2 = 2 * v2 - _s2;
        Low = v2; Band = v1 * k; High = x - k * v1 - v2;
    }
}

/// Non-linear shaping at four times the sample rate, so that distortion does not alias.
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

    /// Gentle, slightly uneven saturation; 'drive' in decibel.
    public static float[] Warm(float[] x, double drive)
    {
        double g = Level.Gain(drive);
        return Run(x, v => Math.Tanh(v * g + 0.08) / g - Math.Tanh(0.08) / g);
    }

    /// A guitar amplifier with its speaker: two gain stages, then the band-limited voice of a cabinet.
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
