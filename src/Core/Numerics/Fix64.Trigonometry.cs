namespace Yearlight.Core.Numerics;

public readonly partial struct Fix64
{
    private const int LutLast = LUT_SIZE - 1;

    private static Fix64 Atan2Coefficient => new(1202590842L);   // 0.28

    /// <summary>Raw sines of a quarter turn in <see cref="LUT_SIZE"/> even steps.</summary>
    public static ReadOnlySpan<long> SinLut => SineTable.Entries;

    /// <summary>Raw tangents at the same angles.</summary>
    public static ReadOnlySpan<long> TanLut => TangentTable.Entries;

    /// <summary>Sine of an angle in radians, from a table with one step of interpolation.</summary>
    public static Fix64 Sin(Fix64 x)
    {
        long clamped = ClampSinValue(x.m_rawValue, out bool flipHorizontal, out bool flipVertical);
        (int index, int neighbour, Fix64 error) = TablePosition(new Fix64(clamped));

        long[] table = SineTable.Entries;
        long nearest = table[flipHorizontal ? LutLast - index : index];
        long second = table[flipHorizontal ? LutLast - neighbour : neighbour];

        long delta = (error * new Fix64(Math.Abs(nearest - second))).m_rawValue;
        long value = flipHorizontal ? nearest - delta : nearest + delta;
        return new Fix64(flipVertical ? -value : value);
    }

    public static Fix64 Cos(Fix64 x) => Sin(QuarterTurnAhead(x));

    /// <summary>Sine without interpolation.</summary>
    public static Fix64 FastSin(Fix64 x)
    {
        long clamped = ClampSinValue(x.m_rawValue, out bool flipHorizontal, out bool flipVertical);
        int index = (int)Math.Min((uint)(clamped >> 15), LutLast);
        long value = SineTable.Entries[flipHorizontal ? LutLast - index : index];
        return new Fix64(flipVertical ? -value : value);
    }

    public static Fix64 FastCos(Fix64 x) => FastSin(QuarterTurnAhead(x));

    public static Fix64 Tan(Fix64 x)
    {
        long clamped = x.m_rawValue % PI;
        bool flip = clamped < 0;
        clamped = Math.Abs(clamped);
        if (clamped > PI_OVER_2)
        {
            flip = !flip;
            clamped = PI - clamped;
        }

        (int index, int neighbour, Fix64 error) = TablePosition(new Fix64(clamped));
        long nearest = TangentTable.Entries[index];
        long second = TangentTable.Entries[neighbour];
        long value = nearest + (error * new Fix64(Math.Abs(nearest - second))).m_rawValue;
        return new Fix64(flip ? -value : value);
    }

    /// <summary>Arc tangent by a series of at most 28 terms.</summary>
    public static Fix64 Atan(Fix64 z)
    {
        if (z == Zero) return Zero;

        bool negative = z < Zero;
        if (negative) z = -z;
        bool invert = z > One;
        if (invert) z = One / z;

        Fix64 square = z * z, squarePlusOne = square + One;
        Fix64 dividendStep = square * Two, divisorStep = squarePlusOne * Two;
        Fix64 dividend = dividendStep, divisor = squarePlusOne * (Fix64)3L;
        Fix64 result = One, term = One;
        for (int i = 0; i < 28; i++)
        {
            term *= dividend / divisor;
            result += term;
            if (term == Zero) break;
            dividend += dividendStep;
            divisor += divisorStep;
        }

        result = result * z / squarePlusOne;
        if (invert) result = PiOver2 - result;
        return negative ? -result : result;
    }

    /// <summary>The angle of the point (x, y) in radians: a rough approximation, off by up to a quarter of a degree, that angled shots rely on.</summary>
    public static Fix64 Atan2(Fix64 y, Fix64 x)
    {
        if (x == Zero) return y == Zero ? Zero : y > Zero ? PiOver2 : -PiOver2;

        Fix64 z = y / x;
        Fix64 denominator = One + Atan2Coefficient * z * z;
        if (denominator == MaxValue) return y < Zero ? -PiOver2 : PiOver2;

        if (Abs(z) < One)
        {
            Fix64 flat = z / denominator;
            if (x > Zero) return flat;
            return y < Zero ? flat - Pi : flat + Pi;
        }

        Fix64 steep = PiOver2 - z / (z * z + Atan2Coefficient);
        return y < Zero ? steep - Pi : steep;
    }

    /// <exception cref="ArgumentOutOfRangeException">The value lies outside -1 to 1.</exception>
    public static Fix64 Acos(Fix64 x)
    {
        if (x < M1 || x > One) throw new ArgumentOutOfRangeException(nameof(x));
        if (x == Zero) return PiOver2;

        Fix64 result = Atan(Sqrt(One - x * x) / x);
        return x < Zero ? result + Pi : result;
    }

    private static Fix64 QuarterTurnAhead(Fix64 x) =>
        new(x.m_rawValue + (x.m_rawValue > 0 ? -PI - PI_OVER_2 : PI_OVER_2));

    /// <summary>Brings an angle into the first quarter and tells how the curve is mirrored there.</summary>
    private static long ClampSinValue(long angle, out bool flipHorizontal, out bool flipVertical)
    {
        // 2 pi is no whole number of bits, so whole turns are taken off from the largest multiple down, which keeps the error small.
        const long largestMultiple = 7244019458077122842;
        long clamped = angle;
        for (int i = FirstMultipleWithin(angle); i < 29; i++)
            clamped %= largestMultiple >> i;

        if (angle < 0) clamped += PI_TIMES_2;

        flipVertical = clamped >= PI;
        while (clamped >= PI)
            clamped -= PI;

        flipHorizontal = clamped >= PI_OVER_2;
        return flipHorizontal ? clamped - PI_OVER_2 : clamped;
    }

    /// <summary>Larger multiples leave the angle as it is: they need no division.</summary>
    private static int FirstMultipleWithin(long angle) =>
        Math.Max(0, System.Numerics.BitOperations.LeadingZeroCount(Magnitude(angle)) - 1);

    private static (int Index, int Neighbour, Fix64 Error) TablePosition(Fix64 angle)
    {
        Fix64 position = angle * LutInterval;
        Fix64 rounded = Round(position);
        Fix64 error = FastSub(position, rounded);
        int index = (int)(long)rounded;
        return (index, index + Sign(error), error);
    }
}
