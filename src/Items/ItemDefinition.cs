using Yearlight.Platform.Assets;

namespace Yearlight.Items;

/// <summary>What all items of a kind have in common.</summary>
public sealed class ItemDefinition
{
    public string itemId { get; set; } = "";
    public string itemName { get; set; } = "";
    public Picture? icon { get; set; }
    public ItemRank rank { get; set; }

    /// <summary>What shops ask for one, unless they say otherwise.</summary>
    public int price
    {
        get;
        set => field = Math.Max(0, value);
    }

    /// <summary>How many one slot holds: at least one.</summary>
    public int maxStack
    {
        get;
        set => field = Math.Max(1, value);
    } = 1;

    public string description { get; set; } = "";
    public bool usable { get; set; }

    /// <summary>Used ones are gone.</summary>
    public bool consumeOnUse { get; set; } = true;

    public List<ItemEffect> effects { get; set; } = [];
}
