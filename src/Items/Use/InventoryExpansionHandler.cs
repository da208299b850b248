using Yearlight.Items.Storage;

namespace Yearlight.Items.Use;

/// <summary>Lets tickets make an inventory larger.</summary>
public sealed class InventoryExpansionHandler
{
    /// <summary>The key of a ticket's effect; its value says how many slots.</summary>
    public const string ExpandInventoryKey = "EXPAND_INVENTORY";

    private readonly Inventory _inventory;

    public InventoryExpansionHandler(Inventory inventory, ItemUseHandler useHandler)
    {
        _inventory = inventory;
        useHandler.RegisterCustomEffect(ExpandInventoryKey, OnExpandEffect);
    }

    public InventoryResult Expand(int slots) => _inventory.ExpandCapacity(slots);

    private void OnExpandEffect(string key, float value, IItemTarget target)
    {
        InventoryResult result = Expand(Math.Max(1, (int)MathF.Round(value)));
        if (result.IsSuccess) Log.Info($"[ExpansionHandler] 仓库通过扩展券扩容 +{result.actualAmount} 格");
        else Log.Warning("[ExpansionHandler] 扩容失败: " + result.message);
    }
}
