namespace Yearlight.Data.Player;

/// <summary>What a day with the full score pays.</summary>
public sealed class MaxScoreRewardConfig
{
    /// <summary>The full score as the table names it. The missions of a day are counted up to 100 whatever stands here.</summary>
    public int requiredScore { get; set; } = 100;

    public List<MissionRewardItem> rewards { get; set; } = [];
}
