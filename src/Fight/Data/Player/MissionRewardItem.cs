namespace Yearlight.Data.Player;

/// <summary>One reward as a data file names it.</summary>
public sealed class MissionRewardItem
{
    public RewardType rewardType { get; set; }
    public int amount { get; set; } = 1;

    public RewardVO ToReward() => new(rewardType, amount);
}
