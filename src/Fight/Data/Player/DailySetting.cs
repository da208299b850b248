namespace Yearlight.Data.Player;

/// <summary>What every day brings: the tables behind missions, lamps, levels and small gifts.</summary>
public sealed class DailySetting
{
    public TaskLibraryConfig missions { get; set; } = new();
    public MaxScoreRewardConfig fullScore { get; set; } = new();
    public VIPLevelLibraryConfig vip { get; set; } = new();
    public HookRewardModel idle { get; set; } = new();

    /// <summary>What each of the first seven lamps pays.</summary>
    public List<RewardVO> sevenDays { get; set; } = [];
}
