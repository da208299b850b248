using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>The tones and drum kits of an instruments file.</summary>
public sealed class ToneBook(string path)
{
    public sealed record Piece(string Name, Tone Tone, double Gain, double Pan, double Pitch);

    private readonly Dictionary<string, Line> _lines = Line.Read(path).ToDictionary(l => l.Args[0]);
    private readonly Dictionary<string, Tone> _tones = [];

    public bool IsKit(string name) => Find(name).Head == "kit";
    public Line Find(string name) => _lines.TryGetValue(name, out Line? l) ? l : throw new FormatException($"no tone is called '{name}'");

    public Tone Tone(string name)
    {
        lock (_tones) return _tones.TryGetValue(name, out Tone? t) ? t : _tones[name] = new Tone(Find(name));
    }

    public List<Piece> Kit(string name) => [.. Find(name).Children.Where(c => _lines.ContainsKey(c.Args.FirstOrDefault() ?? ""))
        .Select(c => new Piece(c.Head, Tone(c.Args[0]), c.Number("gain", 0), c.Number("pan", 0), c.Number("pitch", 60)))];

    public IEnumerable<Line> KitChain(string name) => Find(name).Children.Where(c => !_lines.ContainsKey(c.Args.FirstOrDefault() ?? ""));
}
