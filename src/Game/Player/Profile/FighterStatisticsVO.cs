namespace Yearlight.Player.Profile;

/// <summary>The player's fights with one fighter.</summary>
public sealed class FighterStatisticsVO
{
    public string fighterId { get; set; } = "";
    public int useCount { get; set; }

    /// <summary>Longest combo.</summary>
    public int maxHits { get; set; }

    public int winCount { get; set; }
    public int loseCount { get; set; }
}
