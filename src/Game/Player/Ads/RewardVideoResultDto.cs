namespace Yearlight.Player.Ads;

/// <summary>How a video went that pays.</summary>
public sealed record RewardVideoResultDto(RewardVideoEventType type, bool success, string? message = null) : BaseAdResultDto(success, message)
{
    /// <summary>The reward is earned by this alone.</summary>
    public bool IsEarned => type == RewardVideoEventType.REWARD && success;
}
