using Yearlight.Items.Shops;
using Yearlight.Items.Storage;
using Yearlight.Items.Use;
using Yearlight.Platform.Objects;

namespace Yearlight.Items;

/// <summary>One player's items for the whole run of a game: where they lie, what they do, and the shop that is open.</summary>
public sealed class ItemSystemManager(ItemDatabase itemDatabase) : OrvoSingletom<ItemSystemManager>
{
    private IWallet? _wallet;

    /// <summary>The one that lives, or nothing: only who knows the items can make one.</summary>
    public static new ItemSystemManager? Instance => I;

    /// <summary>The shop that is open from the start, if any.</summary>
    public ShopConfig? defaultShopConfig { get; init; }

    public int initialCapacity { get; init; } = 20;

    public int maxCapacity { get; init; } = 100;

    /// <summary>Slots that are added at a time.</summary>
    public int expansionStep { get; init; } = 5;

    public Inventory Inventory { get; private set; } = null!;

    public ItemUseHandler UseHandler { get; private set; } = null!;

    public InventoryExpansionHandler Expansion { get; private set; } = null!;

    public ShopSystem? Shop { get; private set; }

    /// <summary>Makes everything new and empty.</summary>
    public void Initialize(IWallet wallet)
    {
        _wallet = wallet;
        itemDatabase.Initialize();
        Inventory = new Inventory(itemDatabase, initialCapacity, maxCapacity);
        UseHandler = new ItemUseHandler(itemDatabase, Inventory);
        Expansion = new InventoryExpansionHandler(Inventory, UseHandler);
        Shop = defaultShopConfig == null ? null : new ShopSystem(itemDatabase, Inventory, wallet, defaultShopConfig);
        Log.Info("[ItemSystemManager] 道具系统初始化完成。");
    }

    /// <summary>Opens another shop, whose stock is fresh.</summary>
    public void SwitchShop(ShopConfig? shopConfig)
    {
        if (shopConfig == null || _wallet == null) return;
        Shop = new ShopSystem(itemDatabase, Inventory, _wallet, shopConfig);
        Log.Info("[ItemSystemManager] 已切换到商城: " + shopConfig.shopName);
    }

    public InventoryResult ExpandInventory() => Expansion.Expand(expansionStep);
}
