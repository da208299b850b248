using Yearlight.Items.Storage;

namespace Yearlight.Items.Use;

/// <summary>Uses items of an inventory on somebody.</summary>
public sealed class ItemUseHandler
{
    private static readonly Dictionary<ItemEffectType, (string Name, Action<IItemTarget, float> Apply)> Boosts = new()
    {
        [ItemEffectType.MaxHPBoost] = ("最大HP", static (target, value) => target.ModifyMaxHP(value)),
        [ItemEffectType.MaxMPBoost] = ("最大MP", static (target, value) => target.ModifyMaxMP(value)),
        [ItemEffectType.AttackBoost] = ("攻击力", static (target, value) => target.ModifyAttack(value)),
        [ItemEffectType.DefenseBoost] = ("防御力", static (target, value) => target.ModifyDefense(value)),
        [ItemEffectType.SpeedBoost] = ("速度", static (target, value) => target.ModifySpeed(value)),
    };

    private readonly ItemDatabase _db;
    private readonly Inventory _inventory;
    private readonly Dictionary<string, CustomEffectHandler> _customHandlers = [];

    public ItemUseHandler(ItemDatabase db, Inventory inventory)
    {
        ArgumentNullException.ThrowIfNull(db);
        ArgumentNullException.ThrowIfNull(inventory);
        (_db, _inventory) = (db, inventory);
    }

    /// <summary>Says what a custom effect does; the last one for a key counts.</summary>
    public void RegisterCustomEffect(string? key, CustomEffectHandler handler)
    {
        if (string.IsNullOrEmpty(key)) return;
        _customHandlers[key] = handler;
        Log.Info($"[ItemUseHandler] 注册自定义效果: '{key}'");
    }

    /// <summary>Applies all effects once for each item that is used.</summary>
    public UseItemResult UseItem(string itemId, IItemTarget? target, int amount)
    {
        if (target == null) return new(UseItemResultCode.NoTarget, "未指定使用目标");
        if (_db.GetItem(itemId) is not { } item) return new(UseItemResultCode.ItemNotFound, "找不到道具: " + itemId);
        if (!item.usable) return new(UseItemResultCode.NotUsable, $"道具 [{item.itemName}] 不可使用");
        if (amount <= 0 || !_inventory.HasItem(itemId, amount)) return new(UseItemResultCode.ItemNotFound, "道具数量不足");
        List<string> applied = [];
        for (int i = 0; i < amount; i++) applied.AddRange(item.effects.Select(effect => ApplyEffect(effect, target)).OfType<string>());
        if (item.consumeOnUse) _inventory.RemoveItem(itemId, amount);
        Log.Info($"[ItemUseHandler] 使用道具 [{item.itemName}] x{amount}，效果: {string.Join(", ", applied)}");
        return new(applied.Count > 0 ? UseItemResultCode.Success : UseItemResultCode.NoEffectDefined) { appliedEffects = applied };
    }

    /// <summary>Answers what was done; nothing when the effect does nothing.</summary>
    private string? ApplyEffect(ItemEffect effect, IItemTarget target)
    {
        float value = effect.value;
        if (Boosts.TryGetValue(effect.effectType, out (string Name, Action<IItemTarget, float> Apply) boost))
        {
            boost.Apply(target, value);
            return $"{boost.Name} +{value}";
        }
        switch (effect.effectType)
        {
            case ItemEffectType.RestoreHP:
                float hp = target.HP;
                target.ModifyHP(value);
                return $"恢复HP +{value}（{hp:0}→{target.HP:0}/{target.MaxHP:0}）";
            case ItemEffectType.RestoreMP:
                float mp = target.MP;
                target.ModifyMP(value);
                return $"恢复MP +{value}（{mp:0}→{target.MP:0}/{target.MaxMP:0}）";
            case ItemEffectType.Custom:
                return ApplyCustom(effect, target);
            default:
                return null;
        }
    }

    private string? ApplyCustom(ItemEffect effect, IItemTarget target)
    {
        if (!_customHandlers.TryGetValue(effect.customKey, out CustomEffectHandler? handler))
        {
            Log.Warning($"[ItemUseHandler] 未注册的自定义效果Key: '{effect.customKey}'");
            return null;
        }
        handler(effect.customKey, effect.value, target);
        return $"自定义效果 [{effect.customKey}] 已触发";
    }
}
