namespace Yearlight.Data.Player;

/// <summary>What can be picked up again and again, and how long that takes.</summary>
public sealed class HookRewardModel
{
    /// <summary>So many rewards are offered, of which the player takes one.</summary>
    public int chooseCount { get; set; } = 3;

    /// <summary>Less than an hour: what is left is shown in minutes and seconds.</summary>
    public int cooldownMinutes { get; set; } = 30;

    public List<RewardConfig> rewardConfigs { get; set; } = [];
}
