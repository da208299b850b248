namespace Yearlight.Player.Profile;

/// <summary>The arcade runs of one form.</summary>
public sealed class AcradeStatisticsVO
{
    /// <summary>Runs cleared.</summary>
    public int PassCount { get; set; }

    public long HighestScore { get; set; }

    /// <summary>Seconds of the fastest run; 0 before the first.</summary>
    public int minPassTime { get; set; }
}
