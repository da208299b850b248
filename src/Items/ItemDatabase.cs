namespace Yearlight.Items;

/// <summary>All kinds of items by their ids.</summary>
public sealed class ItemDatabase
{
    private Dictionary<string, ItemDefinition>? _cache;

    public List<ItemDefinition?> items { get; set; } = [];

    /// <summary>Reads the list again. Of two items with one id the first one counts.</summary>
    public void Initialize()
    {
        _cache = [];
        foreach (ItemDefinition? item in items)
        {
            if (item == null) continue;
            if (string.IsNullOrEmpty(item.itemId)) Log.Warning($"[ItemDatabase] 道具 '{item.itemName}' 的 itemId 为空，已跳过。");
            else if (!_cache.TryAdd(item.itemId, item)) Log.Warning($"[ItemDatabase] 重复的道具ID: '{item.itemId}'，已跳过后者。");
        }
        Log.Info($"[ItemDatabase] 初始化完成，共加载 {_cache.Count} 个道具。");
    }

    /// <summary>For whoever writes the list: names each id that stands in it again.</summary>
    public void Validate()
    {
        HashSet<string> known = [];
        foreach (ItemDefinition? item in items)
            if (!string.IsNullOrEmpty(item?.itemId) && !known.Add(item.itemId)) Log.Warning($"[ItemDatabase] 检测到重复 itemId: '{item.itemId}'");
    }

    public ItemDefinition? GetItem(string itemId) => Cache.GetValueOrDefault(itemId);

    public bool Contains(string itemId) => Cache.ContainsKey(itemId);

    public List<ItemDefinition> GetItemsByRank(ItemRank rank) => [.. items.OfType<ItemDefinition>().Where(item => item.rank == rank)];

    private Dictionary<string, ItemDefinition> Cache
    {
        get
        {
            if (_cache == null) Initialize();
            return _cache!;
        }
    }
}
