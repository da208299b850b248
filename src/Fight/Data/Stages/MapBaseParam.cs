using Yearlight.Data.Fighters;

namespace Yearlight.Data.Stages;

/// <summary>What the menus show of a stage.</summary>
public sealed class MapBaseParam : BaseBaseParam
{
    public string mapName { get; set; } = "";
    public Picture? thumb { get; set; }
    public string intro { get; set; } = "";

    /// <summary>What a fight keeps of the definition.</summary>
    public MapBaseParam CloneRunVO() => new() { id = id, mapName = mapName, intro = intro };
}
