namespace Yearlight.Player.Profile;

/// <summary>Odds and ends of the profile. Times are those of the player's wall clock.</summary>
public sealed class OtherSaveVO
{
    /// <summary>Up to when this run of the game has counted, in its own time: a clock that is set adds nothing.</summary>
    private double _counted = GameHost.I.Clock.Time;

    /// <summary>Minutes played up to the last save.</summary>
    public double gameLastMinutes { get; set; }

    public DateTime lastHookRewardTime { get; set; }
    public DateTime saveTime { get; set; } = GameHost.I.Clock.LocalNow;
    public bool isTutorialed { get; set; }
    public DateTime lastRecoverOLEnergyTime { get; set; }

    /// <summary>Minutes played up to now.</summary>
    public double getGameLastMinutes() => gameLastMinutes + (GameHost.I.Clock.Time - _counted) / 60;

    /// <summary>The clock may have been wrong, now or when the record was saved.</summary>
    public void ForgetFuture() => (lastHookRewardTime, saveTime, lastRecoverOLEnergyTime) =
        (StoredTime.Past(lastHookRewardTime), StoredTime.Past(saveTime), StoredTime.Past(lastRecoverOLEnergyTime));

    /// <summary>Counts the minutes up to now, for saving.</summary>
    public void Stamp()
    {
        (gameLastMinutes, _counted) = (getGameLastMinutes(), GameHost.I.Clock.Time);
        saveTime = GameHost.I.Clock.LocalNow;
    }
}
