namespace Yearlight.Core.Numerics;

public readonly partial struct Fix64
{
    public static Fix64 FastAdd(Fix64 x, Fix64 y) => new(x.m_rawValue + y.m_rawValue);

    public static Fix64 FastSub(Fix64 x, Fix64 y) => new(x.m_rawValue - y.m_rawValue);

    public static Fix64 FastMul(Fix64 x, Fix64 y) => x * y;

    public static Fix64 FastMod(Fix64 x, Fix64 y) => new(x.m_rawValue % y.m_rawValue);

    /// <summary>Product that stops at the ends of the range.</summary>
    public static Fix64 ExactMultiplice(Fix64 x, Fix64 y)
    {
        if (x == One) return y;
        if (y == One) return x;
        if (x == Two) return Double(y);
        if (y == Two) return Double(x);
        if (x == M1) return -y;
        if (y == M1) return -x;

        long xHigh = x.m_rawValue >> 32, yHigh = y.m_rawValue >> 32, highHigh = xHigh * yHigh;
        ulong xLow = (uint)x.m_rawValue, yLow = (uint)y.m_rawValue;
        bool overflow = false;
        long sum = (long)((xLow * yLow) >> 32);
        sum = AddOverflowHelper(sum, (long)xLow * yHigh, ref overflow);
        sum = AddOverflowHelper(sum, xHigh * (long)yLow, ref overflow);
        sum = AddOverflowHelper(sum, highHigh << 32, ref overflow);

        bool sameSign = (x.m_rawValue ^ y.m_rawValue) >= 0;
        if (sameSign ? sum < 0 || (overflow && x > Zero) : sum > 0) return sameSign ? MaxValue : MinValue;
        if (highHigh >> 32 is not (0 or -1)) return sameSign ? MaxValue : MinValue;

        (Fix64 larger, Fix64 smaller) = x > y ? (x, y) : (y, x);
        if (!sameSign && sum > smaller.m_rawValue && smaller < M1 && larger > One) return MinValue;
        return new Fix64(sum);
    }

    public static int Sign(Fix64 value) => Math.Sign(value.m_rawValue);

    public static Fix64 Abs(Fix64 value) => value.m_rawValue < 0 ? -value : value;

    /// <summary>As <see cref="Abs"/>, but leaves the smallest value as it is.</summary>
    public static Fix64 FastAbs(Fix64 value)
    {
        long sign = value.m_rawValue >> 63;
        return new Fix64((value.m_rawValue + sign) ^ sign);
    }

    public static Fix64 Floor(Fix64 value) => new(value.m_rawValue & ~(ONE - 1));

    public static Fix64 Ceiling(Fix64 value) => Fraction(value) == 0 ? value : Floor(value) + One;

    /// <summary>The nearest integer; a half goes to the even one.</summary>
    public static Fix64 Round(Fix64 value)
    {
        long fraction = Fraction(value);
        Fix64 floor = Floor(value);
        bool up = fraction > ONE / 2 || (fraction == ONE / 2 && (floor.m_rawValue & ONE) != 0);
        return up ? floor + One : floor;
    }

    public static Fix64 Max(Fix64 x, Fix64 y) => x > y ? x : y;

    public static Fix64 Min(Fix64 x, Fix64 y) => x < y ? x : y;

    public static Fix64 MinMax(Fix64 num, Fix64 min, Fix64 max) => num < min ? min : num > max ? max : num;

    /// <summary>Square root, rounded to the nearest bit.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The value is negative.</exception>
    public static Fix64 Sqrt(Fix64 x)
    {
        if (x.m_rawValue < 0) throw new ArgumentOutOfRangeException(nameof(x), "Negative value passed to Sqrt");

        ulong num = (ulong)x.m_rawValue, result = 0, bit = 1UL << 62;
        while (bit > num)
            bit >>= 2;

        SqrtDigits(ref num, ref result, bit);
        if (num > uint.MaxValue)                   // the remainder would not fit after the shift: take half a bit ahead
        {
            num = ((num - result) << 32) - 0x80000000;
            result = (result << 32) + 0x80000000;
        }
        else
        {
            num <<= 32;
            result <<= 32;
        }

        SqrtDigits(ref num, ref result, 1UL << 30);
        return new Fix64((long)(num > result ? result + 1 : result));
    }

    private static void SqrtDigits(ref ulong num, ref ulong result, ulong bit)
    {
        for (; bit != 0; bit >>= 2)
        {
            if (num >= result + bit)
            {
                num -= result + bit;
                result = (result >> 1) + bit;
            }
            else
                result >>= 1;
        }
    }

    /// <summary>Adds with wrap-around and notes when the sign bit is not what the operands' signs make it.</summary>
    private static long AddOverflowHelper(long x, long y, ref bool overflow)
    {
        long sum = x + y;
        overflow |= (x ^ y ^ sum) < 0;
        return sum;
    }

    private static Fix64 Double(Fix64 value) => value + value;

    private static long Fraction(Fix64 value) => value.m_rawValue & (ONE - 1);
}
