namespace Yearlight.Modes.Arcade;

/// <summary>What a passed mission is worth.</summary>
public sealed record WinnerScoreVO
{
    private const int MostGhost = 500, MostExp = 1000;

    public int baseScore { get; init; }
    public int hardScore { get; init; }
    public int timeScore { get; init; }
    public int perfectScore { get; init; }
    public int hitsScore { get; init; }

    /// <summary>The player's level, and how much of it was done, before the mission was paid.</summary>
    public int beforeLv { get; set; }
    public float beforeExpPercent { get; set; }

    public int totalScore => baseScore + hitsScore + perfectScore + hardScore + timeScore;

    public int ghost => Math.Min(totalScore / 20, MostGhost);

    public int exp => Math.Min(totalScore / 10, MostExp);
}
