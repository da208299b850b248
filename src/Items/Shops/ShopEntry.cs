namespace Yearlight.Items.Shops;

/// <summary>Something that a shop sells.</summary>
public sealed class ShopEntry
{
    public string itemId { get; set; } = "";

    /// <summary>Above 0: instead of the item's own price.</summary>
    public int overridePrice { get; set; }

    /// <summary>How many there are; below 0 as many as anybody wants.</summary>
    public int stock { get; set; } = -1;

    /// <summary>Above 0: the most that one purchase may hold.</summary>
    public int maxBuyOnce { get; set; } = -1;

    public int GetPrice(ItemDatabase db) => overridePrice > 0 ? overridePrice : db.GetItem(itemId)?.price ?? 0;
}
