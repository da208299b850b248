namespace Yearlight.Data.Fighters;

/// <summary>What the menus show of a fighter.</summary>
public sealed class FighterBaseParam : BaseBaseParam
{
    public string fighterName { get; set; } = "";
    public SeriesType seriesType { get; set; }
    public Picture? face { get; set; }

    /// <summary>The face beside the health bar and on result screens.</summary>
    public Picture? faceFight { get; set; }

    /// <summary>Name of the large picture.</summary>
    public string avatar { get; set; } = "";

    public string intro { get; set; } = "";

    /// <summary>One of them is said after a won game.</summary>
    public List<string> winWords { get; set; } = [];

    /// <summary>Further forms to choose on the selection card.</summary>
    public List<FighterStateVO> moreStates { get; set; } = [];

    /// <summary>Stars.</summary>
    public int rank { get; set; }
}
