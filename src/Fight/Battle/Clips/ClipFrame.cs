using System.Globalization;

namespace Yearlight.Battle.Clips;

/// <summary>A frame of a clip, by its number or by the name that data gives it. None at all stands for the clip's own start or end.</summary>
public readonly record struct ClipFrame
{
    private readonly int? _number;
    private readonly string? _name;

    private ClipFrame(int? number, string? name) => (_number, _name) = (number, name);

    /// <summary>Nothing for a frame that has a name.</summary>
    public int? Number => _number;

    public static implicit operator ClipFrame(int number) => new(number, null);

    /// <summary>Data writes numbers as text too.</summary>
    public static implicit operator ClipFrame(string? text) =>
        string.IsNullOrEmpty(text) ? default : IsNumber(text) ? int.Parse(text, CultureInfo.InvariantCulture) : new ClipFrame(null, text);

    /// <summary>The frame as clip time. A name that the clip does not have is its start; as an end, that means the whole clip.</summary>
    /// <param name="names">The time of a name in a clip, or -1.</param>
    public Fix64 TimeIn(Clip? clip, Func<string, string, Fix64>? names)
    {
        if (clip == null) return Fix64.Zero;
        if (_number is { } number) return clip.FrameRate > 0 ? (Fix64)(long)number / (Fix64)clip.FrameRate : Fix64.Zero;
        if (_name == null || names == null) return Fix64.Zero;
        Fix64 time = names(clip.Name, _name);
        return time == Fix64.M1 ? Fix64.Zero : time;
    }

    public override string ToString() => _number?.ToString(CultureInfo.InvariantCulture) ?? _name ?? "";

    private static bool IsNumber(string text)
    {
        foreach (char sign in text)
            if (!char.IsAsciiDigit(sign)) return false;
        return text.Length < 10;
    }
}
