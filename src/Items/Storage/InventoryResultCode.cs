/*
 * Says how an Inventory request ended; InventoryResult counts Success and PartialSuccess alike as
 * success.
 */
namespace Yearlight.Items.Storage;

public enum InventoryResultCode
{
    Success = 0,
    InventoryFull = 1,
    ItemNotFound = 2,
    InsufficientStack = 3,
    InvalidAmount = 4,
    SlotIndexOutOfRange = 5,
    CapacityMaxReached = 6,

    /// <summary>Some of it was done.</summary>
    PartialSuccess = 7,
}
