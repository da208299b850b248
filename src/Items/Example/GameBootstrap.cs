/*
 * Runs the item system through one scripted round when the component starts. It sets up the
 * ItemSystemManager with its own wallet, fills the inventory, uses a potion on the player, buys
 * from the shop if one is open, sorts, and registers a custom effect. The outcome of each trial
 * goes to the log.
 */
using Yearlight.Items.Shops;
using Yearlight.Items.Storage;
using Yearlight.Items.Use;
using Yearlight.Platform.Objects;

namespace Yearlight.Items.Example;

/// <summary>Tries everything once: how the parts go together, for who builds a game on them.</summary>
public sealed class GameBootstrap(SimplePlayerStats player) : Component
{
    private readonly SimpleWallet _wallet = new(5000);

    protected override void Started()
    {
        if (ItemSystemManager.Instance is not { } manager)
        {
            Log.Error("GameBootstrap needs an ItemSystemManager in the world.");
            return;
        }
        // Must come first: Inventory and UseHandler are null until Initialize has made them.
        manager.Initialize(_wallet);
        Inventory inventory = manager.Inventory;
        inventory.AddItem("potion_hp", 5);
        inventory.AddItem("sword_iron", 1);
        inventory.AddItem("coin_gold", 200);
        Log.Info($"仓库已用格子: {inventory.UsedSlotCount}/{inventory.CurrentCapacity}");
        Log.Info($"血瓶总数: {inventory.GetTotalCount("potion_hp")}");

        UseItemResult used = manager.UseHandler.UseItem("potion_hp", player, 1);
        Log.Info($"使用血瓶结果: {used.code}, 效果: {string.Join(",", used.appliedEffects)}");
        if (manager.Shop is { } shop) Buy(shop);
        inventory.Sort(Inventory.SortMode.ByRank);
        manager.UseHandler.RegisterCustomEffect("TELEPORT", static (_, area, _) => Log.Info($"[CustomEffect] 传送到区域 {area}！"));
    }

    private void Buy(ShopSystem shop)
    {
        bool can = shop.CanPurchase("potion_mp", 3, out string reason);
        Log.Info($"能否购买MP药水x3: {can}，{reason}");
        // CanPurchase reserved nothing, so Purchase checks again; its result, not can, tells what
        // happened.
        PurchaseResult bought = shop.Purchase("potion_mp", 3);
        Log.Info($"购买结果: {bought.code}，消耗: {bought.totalCost}，剩余货币: {_wallet.Currency}");
    }
}
