using System.Text.Json.Serialization;

namespace Yearlight.Data.Player;

/// <summary>One of today's missions, and how far the player is with it.</summary>
public sealed class DailyMissionData
{
    public string taskId { get; set; } = "";
    public string description { get; set; } = "";
    public int targetCount { get; set; } = 1;
    public GameModeType gameMode { get; set; }
    public int score { get; set; }
    public List<MissionRewardItem> rewards { get; set => field = value ?? []; } = [];
    public int currentProgress { get; set; }
    public MissionStatus status { get; set; }

    /// <summary>When the day's draw has brought it; not stored, so only the run that drew it knows.</summary>
    [JsonIgnore]
    public DateTime refreshDate { get; init; }
}
