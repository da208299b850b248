namespace Yearlight.Items.Storage;

/// <summary>The contents of an inventory, for saving them.</summary>
public sealed class InventorySaveData
{
    public int currentCapacity { get; set; }
    public List<InventorySlot> slots { get; set; } = [];
}
