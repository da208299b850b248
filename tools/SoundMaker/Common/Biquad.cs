namespace Yearlight.SoundMaker.Common;

/// <summary>Second-order filter (the usual audio cookbook forms), in double precision.</summary>
public struct Biquad
{
    private double _b0, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    public static Biquad LowPass(double f, double q = 0.7071) => Make(f, q, (c, s, a) => ((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a));
    public static Biquad HighPass(double f, double q = 0.7071) => Make(f, q, (c, s, a) => ((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a));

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

    /// <summary>How strongly the filter passes the power of one frequency.</summary>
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
