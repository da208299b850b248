using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Yearlight.Core.Numerics;

/// <summary>
/// The number of the fight: a signed 64-bit fixed-point value with 32 fractional bits.
/// Rounding, wrapping and saturation are part of the contract, because two machines that apply the same keys must compute the same bits.
/// </summary>
public readonly partial struct Fix64 : IEquatable<Fix64>, IComparable<Fix64>
{
    public const long MAX_VALUE = long.MaxValue;
    public const long MIN_VALUE = long.MinValue;
    public const int NUM_BITS = 64;
    public const int FRACTIONAL_PLACES = 32;
    public const long ONE = 1L << FRACTIONAL_PLACES;
    public const long PI_TIMES_2 = 26986075409;
    public const long PI = 13493037704;
    public const long PI_OVER_2 = 6746518852;
    public const long LN2 = 2977044471;
    public const long LOG2MAX = 31 * ONE;
    public const long LOG2MIN = -32 * ONE;
    public const int LUT_SIZE = 205887;

    private readonly long m_rawValue;

    public Fix64(long rawValue) => m_rawValue = rawValue;

    /// <summary>From a raw value; the flag only tells this form from the others.</summary>
    [SuppressMessage("Style", "IDE0060", Justification = "The flag picks the overload.")]
    public Fix64(long val, bool yu) => m_rawValue = val;

    public Fix64(int value) => m_rawValue = value * ONE;

    public Fix64(float value) => m_rawValue = (long)(value * ONE);

    public static Fix64 FromRaw(long rawValue) => new(rawValue);

    /// <summary>The value of the last bit.</summary>
    public static decimal Precision => 1m / ONE;

    public static Fix64 MaxValue => new(MAX_VALUE);
    public static Fix64 MinValue => new(MIN_VALUE);
    public static Fix64 One => new(ONE);
    public static Fix64 M1 => new(-ONE);
    public static Fix64 Two => new(2 * ONE);
    public static Fix64 Zero => default;
    public static Fix64 Half => new(ONE / 2);
    public static Fix64 Ten => new(10 * ONE);
    public static Fix64 Twenty => new(20 * ONE);
    public static Fix64 Fifty => new(50 * ONE);
    public static Fix64 Hundred => new(100 * ONE);
    public static Fix64 DegreeToRad => new(74961321L);
    public static Fix64 RadToDegree => new(246083499207L);
    public static Fix64 Pi => new(PI);
    public static Fix64 PiOver2 => new(PI_OVER_2);
    public static Fix64 PiTimes2 => new(PI_TIMES_2);
    public static Fix64 PiInv => new(1367130551L);
    public static Fix64 PiOver2Inv => new(2734261102L);
    public static Fix64 Log2Max => new(LOG2MAX);
    public static Fix64 Log2Min => new(LOG2MIN);
    public static Fix64 Ln2 => new(LN2);

    /// <summary>Table steps in one radian.</summary>
    public static Fix64 LutInterval => new(562946081331096L);

    public long RawValue => m_rawValue;

    public long GetRaw() => m_rawValue;

    public static explicit operator Fix64(long value) => new(value << FRACTIONAL_PLACES);

    /// <summary>The integer below: -0.5 gives -1.</summary>
    public static explicit operator long(Fix64 value) => value.m_rawValue >> FRACTIONAL_PLACES;

    public static explicit operator Fix64(float value) => new(value);

    public static explicit operator float(Fix64 value) => value.m_rawValue * (1f / ONE);

    public static explicit operator Fix64(double value) => new((long)(value * ONE));

    public static explicit operator double(Fix64 value) => value.m_rawValue * (1d / ONE);

    public static explicit operator Fix64(decimal value) => new((long)(value * ONE));

    public static explicit operator decimal(Fix64 value) => (decimal)value.m_rawValue / ONE;

    /// <summary>Sum that stops at the ends of the range.</summary>
    public static Fix64 operator +(Fix64 x, Fix64 y)
    {
        long a = x.m_rawValue, b = y.m_rawValue, sum = a + b;
        return (~(a ^ b) & (a ^ sum)) < 0 ? (a > 0 ? MaxValue : MinValue) : new Fix64(sum);
    }

    /// <summary>Difference that stops at the ends of the range.</summary>
    public static Fix64 operator -(Fix64 x, Fix64 y)
    {
        long a = x.m_rawValue, b = y.m_rawValue, difference = a - b;
        return ((a ^ b) & (a ^ difference)) < 0 ? (a < 0 ? MinValue : MaxValue) : new Fix64(difference);
    }

    public static Fix64 operator -(Fix64 x) => x.m_rawValue == MIN_VALUE ? MaxValue : new Fix64(-x.m_rawValue);

    /// <summary>Product that floors the dropped bits, also of negative values, and wraps around when it overflows.</summary>
    public static Fix64 operator *(Fix64 x, Fix64 y)
    {
        long a = x.m_rawValue, b = y.m_rawValue;
        ulong aLow = (uint)a, bLow = (uint)b;
        return new Fix64((a >> 32) * b + (b >> 32) * (long)aLow + (long)((aLow * bLow) >> 32));
    }

    /// <summary>Quotient rounded to the nearest bit, halves away from zero; it stops at the ends of the range.</summary>
    /// <exception cref="DivideByZeroException">The divisor is zero.</exception>
    public static Fix64 operator /(Fix64 x, Fix64 y)
    {
        if (y.m_rawValue == 0) throw new DivideByZeroException();

        bool negative = (x.m_rawValue ^ y.m_rawValue) < 0;
        if (!TryDivide(Magnitude(x.m_rawValue), Magnitude(y.m_rawValue), out ulong quotient)) return negative ? MinValue : MaxValue;

        long rounded = (long)((quotient + 1) >> 1);
        return new Fix64(negative ? -rounded : rounded);
    }

    /// <summary>Remainder with the sign of the dividend.</summary>
    public static Fix64 operator %(Fix64 x, Fix64 y) =>
        y.m_rawValue == -1 ? Zero : new Fix64(x.m_rawValue % y.m_rawValue);   // the processor faults on MinValue % -1

    public static bool operator ==(Fix64 x, Fix64 y) => x.m_rawValue == y.m_rawValue;
    public static bool operator !=(Fix64 x, Fix64 y) => x.m_rawValue != y.m_rawValue;
    public static bool operator <(Fix64 x, Fix64 y) => x.m_rawValue < y.m_rawValue;
    public static bool operator <=(Fix64 x, Fix64 y) => x.m_rawValue <= y.m_rawValue;
    public static bool operator >(Fix64 x, Fix64 y) => x.m_rawValue > y.m_rawValue;
    public static bool operator >=(Fix64 x, Fix64 y) => x.m_rawValue >= y.m_rawValue;

    public bool Equals(Fix64 other) => m_rawValue == other.m_rawValue;

    public override bool Equals(object? obj) => obj is Fix64 other && Equals(other);

    public int CompareTo(Fix64 other) => m_rawValue.CompareTo(other.m_rawValue);

    public override int GetHashCode() => (int)m_rawValue ^ (int)(m_rawValue >> 32);

    /// <summary>At most ten decimals and always a point, whatever the system's language.</summary>
    public override string ToString() => ((decimal)this).ToString("0.##########", CultureInfo.InvariantCulture);

    /// <summary>Reads a plain decimal number; text that is none, or does not fit, gives false and zero.</summary>
    public static bool TryParse(string? strValue, out Fix64 value)
    {
        value = Zero;
        if (!decimal.TryParse(strValue, NumberStyles.Number, CultureInfo.InvariantCulture, out decimal number)
            || Math.Abs(number) > ONE)
            return false;

        decimal raw = decimal.Truncate(number * ONE);
        if (raw is < MIN_VALUE or > MAX_VALUE) return false;

        value = new Fix64((long)raw);
        return true;
    }

    private static ulong Magnitude(long raw) => (ulong)(raw < 0 ? -raw : raw);

    /// <summary>Long division, several bits at a time, to 33 fractional bits: one more than is kept, for the rounding.</summary>
    private static bool TryDivide(ulong remainder, ulong divider, out ulong quotient)
    {
        quotient = 0;
        int bitPos = FRACTIONAL_PLACES + 1;
        while ((divider & 0xF) == 0 && bitPos >= 4)
        {
            divider >>= 4;
            bitPos -= 4;
        }

        while (remainder != 0 && bitPos >= 0)
        {
            int shift = Math.Min(BitOperations.LeadingZeroCount(remainder), bitPos);
            remainder <<= shift;
            bitPos -= shift;

            (ulong digits, remainder) = Math.DivRem(remainder, divider);
            quotient += digits << bitPos;
            if ((digits & ~(ulong.MaxValue >> bitPos)) != 0) return false;

            remainder <<= 1;
            bitPos--;
        }

        return true;
    }
}
