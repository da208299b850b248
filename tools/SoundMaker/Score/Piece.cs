using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Score;

/// <summary>A piece of music as written in its text file.</summary>
public sealed class Piece
{
    public sealed class Part(Line line)
    {
        public string Name { get; } = line.Args[0];
        public string Tone { get; } = line.Args[1];
        public Line Line { get; } = line;
        public double Level { get; } = line.Number("level", 0);
        public double Pan { get; } = line.Number("pan", 0);
        public double Hall { get; } = line.Number("hall", 0.15);
        public double Room { get; } = line.Number("room", 0);
        public double Echo { get; } = line.Number("echo", 0);
        public double Duck { get; } = line.Number("duck", 0);
        public double Feel { get; } = line.Number("feel", 0) / 1000;
        public double Loose { get; } = line.Number("loose", 4) / 1000;
        public double Gate { get; } = line.Number("gate", 0.92);
        public int Voices { get; } = (int)line.Number("voices", 3);
        public int Low { get; } = Theory.Pitch(line.Word("low", "c3"));
        public int High { get; } = Theory.Pitch(line.Word("high", "c5"));
        public bool Bass { get; } = line.Has("bass");
        public bool Double { get; } = line.Has("double");
    }

    public sealed class Section
    {
        public required string Name { get; init; }
        public required int Bars { get; init; }
        public Chord[][] Chords { get; set; } = [];
        public (double From, double To) Loud { get; set; } = (0.66, 0.66);
        public (double From, double To) Tempo { get; set; }
        public int Transpose { get; set; }
        public Dictionary<string, List<Line>> Parts { get; } = [];
    }

    public string Title { get; private set; } = "";
    public string Tonic { get; private set; } = "c";
    public string Mode { get; private set; } = "minor";
    public double Tempo { get; private set; } = 120;
    public double Swing { get; private set; }
    public string Loop { get; private set; } = "";
    public string[] Form { get; private set; } = [];
    public double HallDecay { get; private set; } = 2.2;

    /// <summary>Decibels by which the game plays the piece softer, to leave room for blows.</summary>
    public double Gain { get; private set; }

    public List<Part> Parts { get; } = [];
    public Dictionary<string, Section> Sections { get; } = [];
    public Dictionary<string, string[]> Figures { get; } = [];
    public Dictionary<string, int> Steps { get; } = [];
    public Dictionary<string, Dictionary<string, string>> Grooves { get; } = [];
    public int[] Scale => Theory.Scale(Tonic, Mode);

    public const int Beats = 4;

    public static Piece Read(string path)
    {
        var piece = new Piece();
        foreach (Line line in Line.Read(path))
            switch (line.Head)
            {
                case "title": piece.Title = string.Join(' ', line.Args); break;
                case "key": (piece.Tonic, piece.Mode) = (line.Args[0], line.Args[1]); break;
                case "tempo": piece.Tempo = line.At(0); piece.Swing = line.Number("swing", 0); break;
                case "form": piece.Form = line.Args; break;
                case "loop": piece.Loop = line.Args[0]; break;
                case "gain": piece.Gain = line.At(0); break;
                case "hall": piece.HallDecay = line.At(0); break;
                case "part": piece.Parts.Add(new Part(line)); break;
                case "figure":
                    piece.Steps[line.Args[0]] = int.Parse(line.Args[1]);
                    piece.Figures[line.Args[0]] = line.Args[2..];
                    break;
                case "groove":
                    var rows = line.Args.Length > 1 ? new Dictionary<string, string>(piece.Grooves[line.Args[1]]) : [];
                    foreach (Line row in line.Children) rows[row.Head] = string.Concat(row.Args);
                    piece.Grooves[line.Args[0]] = rows;
                    break;
                case "section": piece.ReadSection(line); break;
                default: throw line.Error($"'{line.Head}' means nothing in a score");
            }
        return piece;
    }

    /// <summary>"section A2 8 from A": eight bars, everything taken from A unless written anew.</summary>
    private void ReadSection(Line line)
    {
        var section = new Section { Name = line.Args[0], Bars = int.Parse(line.Args[1]), Tempo = (Tempo, Tempo) };
        if (line.Has("from"))
        {
            Section model = Sections[line.Word("from", "")];
            section.Chords = model.Chords;
            section.Loud = model.Loud;
            foreach (var (part, lines) in model.Parts) section.Parts[part] = lines;
        }
        var fresh = new HashSet<string>();
        foreach (Line child in line.Children)
            switch (child.Head)
            {
                case "chords":
                    Chord[][] bars = [.. child.Args.Where(a => a != "|").Select(a => a.Split(',').Select(text => ReadChord(child, text)).ToArray())];
                    section.Chords = fresh.Add("chords") ? bars : [.. section.Chords, .. bars];
                    break;
                case "loud": section.Loud = (Loudness(child.Args[0])!.Value, Loudness(child.Args[^1])!.Value); break;
                case "tempo": section.Tempo = (child.At(0), child.At(child.Args.Length - 1)); break;
                case "transpose": section.Transpose = (int)child.At(0); break;
                default:
                    if (Parts.All(p => p.Name != child.Head)) throw child.Error($"no part is called '{child.Head}'");
                    if (fresh.Add(child.Head)) section.Parts[child.Head] = [];
                    section.Parts[child.Head].Add(child);
                    break;
            }
        if (section.Chords.Length != section.Bars) throw line.Error($"{section.Chords.Length} bars of chords for {section.Bars} bars");
        Sections[section.Name] = section;
    }

    private static Chord ReadChord(Line line, string text)
    {
        try
        {
            return Chord.Read(text);
        }
        catch (FormatException fault)
        {
            throw line.Error(fault.Message);
        }
    }

    public static double? Loudness(string mark) => mark switch
    {
        "pp" => 0.34, "p" => 0.45, "mp" => 0.55, "mf" => 0.66, "f" => 0.78, "ff" => 0.9, "fff" => 0.98, _ => null,
    };
}
