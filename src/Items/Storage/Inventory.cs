/*
 * Stores item stacks in a fixed array of MaxCapacity slots, of which the first CurrentCapacity are
 * usable. Active gives that front part, and counting, adding, sorting and export work through it,
 * so growing only moves the border. The slot objects stay the same for life; Fill, Take and Write
 * change their contents. Stack limits and ranks are looked up in the ItemDatabase when needed.
 * Adding and removing call NotifyItemChanged after the slots have changed.
 */
using static Yearlight.Items.Storage.InventoryResultCode;

namespace Yearlight.Items.Storage;

/// <summary>Items in a row of slots, of which some can be used now and more later.</summary>
public sealed class Inventory
{
    private readonly ItemDatabase _db;
    private readonly InventorySlot[] _slots;

    public Inventory(ItemDatabase db, int initialCapacity, int maxCapacity)
    {
        ArgumentNullException.ThrowIfNull(db);
        _db = db;
        CurrentCapacity = InitialCapacity = Math.Max(1, initialCapacity);
        // A maximum below the start is raised to it: 20 and 10 give 20 and 20.
        MaxCapacity = Math.Max(InitialCapacity, maxCapacity);
        _slots = [.. Enumerable.Range(0, MaxCapacity).Select(static _ => new InventorySlot())];
    }

    public enum SortMode
    {
        ByRank = 0,
        ById = 1,
    }

    /// <summary>An item, and how many of it there are now.</summary>
    public event Action<string, int>? OnItemChanged;

    public event Action<int>? OnCapacityChanged;

    /// <summary>There was no slot left for something.</summary>
    public event Action? OnInventoryFull;

    public int InitialCapacity { get; }

    public int MaxCapacity { get; }

    /// <summary>How many slots can be used now. Those behind them are empty.</summary>
    public int CurrentCapacity { get; private set; }

    /// <summary>
    /// Includes the slots that are still locked, so its Count is MaxCapacity.
    /// </summary>
    public IReadOnlyList<InventorySlot> Slots => _slots;

    public int UsedSlotCount => Active.Count(static slot => !slot.IsEmpty);

    public int FreeSlotCount => CurrentCapacity - UsedSlotCount;

    private IEnumerable<InventorySlot> Active => _slots.Take(CurrentCapacity);

    public int GetTotalCount(string itemId) => Active.Where(slot => slot.itemId == itemId).Sum(static slot => slot.stackCount);

    public bool HasItem(string itemId, int amount) => GetTotalCount(itemId) >= amount;

    public bool IsValidSlotIndex(int index) => index >= 0 && index < CurrentCapacity;

    /// <summary>Fills the stacks that are there, then empty slots. What found room stays, also when not all of it did.</summary>
    public InventoryResult AddItem(string itemId, int amount)
    {
        if (amount <= 0) return InventoryResult.Fail(InvalidAmount, "数量必须 > 0");
        if (_db.GetItem(itemId) is not { } item) return InventoryResult.Fail(ItemNotFound, "未找到道具: " + itemId);
        int rest = amount;
        // With a limit of 10 and a stack of 7, adding 25 puts 3 here, then 10, 10 and 2 into empty
        // slots. Once rest is 0, Fill places nothing.
        foreach (InventorySlot slot in Active.Where(slot => slot.itemId == itemId)) rest -= Fill(slot, item, rest);
        foreach (InventorySlot slot in Active.Where(static slot => slot.IsEmpty))
        {
            if (rest == 0) break;
            // An empty slot may still carry an id or a count below 0, which would distort the room
            // that Fill works out.
            slot.Clear();
            slot.itemId = itemId;
            rest -= Fill(slot, item, rest);
        }
        if (rest > 0) OnInventoryFull?.Invoke();
        if (rest == amount) return InventoryResult.Fail(InventoryFull, "仓库已满");
        NotifyItemChanged(itemId);
        return rest == 0 ? InventoryResult.Ok(amount) : InventoryResult.Partial(amount - rest, $"仓库已满，仅放入 {amount - rest}/{amount}");
    }

    /// <summary>Takes from the first slots first; all or nothing.</summary>
    public InventoryResult RemoveItem(string itemId, int amount)
    {
        if (amount <= 0) return InventoryResult.Fail(InvalidAmount, "数量必须 > 0");
        int total = GetTotalCount(itemId);
        if (total < amount) return InventoryResult.Fail(InsufficientStack, $"道具不足，需要 {amount}，实有 {total}");
        int rest = amount;
        // Stacks of 4 and 10, with 6 to remove: 4 from the first, 2 from the second. The check
        // above makes sure that there is enough for rest to reach 0.
        foreach (InventorySlot slot in Active.Where(slot => slot.itemId == itemId)) rest -= Take(slot, Math.Min(slot.stackCount, rest));
        NotifyItemChanged(itemId);
        return InventoryResult.Ok(amount);
    }

    public InventoryResult RemoveItemAt(int slotIndex, int amount)
    {
        if (!IsValidSlotIndex(slotIndex)) return InventoryResult.Fail(SlotIndexOutOfRange, "");
        if (amount <= 0) return InventoryResult.Fail(InvalidAmount, "数量必须 > 0");
        InventorySlot slot = _slots[slotIndex];
        if (slot.IsEmpty) return InventoryResult.Fail(ItemNotFound, "该格子为空");
        if (slot.stackCount < amount) return InventoryResult.Fail(InsufficientStack, "");
        // Read before Take, which wipes the id when the slot runs out.
        string itemId = slot.itemId;
        Take(slot, amount);
        NotifyItemChanged(itemId);
        return InventoryResult.Ok(amount);
    }

    /// <summary>How many empty slots an addition would fill.</summary>
    public int CalculateRequiredNewSlots(string itemId, int amount)
    {
        if (_db.GetItem(itemId) is not { } item) return 0;
        // Stacks above the limit count as no room, not as negative room; long keeps the sum from
        // overflowing.
        long room = Active.Where(slot => slot.itemId == itemId).Sum(slot => (long)Math.Max(0, item.maxStack - slot.stackCount));
        // Rounds up: limit 10, a stack of 7 and amount 25 leave 22, and (22 + 9) / 10 is 3 slots.
        // ItemDefinition keeps maxStack at 1 or more, so this does not divide by zero.
        return (int)((Math.Max(0, amount - room) + item.maxStack - 1) / item.maxStack);
    }

    /// <summary>Moves everything to the front. Stacks of one item stay apart.</summary>
    public void Sort(SortMode mode)
    {
        // Copies, because Write clears the slots before it fills them and would wipe the
        // originals.
        IEnumerable<InventorySlot> filled = Active.Where(static slot => !slot.IsEmpty).Select(Copy);
        IOrderedEnumerable<InventorySlot> sorted = mode == SortMode.ByRank
            ? filled.OrderByDescending(slot => _db.GetItem(slot.itemId)?.rank ?? ItemRank.Common).ThenBy(static slot => slot.itemId, StringComparer.Ordinal)
            : filled.OrderBy(static slot => slot.itemId, StringComparer.Ordinal);
        Write([.. sorted]);
    }

    public InventoryResult ExpandCapacity(int expandAmount)
    {
        if (expandAmount <= 0) return InventoryResult.Fail(InvalidAmount, "数量必须 > 0");
        if (CurrentCapacity >= MaxCapacity) return InventoryResult.Fail(CapacityMaxReached, "已达最大仓库容量");
        // At 98 of 100, asking for 5 gives 2, still as a success; the caller reads the gain from
        // actualAmount.
        int gained = Math.Min(expandAmount, MaxCapacity - CurrentCapacity);
        CurrentCapacity += gained;
        OnCapacityChanged?.Invoke(CurrentCapacity);
        Log.Info($"[Inventory] 仓库扩展 +{gained} 格，当前 {CurrentCapacity}/{MaxCapacity}");
        return InventoryResult.Ok(gained);
    }

    /// <summary>
    /// Copies keep the exported data apart from later changes; empty slots go along, so positions
    /// survive.
    /// </summary>
    public InventorySaveData Export() => new() { currentCapacity = CurrentCapacity, slots = [.. Active.Select(Copy)] };

    /// <summary>Items that the game does not know now are kept: they may come from a newer one.</summary>
    public void Import(InventorySaveData? data)
    {
        if (data == null) return;
        // Set before the slots are read, as it decides how many of them are taken.
        CurrentCapacity = Math.Clamp(data.currentCapacity, InitialCapacity, MaxCapacity);
        Write([.. (data.slots ?? []).Take(CurrentCapacity).Select(Copy)]);
        OnCapacityChanged?.Invoke(CurrentCapacity);
    }

    private static int Fill(InventorySlot slot, ItemDefinition item, int amount)
    {
        // amount must not be negative, or Math.Clamp throws; a stack over its limit takes 0.
        int placed = Math.Clamp(item.maxStack - slot.stackCount, 0, amount);
        slot.stackCount += placed;
        return placed;
    }

    private static int Take(InventorySlot slot, int amount)
    {
        slot.stackCount -= amount;
        if (slot.IsEmpty) slot.Clear();
        return amount;
    }

    private static InventorySlot Copy(InventorySlot slot) => slot.IsEmpty ? new() : new(slot.itemId, slot.stackCount);

    private void Write(InventorySlot[] contents)
    {
        // Clears locked slots as well, so that those behind the border stay empty. contents must
        // not be longer than _slots.
        foreach (InventorySlot slot in _slots) slot.Clear();
        for (int i = 0; i < contents.Length; i++) (_slots[i].itemId, _slots[i].stackCount) = (contents[i].itemId, contents[i].stackCount);
    }

    private void NotifyItemChanged(string itemId) => OnItemChanged?.Invoke(itemId, GetTotalCount(itemId));
}
