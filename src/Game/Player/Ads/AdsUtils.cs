namespace Yearlight.Player.Ads;

/// <summary>When the game may show an ad by itself.</summary>
public static class AdsUtils
{
    private const float PauseAfterVideo = 120;

    private static double _timing;

    /// <summary>A video has paid just now.</summary>
    public static void RecordAdShowTime() => AdsService.I.LastPaid = GameHost.I.Clock.LocalNow;

    /// <param name="duration">Seconds.</param>
    public static bool IsAdShowAfter(float duration) => (GameHost.I.Clock.LocalNow - AdsService.I.LastPaid).TotalSeconds >= duration;

    /// <param name="randPercent">How likely it is.</param>
    /// <param name="playMinutes">Who has played less is spared; 0 asks nobody.</param>
    public static bool WillShowAutoAd(float randPercent, int playMinutes)
    {
        Log.Info($"WillShowAutoAd ... {randPercent} , {playMinutes}");
        if (!IsAdShowAfter(PauseAfterVideo)) return No("last ad < 120 sec.");
        if (playMinutes > 0 && PlayerCtrl.I.playerModel.otherSave.getGameLastMinutes() < playMinutes) return No("gameLastMinutes < playMinutes");
        return randPercent >= 100 || randPercent >= ListUtils.Random.Next(100);
    }

    public static void StartTiming() => _timing = GameHost.I.Clock.Time;

    /// <summary>Seconds since <see cref="StartTiming"/>.</summary>
    public static float StopTiming()
    {
        double seconds = GameHost.I.Clock.Time - _timing;
        _timing = 0;
        return (float)seconds;
    }

    private static bool No(string why)
    {
        Log.Info(why);
        return false;
    }
}
