namespace Yearlight.Player.Activities.Missions;

/// <summary>Everything that a day may ask for.</summary>
public sealed class TaskLibraryConfig
{
    public List<DailyMissionConfig> taskConfigs { get; set; } = [];
}
