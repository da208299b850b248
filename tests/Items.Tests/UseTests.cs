using Yearlight.Items.Example;
using Yearlight.Items.Storage;
using Yearlight.Items.Use;

namespace Yearlight.Items;

public sealed class UseTests
{
    private readonly SimplePlayerStats _player = new();
    private readonly Inventory _inventory;
    private readonly ItemUseHandler _use;

    public UseTests()
    {
        ItemDatabase goods = Goods.Make();
        _inventory = new(goods, 6, 12);
        _use = new(goods, _inventory);
        _ = new InventoryExpansionHandler(_inventory, _use);
        foreach (string item in new[] { "potion_hp", "sword_iron", "ticket", "stone" }) _inventory.AddItem(item, 2);
    }

    [Fact]
    public void Each_used_item_applies_its_effects_and_is_gone()
    {
        _player.ModifyHP(-30);
        Assert.Equal(["恢复HP +30（50→80/100）", "恢复HP +30（80→100/100）"], _use.UseItem("potion_hp", _player, 2).appliedEffects);
        Assert.False(_inventory.HasItem("potion_hp", 1));
    }

    [Fact]
    public void A_ticket_makes_room()
    {
        Assert.Equal(["自定义效果 [EXPAND_INVENTORY] 已触发"], _use.UseItem("ticket", _player, 1).appliedEffects);
        Assert.Equal(8, _inventory.CurrentCapacity);
    }

    [Theory]
    [InlineData("potion_hp", 3, UseItemResultCode.ItemNotFound)]
    [InlineData("potion_hp", -1, UseItemResultCode.ItemNotFound)]
    [InlineData("nothing", 1, UseItemResultCode.ItemNotFound)]
    [InlineData("sword_iron", 1, UseItemResultCode.NotUsable)]
    [InlineData("stone", 1, UseItemResultCode.NoEffectDefined)]
    public void What_cannot_be_used_stays(string item, int amount, UseItemResultCode code)
    {
        int before = _inventory.GetTotalCount(item);
        UseItemResult result = _use.UseItem(item, _player, amount);
        Assert.Equal(code, result.code);
        Assert.Equal(result.IsSuccess ? before - amount : before, _inventory.GetTotalCount(item));
        Assert.Equal(UseItemResultCode.NoTarget, _use.UseItem(item, null, amount).code);
    }
}
