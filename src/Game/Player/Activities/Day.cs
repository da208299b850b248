using System.Globalization;
using Yearlight.Player.Profile;

namespace Yearlight.Player.Activities;

/// <summary>Days of the player's calendar, as they are stored.</summary>
internal static class Day
{
    private const string Format = "yyyy-MM-dd";

    public static DateTime Today => GameHost.I.Clock.LocalNow.Date;

    public static string TodayText => Today.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>Whether a stored day is over; one that cannot be read is, and one that a wrong clock has stored.</summary>
    public static bool IsOver(string? stored) =>
        !DateTime.TryParseExact(stored, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day) || day < Today || day > StoredTime.Latest;
}
