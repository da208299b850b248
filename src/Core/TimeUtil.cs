using System.Globalization;

namespace Yearlight.Core;

/// <summary>Seconds as clock text.</summary>
public static class TimeUtil
{
    /// <summary>"01:05" below an hour, "01:00:05" from there on; the pattern changes nothing.</summary>
    public static string formatSec(float sec, string pattern = "")
    {
        long total = (long)Math.Round(Math.Max(sec, 0) * 1000d, MidpointRounding.AwayFromZero) / 1000;
        long hours = total / 3600, minutes = total / 60 % 60, seconds = total % 60;
        return hours > 0
            ? string.Create(CultureInfo.InvariantCulture, $"{hours:D2}:{minutes:D2}:{seconds:D2}")
            : string.Create(CultureInfo.InvariantCulture, $"{minutes:D2}:{seconds:D2}");
    }
}
