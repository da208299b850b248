using System.Globalization;
using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>One line of a data file: plain words, then `name=value` settings. '#' after white space starts a comment.</summary>
public sealed class DataLine
{
    private readonly Dictionary<string, string> _settings;

    private DataLine(string[] words, Dictionary<string, string> settings, string source) =>
        (Words, _settings, Source) = (words, settings, source);

    public string[] Words { get; }

    /// <summary>File and line number, for messages and as a name that no other line has.</summary>
    public string Source { get; }

    public string Kind => Words[0];

    public static List<DataLine> ReadFile(string path)
    {
        var lines = new List<DataLine>();
        string file = $"{Path.GetFileName(Path.GetDirectoryName(path))}/{Path.GetFileName(path)}";
        int number = 0;
        foreach (var raw in File.ReadLines(path))
        {
            number++;
            var text = WithoutComment(raw);
            if (!string.IsNullOrWhiteSpace(text)) lines.Add(Parse(text, $"{file}:{number}"));
        }
        return lines;
    }

    /// <summary>The same line without its first words.</summary>
    public DataLine Skip(int words) => new(Words[words..], _settings, Source);

    public bool Has(string setting) => _settings.ContainsKey(setting);

    /// <summary>Whether a word stands anywhere in the line, also in a list.</summary>
    public bool Names(string word) => Words.Contains(word) || _settings.Values.Any(value => value.Split(',').Contains(word));

    public string Text(string setting, string otherwise = "") => _settings.GetValueOrDefault(setting, otherwise);

    public float Number(string setting, float otherwise = 0) =>
        _settings.TryGetValue(setting, out var text) ? ParseNumber(text) : otherwise;

    public float[] Numbers(string setting) =>
        _settings.TryGetValue(setting, out var text) ? [.. text.Split(',').Select(ParseNumber)] : [];

    public Vector3 Point(string setting, Vector3 otherwise = default) =>
        _settings.TryGetValue(setting, out var text) ? ParsePoint(text) : otherwise;

    public Vector3 Colour(string setting, Vector3 otherwise) =>
        _settings.TryGetValue(setting, out var text) ? Colours.Read(text) : otherwise;

    /// <summary>Does something with the line: what it lacks or misspells is told with its place.</summary>
    public void Do(Action work)
    {
        try
        {
            work();
        }
        catch (IndexOutOfRangeException)
        {
            throw Error("something is missing here");
        }
        catch (Exception error) when (error is ArgumentException or FormatException)
        {
            throw Error(error.Message.TrimEnd('.'));
        }
    }

    /// <summary>An error that names the file and the line.</summary>
    public InvalidDataException Error(string what) => new($"{Source}: {what}");

    public static float ParseNumber(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    public static Vector3 ParsePoint(string text)
    {
        var parts = text.Split(',');
        return new(ParseNumber(parts[0]), ParseNumber(parts[1]), ParseNumber(parts[2]));
    }

    public static Vector2 ParseFlatPoint(string text)
    {
        var parts = text.Split(',');
        return new(ParseNumber(parts[0]), ParseNumber(parts[1]));
    }

    private static DataLine Parse(string text, string source)
    {
        var words = new List<string>();
        var settings = new Dictionary<string, string>();
        foreach (var part in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            int equals = part.IndexOf('=');
            if (equals > 0) settings[part[..equals]] = part[(equals + 1)..];
            else words.Add(part);
        }
        return new([.. words], settings, source);
    }

    private static string WithoutComment(string line)
    {
        if (line.StartsWith('#')) return "";
        int comment = line.IndexOf(" # ", StringComparison.Ordinal);
        if (comment < 0 && line.EndsWith(" #", StringComparison.Ordinal)) comment = line.Length - 2;
        return comment < 0 ? line : line[..comment];
    }
}
