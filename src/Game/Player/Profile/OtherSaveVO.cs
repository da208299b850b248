namespace Yearlight.Player.Profile;

/// <summary>Odds and ends of the profile. Times are those of the player's wall clock.</summary>
public sealed class OtherSaveVO
{
    /// <summary>Since when this run of the game knows the record: time before that was not played.</summary>
    private readonly DateTime _knownSince = GameHost.I.Clock.LocalNow;

    public OtherSaveVO() => saveTime = _knownSince;

    /// <summary>Minutes played up to the last save.</summary>
    public double gameLastMinutes { get; set; }

    public DateTime lastHookRewardTime { get; set; }
    public DateTime saveTime { get; set; }
    public bool isTutorialed { get; set; }
    public DateTime lastRecoverOLEnergyTime { get; set; }

    /// <summary>Minutes played up to now.</summary>
    public double getGameLastMinutes()
    {
        DateTime counted = saveTime > _knownSince ? saveTime : _knownSince;
        return gameLastMinutes + Math.Max(0, (GameHost.I.Clock.LocalNow - counted).TotalMinutes);
    }

    /// <summary>The clock may have been wrong when the record was saved.</summary>
    public void ForgetFuture() => (lastHookRewardTime, saveTime, lastRecoverOLEnergyTime) =
        (StoredTime.Past(lastHookRewardTime), StoredTime.Past(saveTime), StoredTime.Past(lastRecoverOLEnergyTime));

    /// <summary>Counts the minutes up to now, for saving.</summary>
    public void Stamp()
    {
        gameLastMinutes = getGameLastMinutes();
        saveTime = GameHost.I.Clock.LocalNow;
    }
}
