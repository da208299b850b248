namespace Yearlight.Core.Numerics;

/// <summary>
/// The tangent of a quarter turn in <see cref="Fix64.LUT_SIZE"/> steps, made when it is first asked for.
/// Near the upright a tangent is so large that the last bit of a maths library would show, so it is worked out here with twice the digits.
/// </summary>
internal static class TangentTable
{
    public static readonly long[] Entries = Build();

    private static long[] Build()
    {
        const int last = Fix64.LUT_SIZE - 1;
        var entries = new long[Fix64.LUT_SIZE];
        for (int i = 0; i < last; i++)
            entries[i] = (long)(Tangent(i * Math.PI * 0.5 / last) * Fix64.ONE);

        entries[last] = Fix64.MAX_VALUE;
        return entries;
    }

    private static double Tangent(double angle)
    {
        const int terms = 34;
        Wide sine = default, cosine = new(1, 0), term = cosine;
        for (int i = 1; i < terms; i++)
        {
            term = term.Times(angle).Over(i);
            Wide signed = (i & 2) == 0 ? term : new Wide(-term.High, -term.Low);
            if ((i & 1) == 0)
                cosine = cosine.Plus(signed);
            else
                sine = sine.Plus(signed);
        }

        double quotient = sine.High / cosine.High;
        Wide product = cosine.Times(quotient);
        return quotient + sine.Plus(new Wide(-product.High, -product.Low)).High / cosine.High;
    }

    /// <summary>A number held as the sum of two doubles. Each step is exact IEEE arithmetic, the same on every processor.</summary>
    private readonly record struct Wide(double High, double Low)
    {
        public Wide Plus(Wide other)
        {
            double sum = High + other.High, part = sum - High;
            double error = High - (sum - part) + (other.High - part);
            return Normal(sum, error + Low + other.Low);
        }

        public Wide Times(double factor)
        {
            double product = High * factor;
            return Normal(product, Math.FusedMultiplyAdd(High, factor, -product) + Low * factor);
        }

        public Wide Over(double divisor)
        {
            double quotient = High / divisor;
            double rest = Math.FusedMultiplyAdd(-quotient, divisor, High) + Low;
            return Normal(quotient, rest / divisor);
        }

        private static Wide Normal(double high, double low)
        {
            double sum = high + low;
            return new Wide(sum, low - (sum - high));
        }
    }
}
