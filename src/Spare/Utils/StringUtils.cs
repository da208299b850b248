namespace Yearlight.Spare.Utils;

/// <summary>Tests of texts from data files.</summary>
public static class StringUtils
{
    /// <summary>Digits and nothing else.</summary>
    public static bool isInt(string? str) => !string.IsNullOrEmpty(str) && str.AsSpan().IndexOfAnyExceptInRange('0', '9') < 0;

    public static string? getEnabString(string? str) => string.IsNullOrEmpty(str) ? null : str;
}
