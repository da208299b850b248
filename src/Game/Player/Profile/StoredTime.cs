namespace Yearlight.Player.Profile;

/// <summary>Times that were stored while the machine's clock was wrong: without this, whatever waits for them would wait as long as the clock was ahead.</summary>
internal static class StoredTime
{
    private static DateTime Now => GameHost.I.Clock.LocalNow;

    /// <summary>What lies in the future is taken as now.</summary>
    public static DateTime Past(DateTime stored) => stored > Now ? Now : stored;

    /// <summary>The latest that a right clock can have stored: a journey moves the calendar by a day.</summary>
    public static DateTime Latest => Now.AddDays(1);
}
