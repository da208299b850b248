namespace Yearlight.Player.Activities.Vip;

/// <summary>What is stored of the player's level.</summary>
public sealed class VIPSaveData
{
    public int totalAdWatchCount { get; set; }
    public int currentLevel { get; set; }

    /// <summary>The day to which <see cref="dailyRewardClaimed"/> belongs.</summary>
    public string lastClaimDate { get; set; } = "";

    public bool dailyRewardClaimed { get; set; }
}
