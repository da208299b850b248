using Yearlight.Items.Storage;
using Yearlight.Platform;
using static Yearlight.Items.Storage.InventoryResultCode;

namespace Yearlight.Items;

public sealed class InventoryTests
{
    private readonly Inventory _inventory = new(Goods.Make(), 3, 5);
    private readonly List<string> _told = [];

    public InventoryTests()
    {
        _inventory.OnItemChanged += (id, count) => _told.Add($"{id} {count}");
        _inventory.OnInventoryFull += () => _told.Add("full");
        _inventory.OnCapacityChanged += capacity => _told.Add($"room {capacity}");
    }

    [Fact]
    public void Items_fill_stacks_first_then_slots_and_what_found_room_stays()
    {
        Assert.Equal(InventoryResult.Ok(7), _inventory.AddItem("potion_hp", 7));
        Assert.Equal(2, _inventory.CalculateRequiredNewSlots("potion_hp", 9));
        Assert.Equal(InventoryResult.Ok(4), _inventory.AddItem("potion_hp", 4));
        Assert.Equal("potion_hp:5 potion_hp:5 potion_hp:1", _inventory.Contents());
        Assert.Equal(InventoryResult.Partial(4, "仓库已满，仅放入 4/9"), _inventory.AddItem("potion_hp", 9));
        Assert.Equal(InventoryResult.Fail(InventoryFull, "仓库已满"), _inventory.AddItem("stone", 1));
        Assert.Equal(["potion_hp 7", "potion_hp 11", "full", "potion_hp 15", "full"], _told);
    }

    [Fact]
    public void Ids_that_stand_twice_are_named_to_whoever_writes_the_list()
    {
        List<string> lines = [];
        void Note(LogLevel level, string text) => lines.Add(text);
        Log.Written += Note;
        Goods.Make().Validate();
        Log.Written -= Note;
        Assert.Equal(["[ItemDatabase] 检测到重复 itemId: 'stone'"], lines);
    }

    [Fact]
    public void Items_are_taken_from_the_front_all_or_none()
    {
        _inventory.AddItem("potion_hp", 7);
        Assert.Equal(InsufficientStack, _inventory.RemoveItem("potion_hp", 8).code);
        Assert.True(_inventory.RemoveItem("potion_hp", 6).IsSuccess);
        Assert.Equal("- potion_hp:1 -", _inventory.Contents());
        Assert.Equal(ItemNotFound, _inventory.RemoveItemAt(0, 1).code);
        Assert.Equal(SlotIndexOutOfRange, _inventory.RemoveItemAt(3, 1).code);
        Assert.Equal(InvalidAmount, _inventory.RemoveItemAt(1, -4).code);
        Assert.True(_inventory.RemoveItemAt(1, 1).IsSuccess);
        Assert.Equal(0, _inventory.UsedSlotCount);
    }

    [Fact]
    public void Sorting_puts_rare_things_first_and_leaves_stacks_apart()
    {
        _inventory.ExpandCapacity(2);
        foreach (string item in new[] { "stone", "sword_iron", "crown" }) _inventory.AddItem(item, 1);
        _inventory.AddItem("stone", 4);
        _inventory.Sort(Inventory.SortMode.ByRank);
        Assert.Equal("crown:1 sword_iron:1 stone:3 stone:2 -", _inventory.Contents());
        _inventory.Sort(Inventory.SortMode.ById);
        Assert.Equal("crown:1 stone:3 stone:2 sword_iron:1 -", _inventory.Contents());
    }

    [Fact]
    public void Room_grows_to_its_limit_and_contents_travel()
    {
        Assert.Equal(InvalidAmount, _inventory.ExpandCapacity(-2).code);
        Assert.Equal(2, _inventory.ExpandCapacity(9).actualAmount);
        Assert.Equal(CapacityMaxReached, _inventory.ExpandCapacity(1).code);
        _inventory.AddItem("potion_hp", 12);

        Inventory small = new(Goods.Make(), 0, -3);
        small.Import(_inventory.Export());
        Assert.Equal("potion_hp:5", small.Contents());
        small.Import(new InventorySaveData { slots = null! });
        Assert.Equal("-", small.Contents());
    }
}
