using Yearlight.Items.Example;
using Yearlight.Items.Shops;
using Yearlight.Items.Storage;
using static Yearlight.Items.Shops.PurchaseResultCode;

namespace Yearlight.Items;

public sealed class ShopTests
{
    private readonly SimpleWallet _wallet = new(500);
    private readonly Inventory _inventory;
    private readonly ShopSystem _shop;

    public ShopTests()
    {
        ItemDatabase goods = Goods.Make();
        _inventory = new(goods, 2, 2);
        _shop = new(goods, _inventory, _wallet, new ShopConfig
        {
            entries =
            [
                new() { itemId = "potion_hp", stock = 4, maxBuyOnce = 3 }, new() { itemId = "sword_iron" }, new() { itemId = "crown", stock = 0 },
                new() { itemId = "stone", overridePrice = 10 }, new() { itemId = "lost" },
            ],
        });
    }

    [Fact]
    public void A_purchase_pays_delivers_and_takes_from_the_stock()
    {
        PurchaseResult inside = null!;
        _shop.OnPurchaseSuccess += (_, _, _) => inside = _shop.Purchase("stone", 1);
        Assert.Equal(new PurchaseResult(Success, 3, 90), _shop.Purchase("potion_hp", 3));
        Assert.Equal((410, "potion_hp:3 -", 1), (_wallet.Currency, _inventory.Contents(), _shop.GetStock("potion_hp")));
        Assert.Equal(InvalidAmount, inside.code);
        Assert.Equal(Success, _shop.Purchase("stone", 1).code);
    }

    [Theory]
    [InlineData("potion_hp", 0, InvalidAmount)]
    [InlineData("ticket", 1, ItemNotInShop)]
    [InlineData("lost", 1, ItemNotFound)]
    [InlineData("potion_hp", 4, ExceedMaxBuyOnce)]
    [InlineData("crown", 1, OutOfStock)]
    [InlineData("sword_iron", 2, InsufficientFunds)]        // twice the price is more than 32 bits hold
    [InlineData("stone", 7, InventoryFull)]
    public void What_cannot_be_bought_costs_nothing(string item, int amount, PurchaseResultCode code)
    {
        Assert.Equal(code, _shop.Purchase(item, amount).code);
        Assert.Equal((500, "- -"), (_wallet.Currency, _inventory.Contents()));
        if (code is OutOfStock or InsufficientFunds or ItemNotInShop or ExceedMaxBuyOnce or InventoryFull) Assert.False(_shop.CanPurchase(item, amount, out _));
    }

    [Fact]
    public void Only_what_arrives_is_paid()
    {
        // Somebody else fills a slot between the payment and the delivery.
        BusyWallet wallet = new(() => _inventory.AddItem("crown", 1));
        ShopSystem shop = new(Goods.Make(), _inventory, wallet, new ShopConfig { entries = [new() { itemId = "stone", overridePrice = 10 }] });
        Assert.Equal(new PurchaseResult(Success, 3, 30), shop.Purchase("stone", 6));
        Assert.Equal(470, wallet.Currency);
    }

    private sealed class BusyWallet(Action meanwhile) : IWallet
    {
        private readonly SimpleWallet _money = new(500);

        public int Currency => _money.Currency;

        public bool TrySpend(int amount)
        {
            meanwhile();
            return _money.TrySpend(amount);
        }

        public void Add(int amount) => _money.Add(amount);
    }
}
