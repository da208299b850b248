using System.Globalization;

namespace Yearlight.Battle.Clips;

/// <summary>Turns what a play request names as a frame into clip time.</summary>
internal static class FrameTime
{
    public static Fix64 Of(object? frame, Clip? clip, Func<string, string, Fix64>? labels) => frame switch
    {
        int number => OfNumber(number, clip),
        string text when text.Length > 0 => IsNumber(text) ? OfNumber(int.Parse(text, CultureInfo.InvariantCulture), clip) : OfLabel(text, clip, labels),
        _ => Fix64.Zero,
    };

    private static Fix64 OfNumber(int frame, Clip? clip) =>
        clip is { FrameRate: > 0 } ? (Fix64)(long)frame / (Fix64)clip.FrameRate : Fix64.Zero;

    /// <summary>A label that the clip does not have is its start; as an end, that means the whole clip.</summary>
    private static Fix64 OfLabel(string label, Clip? clip, Func<string, string, Fix64>? labels)
    {
        if (clip == null || labels == null) return Fix64.Zero;
        Fix64 time = labels(clip.Name, label);
        return time == Fix64.M1 ? Fix64.Zero : time;
    }

    private static bool IsNumber(string text)
    {
        foreach (char sign in text)
            if (!char.IsAsciiDigit(sign)) return false;
        return text.Length < 10;
    }
}
