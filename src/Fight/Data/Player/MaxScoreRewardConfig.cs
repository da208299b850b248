namespace Yearlight.Data.Player;

/// <summary>What a day with the full score pays.</summary>
public sealed class MaxScoreRewardConfig
{
    public List<MissionRewardItem> rewards { get; set; } = [];
}
