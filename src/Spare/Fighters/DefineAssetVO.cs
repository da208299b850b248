namespace Yearlight.Spare.Fighters;

/// <summary>An asset by name.</summary>
public sealed class DefineAssetVO
{
    public string id { get; set; } = "";
    public string type { get; set; } = "";
    public string asset { get; set; } = "";
}
