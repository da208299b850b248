namespace Yearlight.Items.Shops;

/// <summary>What became of a purchase.</summary>
/// <param name="amount">How many were bought.</param>
/// <param name="message">Why nothing was.</param>
public sealed record PurchaseResult(PurchaseResultCode code, int amount, int totalCost, string? message = null)
{
    public bool IsSuccess => code == PurchaseResultCode.Success;
}
