namespace Yearlight.SoundMaker.Score;

/// <summary>Names of notes, keys and chords, and what follows from them.</summary>
public static class Theory
{
    private const string Letters = "c.d.ef.g.a.b";

    /// <summary>"c#", "bb", "f" to a pitch class; returns how many characters were read.</summary>
    public static (int Class, int Read) Class(string text)
    {
        int at = Letters.IndexOf(char.ToLowerInvariant(text[0])), read = 1;
        if (at < 0 || text[0] == '.') throw new FormatException($"'{text}' is not a note");
        while (read < text.Length && text[read] is '#' or 'b' && read < 3 && (text[read] == '#' || read == 1 || text[read - 1] == 'b'))
            at += text[read++] == '#' ? 1 : -1;
        return ((at + 12) % 12, read);
    }

    public static int Step(char letter) => "cdefgab".IndexOf(char.ToLowerInvariant(letter));

    public static int Pitch(string name)
    {
        var (c, read) = Class(name);
        return c + 12 * (int.Parse(name[read..]) + 1);
    }

    public static string Name(int pitch) => new[] { "C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B" }[pitch % 12] + (pitch / 12 - 1);

    public static int[] Scale(string tonic, string mode)
    {
        int root = Class(tonic).Class;
        int[] steps = mode switch
        {
            "major" => [0, 2, 4, 5, 7, 9, 11],
            "minor" => [0, 2, 3, 5, 7, 8, 10],
            "dorian" => [0, 2, 3, 5, 7, 9, 10],
            "phrygian" => [0, 1, 3, 5, 7, 8, 10],
            "harmonic" => [0, 2, 3, 5, 7, 8, 11],
            _ => throw new FormatException($"unknown mode '{mode}'"),
        };
        return [.. steps.Select(s => (root + s) % 12)];
    }
}
