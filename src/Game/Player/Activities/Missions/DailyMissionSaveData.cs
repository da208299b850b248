using Yearlight.Data.Player;

namespace Yearlight.Player.Activities.Missions;

/// <summary>A day's missions as they are stored.</summary>
public sealed class DailyMissionSaveData
{
    public string lastRefreshDate { get; set; } = "";
    public List<DailyMissionData> missions { get; set => field = value ?? []; } = [];
    public int totalScore { get; set; }
    public bool maxRewardClaimed { get; set; }
}
