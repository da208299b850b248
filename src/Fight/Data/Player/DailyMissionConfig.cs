namespace Yearlight.Data.Player;

/// <summary>One thing that a day may ask for.</summary>
public sealed class DailyMissionConfig
{
    public string taskId { get; set; } = "";
    public string description { get; set; } = "";
    public int targetCount { get; set; } = 1;
    public GameModeType gameMode { get; set; }

    /// <summary>Asked every day.</summary>
    public bool isFixed { get; set; }

    public int score { get; set; } = 10;
    public List<MissionRewardItem> rewards { get; set; } = [];

    /// <summary>How likely a day asks for it; 0 is never.</summary>
    public int randomWeight { get; set; } = 50;

    public DailyMissionData ToDailyMissionData() => new()
    {
        taskId = taskId,
        description = description,
        targetCount = Math.Max(1, targetCount),
        gameMode = gameMode,
        score = score,
        rewards = [.. rewards],
        refreshDate = GameHost.I.Clock.LocalNow,
    };
}
