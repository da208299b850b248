using Yearlight.Items.Example;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Items;

public sealed class ManagerTests
{
    [Fact]
    public void The_example_runs_through_with_one_manager()
    {
        using HeadlessGame game = new();
        ItemSystemManager manager = new(Goods.Make()) { defaultShopConfig = new() { entries = [new() { itemId = "potion_hp" }] } };
        game.Host.World.Add(new SceneObject("items", manager));
        game.Host.World.Add(new SceneObject("others", new ItemSystemManager(Goods.Make())));
        game.Host.World.Add(new SceneObject("example", new GameBootstrap(new SimplePlayerStats())));
        game.RunFrames(1);
        Assert.Same(manager, ItemSystemManager.Instance);
        Assert.Equal("sword_iron:1 potion_hp:4", manager.Inventory.Contents()[..24]);
        Assert.Equal(5, manager.ExpandInventory().actualAmount);
        manager.SwitchShop(new() { entries = [new() { itemId = "stone", stock = 2 }] });
        Assert.Equal((0, 2), (manager.Shop!.GetStock("potion_hp"), manager.Shop.GetStock("stone")));
    }
}
