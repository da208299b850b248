namespace Yearlight.Items.Storage;

/// <summary>What became of a request to an inventory.</summary>
/// <param name="actualAmount">Items or slots that were really handled.</param>
public sealed record InventoryResult(InventoryResultCode code, int actualAmount, string? message)
{
    public bool IsSuccess => code is InventoryResultCode.Success or InventoryResultCode.PartialSuccess;

    public static InventoryResult Ok(int amount) => new(InventoryResultCode.Success, amount, null);

    public static InventoryResult Partial(int amount, string message) => new(InventoryResultCode.PartialSuccess, amount, message);

    public static InventoryResult Fail(InventoryResultCode code, string message) => new(code, 0, message);
}
