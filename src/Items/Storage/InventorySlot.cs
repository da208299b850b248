/*
 * Pairs an item id with a count, both changed in place by Inventory.
 */
namespace Yearlight.Items.Storage;

/// <summary>A place for items of one kind.</summary>
public sealed class InventorySlot(string itemId, int stackCount)
{
    public InventorySlot() : this("", 0) { }

    public string itemId { get; set; } = itemId;
    public int stackCount { get; set; } = stackCount;

    /// <summary>
    /// An id without a count is as empty as a count without an id.
    /// </summary>
    public bool IsEmpty => string.IsNullOrEmpty(itemId) || stackCount <= 0;

    public void Clear() => (itemId, stackCount) = ("", 0);
}
