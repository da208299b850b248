namespace Yearlight.Platform.Input;

/// <summary>Keys as binding paths write them: "j", "7", "upArrow", "numpad5". Saved settings hold these names: they never change.</summary>
public static class KeyNames
{
    private static readonly string[] Names = [.. Enum.GetValues<Key>().Select(Write)];

    public static IReadOnlyList<string> All => Names;

    private static string Write(Key key)
    {
        string name = key.ToString();
        return name.StartsWith("Digit", StringComparison.Ordinal) ? name[5..] : char.ToLowerInvariant(name[0]) + name[1..];
    }
}
