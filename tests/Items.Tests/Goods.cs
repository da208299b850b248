using Yearlight.Items.Storage;

namespace Yearlight.Items;

/// <summary>A few items, and an inventory for them.</summary>
internal static class Goods
{
    public static ItemDatabase Make() => new()
    {
        items =
        [
            new() { itemId = "potion_hp", itemName = "血瓶", maxStack = 5, price = 30, usable = true, effects = [new() { effectType = ItemEffectType.RestoreHP, value = 30 }] },
            new() { itemId = "sword_iron", itemName = "铁剑", rank = ItemRank.Rare, price = 2_000_000_000 },
            new() { itemId = "crown", itemName = "冠", rank = ItemRank.Legend },
            new()
            {
                itemId = "ticket", itemName = "扩展券", maxStack = 0, usable = true,
                effects = [new() { effectType = ItemEffectType.Custom, customKey = "EXPAND_INVENTORY", value = 2.5f }, new()],
            },
            new() { itemId = "stone", itemName = "石头", usable = true, maxStack = 3 },
            null,
            new() { itemId = "stone", itemName = "另一块石头", maxStack = 99 },
        ],
    };

    public static string Contents(this Inventory inventory) =>
        string.Join(" ", inventory.Slots.Take(inventory.CurrentCapacity).Select(static slot => slot.IsEmpty ? "-" : $"{slot.itemId}:{slot.stackCount}"));
}
