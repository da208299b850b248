using System.Globalization;

namespace Yearlight.Player.Activities;

/// <summary>Days of the player's calendar, as they are stored.</summary>
internal static class Day
{
    private const string Format = "yyyy-MM-dd";

    public static DateTime Today => GameHost.I.Clock.LocalNow.Date;

    public static string TodayText => Today.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>Whether a stored day is over; one that cannot be read is.</summary>
    public static bool IsOver(string? stored) =>
        !DateTime.TryParseExact(stored, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day) || day < Today;
}
