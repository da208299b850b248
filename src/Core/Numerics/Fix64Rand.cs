using System.Numerics;

namespace Yearlight.Core.Numerics;

/// <summary>
/// The only random source of a fight. Every draw depends on <see cref="RandSeed"/> alone, the number of the logic frame:
/// all draws of one frame fall on the same fraction of their range, on every machine and when a frame is computed again.
/// </summary>
public sealed class Fix64Rand
{
    public static ulong RandSeed;

    private static Xoroshiro128Plus _rng;

    public Fix64Rand() => _rng = new Xoroshiro128Plus(RandSeed);

    /// <summary>From the smaller bound up to, but never on, the larger one.</summary>
    public static Fix64 Range(Fix64 min, Fix64 max)
    {
        _rng = new Xoroshiro128Plus(RandSeed);
        return Scale(_rng.NextFix64(), min, max);
    }

    public static Fix64 Range(int min, int max) => Range((Fix64)(long)min, (Fix64)(long)max);

    public static Fix64 Range(Fix64Vector2 vec) => Range(vec.X, vec.Y);

    /// <summary>The next fraction, from 0 up to but never 1.</summary>
    public Fix64 Next() => _rng.NextFix64();

    public Fix64 NextRange(Fix64 num1, Fix64 num2) => Scale(Next(), num1, num2);

    private static Fix64 Scale(Fix64 fraction, Fix64 num1, Fix64 num2)
    {
        (Fix64 low, Fix64 high) = num1 > num2 ? (num2, num1) : (num1, num2);
        return low + (high - low) * fraction;
    }

    /// <summary>A small, fast generator with 128 bits of state.</summary>
    public struct Xoroshiro128Plus
    {
        private ulong _s0;
        private ulong _s1;

        public Xoroshiro128Plus(ulong seed)
        {
            _s0 = SplitMix64(ref seed);
            _s1 = SplitMix64(ref seed);
        }

        public ulong Next()
        {
            ulong output = _s0 + _s1, mixed = _s1 ^ _s0;
            _s0 = RotateLeft(_s0, 24) ^ mixed ^ (mixed << 16);
            _s1 = RotateLeft(mixed, 37);
            return output;
        }

        public Fix64 NextFix64() => Fix64.FromRaw((long)(Next() >> 32));

        public static ulong RotateLeft(ulong x, int k) => BitOperations.RotateLeft(x, k);

        public static ulong SplitMix64(ref ulong x)
        {
            ulong z = x += 0x9E3779B97F4A7C15;
            z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
            z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
            return z ^ (z >> 31);
        }
    }
}
