/*
 * Names how a purchase ended; PurchaseResult counts only Success as bought.
 */
namespace Yearlight.Items.Shops;

public enum PurchaseResultCode
{
    Success = 0,
    InsufficientFunds = 1,
    InventoryFull = 2,
    ItemNotInShop = 3,
    OutOfStock = 4,
    InvalidAmount = 5,
    ItemNotFound = 6,
    ExceedMaxBuyOnce = 7,
}
