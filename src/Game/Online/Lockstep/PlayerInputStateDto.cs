using Yearlight.Input;

namespace Yearlight.Online.Lockstep;

/// <summary>The keys that a player holds, as they travel: bit 0 is W, bit 9 is O. The transform key is sent as J and K together.</summary>
public readonly record struct PlayerInputStateDto(short Mask)
{
    public PlayerInputStateDto(InputKeyState keys) : this(Pack(
        [keys.W, keys.S, keys.A, keys.D, keys.J, keys.K, keys.L, keys.U, keys.I, keys.O]))
    { }

    /// <summary>For the log: the keys in the order of their bits.</summary>
    public override string ToString() =>
        $"{Has(0)}/{Has(1)}/{Has(2)}/{Has(3)} | {Has(4)}/{Has(5)}/{Has(6)}/{Has(7)}/{Has(8)}/{Has(9)}";

    private bool Has(int bit) => (Mask & (1 << bit)) != 0;

    private static short Pack(ReadOnlySpan<bool> keys)
    {
        int mask = 0;
        for (int bit = 0; bit < keys.Length; bit++)
            if (keys[bit]) mask |= 1 << bit;
        return (short)mask;
    }
}
