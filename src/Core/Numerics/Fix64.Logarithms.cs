namespace Yearlight.Core.Numerics;

public readonly partial struct Fix64
{
    /// <summary>2 to the power x.</summary>
    public static Fix64 Pow2(Fix64 x)
    {
        if (x == Zero) return One;

        bool negative = x < Zero;
        if (negative) x = -x;
        if (x == One) return negative ? Half : Two;
        if (x >= Log2Max) return negative ? One / MaxValue : MaxValue;

        Fix64 fraction = new(Fraction(x)), result = One, term = One;
        for (long i = 1; term != Zero; i++)
        {
            term = fraction * term * Ln2 / (Fix64)i;
            result += term;
        }

        result = new Fix64(result.m_rawValue << (int)(long)x);
        return negative ? One / result : result;
    }

    /// <summary>Base-2 logarithm, bit by bit.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The value is not positive.</exception>
    public static Fix64 Log2(Fix64 x)
    {
        if (x <= Zero) throw new ArgumentOutOfRangeException(nameof(x), "Non-positive value passed to Ln");

        long y = 0, raw = x.m_rawValue;
        for (; raw < ONE; raw <<= 1)
            y -= ONE;
        for (; raw >= 2 * ONE; raw >>= 1)
            y += ONE;

        for (long bit = ONE / 2; bit != 0; bit >>= 1)
        {
            raw = (new Fix64(raw) * new Fix64(raw)).m_rawValue;
            if (raw < 2 * ONE) continue;
            raw >>= 1;
            y += bit;
        }

        return new Fix64(y);
    }

    /// <exception cref="ArgumentOutOfRangeException">The value is not positive.</exception>
    public static Fix64 Ln(Fix64 x) => Log2(x) * Ln2;

    /// <exception cref="DivideByZeroException">Zero to a negative power.</exception>
    /// <exception cref="ArgumentOutOfRangeException">The base is negative.</exception>
    public static Fix64 Pow(Fix64 b, Fix64 exp)
    {
        if (b == One || exp == Zero) return One;
        if (b != Zero) return Pow2(exp * Log2(b));
        return exp > Zero ? Zero : throw new DivideByZeroException();
    }
}
