namespace Yearlight.Items;

/// <summary>One thing that using an item does.</summary>
public sealed class ItemEffect
{
    public ItemEffectType effectType { get; set; }
    public float value { get; set; }

    /// <summary>Names what a custom effect does.</summary>
    public string customKey { get; set; } = "";
}
