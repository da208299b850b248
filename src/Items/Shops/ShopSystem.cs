/*
 * Sells the goods of one ShopConfig: checks an order, takes the money from the wallet and puts the
 * items into the inventory. Purchase guards DoPurchase against nested calls; DoPurchase makes its
 * checks before it changes anything, then pays and hands over to Deliver, which settles refund,
 * stock and event. CanPurchase looks at money, room, limit and stock without changing them.
 */
using Yearlight.Items.Storage;
using static Yearlight.Items.Shops.PurchaseResultCode;

namespace Yearlight.Items.Shops;

/// <summary>Sells items of one shop into an inventory. Its stock lasts as long as this object.</summary>
public sealed class ShopSystem
{
    private readonly ItemDatabase _db;
    private readonly Inventory _inventory;
    private readonly IWallet _wallet;
    private readonly ShopConfig _config;
    /// <summary>
    /// Holds only entries with a stock of 0 or more, so a missing key means no limit. Sales lower
    /// these counts and leave the config as it is.
    /// </summary>
    private readonly Dictionary<string, int> _runtimeStock = [];
    private bool _isProcessing;

    public ShopSystem(ItemDatabase db, Inventory inventory, IWallet wallet, ShopConfig config)
    {
        ArgumentNullException.ThrowIfNull(db);
        ArgumentNullException.ThrowIfNull(inventory);
        ArgumentNullException.ThrowIfNull(wallet);
        ArgumentNullException.ThrowIfNull(config);
        (_db, _inventory, _wallet, _config) = (db, inventory, wallet, config);
        foreach (ShopEntry entry in config.entries)
            if (entry.stock >= 0) _runtimeStock[entry.itemId] = entry.stock;
    }

    /// <summary>Item, amount and what was paid.</summary>
    public event Action<string, int, int>? OnPurchaseSuccess;

    /// <summary>How many are left; -1 for as many as anybody wants.</summary>
    public int GetStock(string itemId) => FindEntry(itemId) is not { } entry ? 0 : entry.stock < 0 ? -1 : _runtimeStock.GetValueOrDefault(itemId);

    /// <summary>Pays and delivers, or does neither. Who listens to a purchase cannot begin another one inside it.</summary>
    public PurchaseResult Purchase(string itemId, int amount)
    {
        if (_isProcessing)
        {
            Log.Warning("[ShopSystem] 正在处理购买请求，拒绝重复操作。");
            // A nested call gets InvalidAmount too, so this code does not always mean a bad
            // number.
            return Fail(InvalidAmount, "操作进行中，请稍候");
        }
        _isProcessing = true;
        try
        {
            return DoPurchase(itemId, amount);
        }
        finally
        {
            // Runs also when a listener throws; otherwise the shop would refuse each later
            // purchase.
            _isProcessing = false;
        }
    }

    /// <summary>Whether a purchase would go through, and why not.</summary>
    public bool CanPurchase(string itemId, int amount, out string reason)
    {
        reason = "";
        if (FindEntry(itemId) is not { } entry)
        {
            reason = "商城中无此商品";
            return false;
        }
        long cost = Cost(entry, amount);
        // The first failed check gives the reason, and money comes first here, while DoPurchase
        // looks at limit and stock before it.
        if (_wallet.Currency < cost) reason = $"货币不足（需 {cost}，有 {_wallet.Currency}）";
        else if (_inventory.FreeSlotCount < _inventory.CalculateRequiredNewSlots(itemId, amount)) reason = "仓库空间不足";
        else if (entry.maxBuyOnce > 0 && amount > entry.maxBuyOnce) reason = $"单次限购 {entry.maxBuyOnce}";
        else if (_runtimeStock.TryGetValue(itemId, out int left) && left < amount) reason = $"库存不足（剩余 {left}）";
        return reason.Length == 0;
    }

    private static PurchaseResult Fail(PurchaseResultCode code, string message) => new(code, 0, 0, message);

    private ShopEntry? FindEntry(string itemId) => _config.entries.Find(entry => entry.itemId == itemId);

    /// <summary>More than anybody's money can hold stays more than that.</summary>
    private long Cost(ShopEntry entry, int amount) => (long)entry.GetPrice(_db) * amount;

    private PurchaseResult DoPurchase(string itemId, int amount)
    {
        if (amount <= 0) return Fail(InvalidAmount, "购买数量必须 > 0");
        if (FindEntry(itemId) is not { } entry) return Fail(ItemNotInShop, "商城中未找到道具: " + itemId);
        if (_db.GetItem(itemId) is not { } item) return Fail(ItemNotFound, "道具定义不存在: " + itemId);
        if (entry.maxBuyOnce > 0 && amount > entry.maxBuyOnce) return Fail(ExceedMaxBuyOnce, $"单次最多购买 {entry.maxBuyOnce} 个");
        if (_runtimeStock.TryGetValue(itemId, out int left) && left < amount) return Fail(OutOfStock, $"库存不足（剩余 {left}）");
        // The product is a long: 3,000,000 x 1,000 is 3,000,000,000, which would turn negative as
        // an int and pass the next check.
        long total = Cost(entry, amount);
        if (_wallet.Currency < total) return Fail(InsufficientFunds, $"货币不足，需要 {total}，当前 {_wallet.Currency}");
        int need = _inventory.CalculateRequiredNewSlots(itemId, amount), free = _inventory.FreeSlotCount;
        if (free < need) return Fail(InventoryFull, $"仓库空间不足，还需 {need} 格，当前剩余 {free} 格");
        // The cast keeps the value, because total is at most Currency, an int. Nothing has been
        // changed up to here, so a refusal needs no undoing.
        if (!_wallet.TrySpend((int)total)) return Fail(InsufficientFunds, "货币扣除失败");
        return Deliver(item, amount, (int)total);
    }

    /// <summary>Puts the goods into the inventory; what found no room there is paid back.</summary>
    private PurchaseResult Deliver(ItemDefinition item, int amount, int total)
    {
        InventoryResult delivery = _inventory.AddItem(item.itemId, amount);
        // total is price times amount, so the division is exact. At 30 each, with 10 ordered and 7
        // placed, 300 / 10 * 7 = 210 is paid and 90 goes back.
        int delivered = delivery.actualAmount, paid = total / amount * delivered;
        // Comes before the failure return: with nothing delivered, paid is 0 and the whole total
        // goes back.
        if (paid < total) _wallet.Add(total - paid);
        if (!delivery.IsSuccess)
        {
            Log.Error($"[ShopSystem] 发货失败，已回滚货币 {total}。原因: {delivery.message}");
            return Fail(InventoryFull, "发货失败，货币已退回");
        }
        if (_runtimeStock.ContainsKey(item.itemId)) _runtimeStock[item.itemId] -= delivered;
        Log.Info($"[ShopSystem] 购买成功: [{item.itemName}] x{delivered}，消耗 {paid} 货币");
        // Listeners find money, stock and inventory already settled, but _isProcessing is still
        // set.
        OnPurchaseSuccess?.Invoke(item.itemId, delivered, paid);
        return new(Success, delivered, paid);
    }
}
