namespace Yearlight.Player.Rewards;

/// <summary>How a reward is handed over.</summary>
public sealed class RewardOptions
{
    /// <summary>Tells in one message which amounts were won.</summary>
    public bool showCommonAlert { get; set; } = true;

    /// <summary>Saves the profile when anything was won.</summary>
    public bool saveOnSucc { get; set; } = true;
}
