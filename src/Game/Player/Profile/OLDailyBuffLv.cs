namespace Yearlight.Player.Profile;

/// <summary>How far the player has raised each of a day's buffs for online play.</summary>
public sealed class OLDailyBuffLv
{
    public int tmpUnLockFighterLv { get; set; }
    public int tmpUnLockFZLv { get; set; }
    public int tmpExpLv { get; set; }
    public int tmpGhostLv { get; set; }
    public int tmpEnergyLv { get; set; }
    public int tmpTicketLv { get; set; }

    /// <summary>The day to which the levels belong.</summary>
    public DateTime startTime { get; set; }

    public void Reset()
    {
        tmpUnLockFighterLv = tmpUnLockFZLv = tmpExpLv = tmpGhostLv = tmpEnergyLv = tmpTicketLv = 0;
        startTime = GameHost.I.Clock.LocalNow;
    }
}
