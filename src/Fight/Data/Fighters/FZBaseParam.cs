namespace Yearlight.Data.Fighters;

/// <summary>What the menus show of an assist.</summary>
public sealed class FZBaseParam : BaseBaseParam
{
    public string fighterName { get; set; } = "";
    public SeriesType seriesType { get; set; }
    public Picture? face { get; set; }

    /// <summary>Name of the large picture.</summary>
    public string avatar { get; set; } = "";

    public string intro { get; set; } = "";
}
