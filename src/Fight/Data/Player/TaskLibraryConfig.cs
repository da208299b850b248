namespace Yearlight.Data.Player;

/// <summary>Everything that a day may ask for.</summary>
public sealed class TaskLibraryConfig
{
    public List<DailyMissionConfig> taskConfigs { get; set; } = [];
}
