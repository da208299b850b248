using System.Globalization;

namespace Yearlight.SoundMaker.Common;

/// <summary>
/// One line of an authored text file: a head word, its arguments, and the lines indented below it.
/// A comment starts with '#' followed by a space (so that the note name "c#" is safe).
/// </summary>
public sealed class Line
{
    public required string Head { get; init; }
    public required string[] Args { get; init; }
    public required string Source { get; init; }
    public List<Line> Children { get; } = [];

    public bool Has(string word) => Array.IndexOf(Args, word) >= 0;

    /// <summary>The number that follows a named argument: "cutoff 900".</summary>
    public double Number(string name, double otherwise)
    {
        int i = Array.IndexOf(Args, name);
        if (i < 0) return otherwise;
        return i + 1 < Args.Length ? Parse(Args[i + 1]) : throw Error($"'{name}' needs a number");
    }

    public string Word(string name, string otherwise)
    {
        int i = Array.IndexOf(Args, name);
        return i >= 0 && i + 1 < Args.Length ? Args[i + 1] : otherwise;
    }

    public double At(int index, double otherwise = 0) => index < Args.Length ? Parse(Args[index]) : otherwise;

    public double Parse(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double v)
            ? v : throw Error($"'{text}' is not a number");

    public FormatException Error(string message) => new($"{Source}: {message}");

    public static List<Line> Read(string path)
    {
        var roots = new List<Line>();
        var open = new Stack<(int Indent, Line Line)>();
        int number = 0;
        foreach (string raw in File.ReadLines(path))
        {
            number++;
            string text = raw.StartsWith('#') ? "" : raw;
            int comment = text.IndexOf(" # ", StringComparison.Ordinal);
            if (comment >= 0) text = text[..comment];
            if (text.TrimStart().StartsWith("# ")) text = "";
            string[] words = text.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            int indent = text.Length - text.TrimStart().Length;
            var line = new Line { Head = words[0], Args = words[1..], Source = $"{Path.GetFileName(path)}:{number}" };
            while (open.Count > 0 && open.Peek().Indent >= indent) open.Pop();
            (open.Count > 0 ? open.Peek().Line.Children : roots).Add(line);
            open.Push((indent, line));
        }
        return roots;
    }
}
