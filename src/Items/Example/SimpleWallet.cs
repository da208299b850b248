/*
 * Keeps a buyer's money in memory for a ShopSystem to charge and refund.
 */
using Yearlight.Items.Shops;

namespace Yearlight.Items.Example;

/// <summary>A wallet that only counts.</summary>
public sealed class SimpleWallet(int initial) : IWallet
{
    public int Currency { get; private set; } = initial;

    public bool TrySpend(int amount)
    {
        // Subtracting a negative amount would add money.
        if (amount < 0 || Currency < amount) return false;
        Currency -= amount;
        return true;
    }

    public void Add(int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        // Summed as long, so a full wallet stops at int.MaxValue instead of wrapping.
        Currency = (int)Math.Min((long)Currency + amount, int.MaxValue);
    }
}
