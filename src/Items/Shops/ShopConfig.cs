namespace Yearlight.Items.Shops;

/// <summary>A shop and its goods.</summary>
public sealed class ShopConfig
{
    public string shopName { get; set; } = "商城";
    public List<ShopEntry> entries { get; set; } = [];
}
