using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Yearlight.Core.Numerics;

public class Fix64Tests
{
    private static readonly Fix64 Bit = Fix64.FromRaw(1);
    private static readonly Fix64 Three = new(3);

    [Fact]
    public void Sums_and_signs_stop_at_the_ends_of_the_range()
    {
        Assert.Equal(Fix64.MaxValue, Fix64.MaxValue + Fix64.One);
        Assert.Equal(Fix64.MinValue, Fix64.MinValue - Fix64.One);
        Assert.Equal(Fix64.MaxValue, Fix64.Zero - Fix64.MinValue);
        Assert.Equal(Fix64.MaxValue, -Fix64.MinValue);
        Assert.Equal(Fix64.MaxValue, Fix64.Abs(Fix64.MinValue));
        Assert.Equal(Fix64.MinValue, Fix64.FastAbs(Fix64.MinValue));
        Assert.Equal(Fix64.Zero, Fix64.MinValue % -Bit);
    }

    [Fact]
    public void Products_floor_their_last_bit_and_wrap()
    {
        Assert.Equal(Fix64.Zero, new Fix64(65536) * new Fix64(65536));
        Assert.Equal(Fix64.Zero, Fix64.Half * Bit);
        Assert.Equal(-Bit, Fix64.Half * -Bit);
        Assert.Equal(-Bit, Bit * -Bit);

        var random = new Random(1);
        for (int i = 0; i < 20000; i++)
        {
            long a = AnyLong(random), b = AnyLong(random);
            Assert.Equal((long)(((Int128)a * b) >> 32), (Fix64.FromRaw(a) * Fix64.FromRaw(b)).RawValue);
        }
    }

    [Fact]
    public void Exact_products_stop_at_the_ends_of_the_range()
    {
        Assert.Equal(Fix64.MaxValue, Fix64.ExactMultiplice(new Fix64(65536), new Fix64(65536)));
        Assert.Equal(Fix64.MinValue, Fix64.ExactMultiplice(new Fix64(-65536), new Fix64(65536)));
        Assert.Equal(Fix64.MaxValue, Fix64.ExactMultiplice(Fix64.M1, Fix64.MinValue));
        Assert.Equal(Fix64.MinValue, Fix64.ExactMultiplice(Fix64.Two, Fix64.MinValue));

        var random = new Random(2);
        for (int i = 0; i < 20000; i++)
        {
            long a = AnyLong(random), b = AnyLong(random);
            Int128 exact = ((Int128)a * b) >> 32;
            long expected = exact > long.MaxValue ? long.MaxValue : exact < long.MinValue ? long.MinValue : (long)exact;
            Assert.Equal(expected, Fix64.ExactMultiplice(Fix64.FromRaw(a), Fix64.FromRaw(b)).RawValue);
        }
    }

    [Fact]
    public void Quotients_round_halves_away_from_zero_and_stop_at_the_ends_of_the_range()
    {
        Assert.Equal(1431655765, (Fix64.One / Three).RawValue);
        Assert.Equal(2863311531, (Fix64.Two / Three).RawValue);
        Assert.Equal(-1431655765, (Fix64.M1 / Three).RawValue);
        Assert.Equal(Fix64.MaxValue, Fix64.MaxValue / Fix64.Half);
        Assert.Equal(Fix64.MinValue, Fix64.MaxValue / -Fix64.Half);
        Assert.Throws<DivideByZeroException>(() => Fix64.One / Fix64.Zero);

        var random = new Random(3);
        for (int i = 0; i < 20000; i++)
        {
            long a = AnyLong(random), b = AnyLong(random) | 1;
            Int128 magnitude = (Int128.Abs(a) * (2 * Fix64.ONE) / Int128.Abs(b) + 1) >> 1;
            bool negative = (a ^ b) < 0;
            long expected = magnitude > long.MaxValue
                ? negative ? long.MinValue : long.MaxValue
                : (long)(negative ? -magnitude : magnitude);
            Assert.Equal(expected, (Fix64.FromRaw(a) / Fix64.FromRaw(b)).RawValue);
        }
    }

    [Fact]
    public void Conversions_truncate_and_integers_floor()
    {
        Assert.Equal(-1, (long)-Fix64.Half);
        Assert.Equal(0, (long)Fix64.Half);
        Assert.Equal(429496736, new Fix64(0.1f).RawValue);
        Assert.Equal(429496729, ((Fix64)0.1m).RawValue);
        Assert.Equal(6012954112, new Fix64(1.4f).RawValue);
        Assert.Equal(0.1f, (float)new Fix64(0.1f));
        Assert.Throws<OverflowException>(() => (Fix64)99999999999m);
    }

    [Fact]
    public void Rounding_prefers_the_even_neighbour()
    {
        Assert.Equal(Fix64.Two, Fix64.Round(new Fix64(2.5f)));
        Assert.Equal(new Fix64(4), Fix64.Round(new Fix64(3.5f)));
        Assert.Equal(Fix64.M1, Fix64.Floor(-Fix64.Half));
        Assert.Equal(Fix64.Zero, Fix64.Ceiling(-Fix64.Half));
        Assert.Equal(Fix64.MaxValue, Fix64.Ceiling(Fix64.MaxValue));
    }

    [Fact]
    public void Roots_are_rounded_to_the_nearest_bit()
    {
        Assert.Equal(6074001000, Fix64.Sqrt(Fix64.Two).RawValue);
        Assert.Equal(65536, Fix64.Sqrt(Bit).RawValue);
        Assert.Equal(Fix64.Zero, Fix64.Sqrt(Fix64.Zero));
        Assert.Equal(new Fix64(30000), Fix64.Sqrt(new Fix64(900000000)));
        Assert.Throws<ArgumentOutOfRangeException>(() => Fix64.Sqrt(Fix64.M1));
    }

    [Fact]
    public void The_sine_table_is_the_same_on_every_machine()
    {
        byte[] hash = SHA256.HashData(MemoryMarshal.AsBytes(SineTable.Entries.AsSpan()));
        Assert.Equal("c961c966d351773f613616cbb593e8b4c55de47d1d39b6c9d8cc3f6d4a0b58a3", Convert.ToHexStringLower(hash));
    }

    [Fact]
    public void Angles_are_read_from_the_table()
    {
        Assert.Equal(Fix64.Zero, Fix64.Sin(Fix64.Zero));
        Assert.Equal(Fix64.One, Fix64.Sin(Fix64.PiOver2));
        Assert.Equal(Fix64.Zero, Fix64.Sin(Fix64.Pi));
        Assert.Equal(Fix64.M1, Fix64.Sin(-Fix64.PiOver2));
        Assert.Equal(Fix64.One, Fix64.Cos(Fix64.Zero));
        Assert.Equal(Fix64.M1, Fix64.Cos(Fix64.Pi));
        Assert.Equal(3614090360, Fix64.Sin(Fix64.One).RawValue);
        Assert.Equal(2320580733, Fix64.Cos(Fix64.One).RawValue);

        var random = new Random(4);
        for (int i = 0; i < 20000; i++)
        {
            Fix64 angle = new((float)(random.NextDouble() * 2000 - 1000));
            Assert.Equal(Math.Sin((double)angle), (double)Fix64.Sin(angle), 1e-7);
            Assert.Equal(Math.Cos((double)angle), (double)Fix64.Cos(angle), 1e-7);
            Assert.Equal(Math.Sin((double)angle), (double)Fix64.FastSin(angle), 2e-5);
        }
    }

    [Fact]
    public void The_reduction_of_any_angle_takes_off_every_multiple_in_turn()
    {
        var random = new Random(5);
        for (int i = 0; i < 20000; i++)
        {
            long angle = AnyLong(random), rest = angle;
            for (int step = 0; step < 29; step++)
                rest %= 7244019458077122842 >> step;
            Assert.Equal(Fix64.Sin(Fix64.FromRaw(angle < 0 ? rest + Fix64.PI_TIMES_2 : rest)), Fix64.Sin(Fix64.FromRaw(angle)));
        }
    }

    [Theory]
    [InlineData(0.5), InlineData(1), InlineData(1.5), InlineData(-1), InlineData(2.5)]
    public void Tangents_logarithms_and_powers_are_near_the_true_value(double x)
    {
        Assert.Equal(Math.Tan(x), (double)Fix64.Tan((Fix64)x), 6);
        Assert.Equal(Math.Atan(x), (double)Fix64.Atan((Fix64)x), 6);
        Assert.Equal(Math.Pow(2, x), (double)Fix64.Pow2((Fix64)x), 6);
        Assert.Equal(Math.Log(Math.Abs(x)), (double)Fix64.Ln((Fix64)Math.Abs(x)), 6);
        Assert.Equal(Math.Pow(Math.Abs(x), 1.5), (double)Fix64.Pow((Fix64)Math.Abs(x), (Fix64)1.5), 5);
    }

    [Fact]
    public void Text_has_a_point_in_every_language()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = Languages.German;
            Assert.Equal("0.5", Fix64.Half.ToString());
            Assert.Equal("-1.25", new Fix64(-1.25f).ToString());
            Assert.Equal("0.0000000002", Bit.ToString());
            Assert.True(Fix64.TryParse(" 1.5 ", out Fix64 value));
            Assert.Equal(new Fix64(1.5f), value);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Theory]
    [InlineData("99999999999"), InlineData("2147483648"), InlineData("-2147483649"), InlineData("1e5"), InlineData("abc"), InlineData(""), InlineData(null)]
    public void Text_that_is_no_number_of_the_fight_is_refused(string? text)
    {
        Assert.False(Fix64.TryParse(text, out Fix64 value));
        Assert.Equal(Fix64.Zero, value);
    }

    /// <summary>Of any length in bits, so that small and huge values both come up.</summary>
    private static long AnyLong(Random random) => random.NextInt64(long.MinValue, long.MaxValue) >> random.Next(63);
}
