namespace Yearlight.Online.Protocol.Records;

/// <summary>Names and other short texts that players have given, before this machine shows them or passes them on.</summary>
internal static class ShownName
{
    private const int Longest = 64;

    /// <summary>Never nothing, in one line, and never so long that a screen or a message has to struggle with it.</summary>
    public static string Of(string? name)
    {
        if (name == null) return "";
        if (name.Length > Longest) name = name[..(char.IsHighSurrogate(name[Longest - 1]) ? Longest - 1 : Longest)];
        return InOneLine(name);
    }

    public static string InOneLine(string text) =>
        text.Any(BreaksLine) ? string.Concat(text.Select(static letter => BreaksLine(letter) ? ' ' : letter)) : text;

    private static bool BreaksLine(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029';
}
