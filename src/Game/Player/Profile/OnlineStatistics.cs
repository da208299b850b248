namespace Yearlight.Player.Profile;

/// <summary>How the player's online matches ended.</summary>
public sealed class OnlineStatistics
{
    public int winCount { get; set; }
    public int loseCount { get; set; }
    public int drawCount { get; set; }
}
