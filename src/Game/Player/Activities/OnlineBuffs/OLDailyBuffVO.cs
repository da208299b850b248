namespace Yearlight.Player.Activities.OnlineBuffs;

/// <summary>What a day offers to online players. How much of it somebody has is a matter of his levels.</summary>
public sealed class OLDailyBuffVO
{
    /// <summary>Who may be free today, in the order in which the levels open them.</summary>
    public List<string> unLockFighters { get; set => field = value ?? []; } = [];
    public List<string> unLockFZs { get; set => field = value ?? []; } = [];

    /// <summary>One entry for each level.</summary>
    public List<int> expRate { get; set; } = [];
    public List<int> ghostRate { get; set; } = [];
    public List<int> energyPlus { get; set; } = [];
    public List<int> tickets { get; set; } = [];

    public DateTime startTime { get; set; } = GameHost.I.Clock.LocalNow;
}
