namespace Yearlight.App.Kit.Effects;

/// <summary>Numbers as the interface writes them.</summary>
public static class UIUtils
{
    /// <summary>75 seconds in "mm:ss" are 01:15.</summary>
    public static string formatSecond(int sec, string format) => format.Replace("mm", $"{sec / 60:00}").Replace("ss", $"{sec % 60:00}");

    /// <summary>135.9 minutes in "hh:mm" are 02:15.</summary>
    public static string formatMinutes(double mins, string format) =>
        format.Replace("hh", $"{(int)mins / 60:00}").Replace("mm", $"{(int)mins % 60:00}");
}
