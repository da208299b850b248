namespace Yearlight.Player.Account.Requests;

/// <summary>What a code is worth.</summary>
public sealed class RedeemDto
{
    public string? id { get; set; }
    public string? rewardType { get; set; }
    public string? rewardValue { get; set; }
}
