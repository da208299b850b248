namespace Yearlight.Items.Shops;

/// <summary>The money of one buyer.</summary>
public interface IWallet
{
    int Currency { get; }

    /// <summary>Takes an amount if there is as much; false, and nothing taken, otherwise.</summary>
    bool TrySpend(int amount);

    void Add(int amount);
}
