namespace Yearlight.Data.Player;

/// <summary>All levels, in ascending order of level and of what they ask for.</summary>
public sealed class VIPLevelLibraryConfig
{
    public List<VIPLevelConfig> levelConfigs { get; set; } = [];

    public VIPLevelConfig? GetLevelConfig(int level) => levelConfigs.Find(row => row.level == level);
}
