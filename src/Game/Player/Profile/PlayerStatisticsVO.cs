namespace Yearlight.Player.Profile;

/// <summary>What the player has done so far.</summary>
public sealed class PlayerStatisticsVO
{
    public AcradeStatisticsVO singleStatistics { get; set => field = value ?? new(); } = new();
    public AcradeStatisticsVO teamStatistics { get; set => field = value ?? new(); } = new();

    /// <summary>In the order of first use.</summary>
    public List<FighterStatisticsVO> fighterStatistics { get; set => field = value ?? []; } = [];

    public int onlineCount { get; set; }
    public OnlineStatistics onlineStatistics { get; set => field = value ?? new(); } = new();
}
