namespace Yearlight.Online.Protocol.Records;

/// <summary>Names that other players have given, before this machine shows them.</summary>
internal static class ShownName
{
    private const int Longest = 64;

    /// <summary>Never nothing, and never so long that a screen has to struggle with it.</summary>
    public static string Of(string? name)
    {
        if (name == null || name.Length <= Longest) return name ?? "";
        return name[..(char.IsHighSurrogate(name[Longest - 1]) ? Longest - 1 : Longest)];
    }
}
