namespace Yearlight.App.Kit.Effects;

/// <summary>Numbers as the interface writes them.</summary>
public static class UIUtils
{
    /// <summary>75 seconds in "mm:ss" are 01:15.</summary>
    public static string formatSecond(int sec, string format) => format.Replace("mm", $"{sec / 60:00}").Replace("ss", $"{sec % 60:00}");

    /// <summary>135.9 minutes in "hh:mm" are 02:15.</summary>
    public static string formatMinutes(double mins, string format) =>
        format.Replace("hh", $"{(int)mins / 60:00}").Replace("mm", $"{(int)mins % 60:00}");

    public static string zeroBeforeInt(long num, int digit) => num.ToString().PadLeft(digit, '0');

    /// <summary>Lets go of the pictures that images hold.</summary>
    public static void disposeImage(IEnumerable<Image?>? images)
    {
        foreach (Image? image in images ?? []) image?.Picture = null;
    }
}
