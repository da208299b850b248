using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Tones;

namespace Yearlight.SoundMaker.Score;

/// <summary>Reads the notes of a finished arrangement as a strict teacher would, and draws them.</summary>
public sealed class ScoreCheck
{
    private sealed record Sounding(Piece.Part Part, int Pitch, double From, double To, int Section, double Velocity);

    private readonly Piece _piece;
    private readonly Mixer.Result _result;
    private readonly Arranger _score;
    private readonly ToneBook _tones;
    private readonly TextWriter _to;
    private readonly double _end;
    private readonly List<Arranger.Place> _places;
    private readonly List<Sounding> _notes = [];
    private readonly List<Arranger.Played> _strokes = [];

    public ScoreCheck(Piece piece, Mixer.Result result, ToneBook tones, TextWriter to)
    {
        (_piece, _result, _score, _tones, _to) = (piece, result, result.Arranger, tones, to);
        _end = piece.Form.Sum(s => piece.Sections[s].Bars * Piece.Beats);
        _places = [.. _score.Places.Where(p => p.Beat < _end)];
        foreach (Piece.Part part in piece.Parts)
            foreach (Arranger.Played n in _score.Parts[part.Name].Where(n => n.Beat < _end))
                if (tones.IsKit(part.Tone)) _strokes.Add(n);
                else if (!tones.Tone(part.Tone).Noise) _notes.Add(new Sounding(part, (int)n.Note.Pitch, n.Beat, n.Beat + n.Beats, n.Section, n.Note.Velocity));
    }

    public void Run()
    {
        _to.WriteLine($"== {_piece.Title}: {_piece.Tonic} {_piece.Mode}, {_piece.Tempo} beats a minute, {_notes.Count} notes and {_strokes.Count} drum strokes");
        Sections();
        Tunes();
        Leading();
        Rubs();
        Repeats();
        _result.Balance.Report(_to);
    }

    private Arranger.Place PlaceOf(double beat) => _places.Last(p => p.Beat <= beat + 0.01);

    private bool InChord(int pitch, double beat)
    {
        Arranger.Place place = PlaceOf(beat);
        return Arranger.ChordAt(place.Section, beat + 0.01 - place.Beat).Contains(pitch - place.Section.Transpose);
    }

    private bool Sings(Piece.Part part) => !part.Bass && _tones.Tone(part.Tone).Slurs;

    private List<Sounding> At(double beat) => [.. _notes.Where(n => n.From <= beat + 0.01 && n.To > beat + 0.01)];

    /// <summary>Key, density and loudness from section to section.</summary>
    private void Sections()
    {
        foreach (Arranger.Place place in _places)
        {
            double to = place.Beat + place.Section.Bars * Piece.Beats, seconds = _score.Time(to) - place.Time;
            var here = _notes.Where(n => n.From >= place.Beat && n.From < to).ToList();
            int[] scale = [.. _piece.Scale.Select(s => (s + place.Section.Transpose + 12) % 12)];
            double Share(Func<Sounding, bool> rule) => here.Count(rule) * 100.0 / Math.Max(1, here.Count);
            double loud = Loudness.Integrated(_result.Audio.Cut(Audio.Samples(place.Time), Audio.Samples(seconds)));
            int strokes = _strokes.Count(n => n.Beat >= place.Beat && n.Beat < to);
            _to.WriteLine($"  {place.Section.Name,-8} {place.Section.Bars,2} bars  in key {Share(n => scale.Contains(n.Pitch % 12)):0} %, "
                + $"with the chords {Share(n => scale.Contains(n.Pitch % 12) || InChord(n.Pitch, n.From)):0} %   "
                + $"notes a second {here.Count / seconds,5:0.0}  strokes {strokes / seconds,5:0.0}   loudness {loud:0.0}");
        }
    }

    /// <summary>Range, steps and leaps of every part that sings.</summary>
    private void Tunes()
    {
        foreach (var part in _notes.Where(n => Sings(n.Part)).GroupBy(n => n.Part))
        {
            var line = part.OrderBy(n => n.From).ToList();
            if (line.Count < 8) continue;
            var moves = line.Zip(line.Skip(1)).Where(p => p.Second.From - p.First.To < 0.5)
                .Select(p => Math.Abs(p.Second.Pitch - p.First.Pitch)).Where(m => m > 0).ToList();
            var strong = line.Where(n => n.From % 2 < 0.01).ToList();
            _to.WriteLine($"  {part.Key.Name}: {Range(line)}, {moves.Count(m => m <= 2) * 100 / Math.Max(1, moves.Count)} % steps, "
                + $"largest leap {moves.DefaultIfEmpty().Max()} semitones, "
                + $"{strong.Count(n => InChord(n.Pitch, n.From)) * 100 / Math.Max(1, strong.Count)} % chord tones on strong beats");
            _to.WriteLine("    " + string.Join("; ", line.GroupBy(n => n.Section).Select(s => $"{_piece.Form[s.Key]} {Range(s)}")));
        }

        static string Range(IEnumerable<Sounding> notes) => $"{Theory.Name(notes.Min(n => n.Pitch))} to {Theory.Name(notes.Max(n => n.Pitch))}";
    }

    /// <summary>Parallel octaves and fifths between tune and bass from bar to bar, and how far the pad's voices travel.</summary>
    private void Leading()
    {
        int parallel = 0, moves = 0;
        (int Top, int Low)? last = null;
        for (double beat = 0; beat < _end; beat += Piece.Beats)
        {
            var now = At(beat);
            Sounding? tune = now.Where(n => Sings(n.Part)).MaxBy(n => n.Velocity), bass = now.Find(n => n.Part.Bass);
            if (tune == null || bass == null) { last = null; continue; }
            if (last is { } l && l.Top != tune.Pitch && l.Low % 12 != bass.Pitch % 12)
            {
                moves++;
                int gap = (tune.Pitch - bass.Pitch) % 12;
                if (gap == (l.Top - l.Low) % 12 && gap is 0 or 7) parallel++;
            }
            last = (tune.Pitch, bass.Pitch);
        }
        _to.WriteLine($"  tune and bass from bar to bar: {parallel} parallel fifths or octaves in {moves} moves");

        var chords = _notes.Where(n => n.Part.Name == "pad").GroupBy(n => n.From).OrderBy(g => g.Key).Select(g => g.Select(n => n.Pitch).Order().ToArray()).ToList();
        var travel = chords.Zip(chords.Skip(1)).Where(p => p.First.Length == p.Second.Length)
            .Select(p => p.First.Zip(p.Second).Average(v => Math.Abs(v.First - v.Second))).ToList();
        if (travel.Count > 0) _to.WriteLine($"  the pad's voices move {travel.Average():0.0} semitones from chord to chord, {travel.Max():0.0} at most");
    }

    /// <summary>Close intervals deep down make mud; semitone rubs that no chord explains sound like mistakes.</summary>
    private void Rubs()
    {
        int mud = 0;
        var rubs = new Dictionary<string, double>();
        for (double beat = 0; beat < _end; beat += 0.25)
        {
            var now = At(beat).Where(n => beat - n.From < 4).ToList();
            foreach (Sounding a in now)
                foreach (Sounding b in now.Where(b => b.Pitch > a.Pitch))
                {
                    int gap = b.Pitch - a.Pitch;
                    if (b.Pitch < 50 && gap < 7) mud++;
                    if (gap is not (1 or 11 or 13) || b.To - b.From < 0.4 || a.To - a.From < 0.4 || InChord(a.Pitch, beat) && InChord(b.Pitch, beat)) continue;
                    Arranger.Place place = PlaceOf(beat);
                    string where = $"{place.Section.Name} bar {(int)((beat - place.Beat) / 4) + 1}: {a.Part.Name} {Theory.Name(a.Pitch)} against {b.Part.Name} {Theory.Name(b.Pitch)}";
                    rubs[where] = rubs.GetValueOrDefault(where) + 0.25;
                }
        }
        var longer = rubs.Where(r => r.Value > 1).OrderByDescending(r => r.Value).ToList();
        _to.WriteLine($"  close low intervals: {mud} sixteenths; semitone rubs of more than a beat: {longer.Count}");
        foreach (var (where, beats) in longer) _to.WriteLine($"    {beats:0.##} beats in {where}");
    }

    /// <summary>How much is new when a section comes back.</summary>
    private void Repeats()
    {
        HashSet<(string, double, int)> Of(Arranger.Place p) =>
            [.. _notes.Where(n => n.Section == p.Index).Select(n => (n.Part.Name, Math.Round(n.From - p.Beat, 2), n.Pitch - p.Section.Transpose))];
        foreach (var group in _places.GroupBy(p => p.Section.Name.TrimEnd('2', '3', '4')))
            foreach (Arranger.Place again in group.Skip(1))
            {
                var first = Of(group.First());
                var second = Of(again);
                _to.WriteLine($"  {again.Section.Name} differs from {group.First().Section.Name} in {100 - 100 * second.Count(first.Contains) / Math.Max(1, second.Count)} % of its notes");
            }
    }

    /// <summary>The notes as coloured bars, one colour a part, with the density of each bar below.</summary>
    public void Draw(string path)
    {
        const int width = 1600, height = 520, low = 26;
        int[] colours = [0xFFD166, 0x06D6A0, 0x4CC9F0, 0xEF476F, 0xB388EB, 0xF78C6B, 0x90BE6D, 0x8ECAE6, 0xFF99C8, 0xC0C0C0, 0xE9C46A, 0x80ED99];
        var p = new int[width * height];
        Array.Fill(p, 0x14161C);
        void Box(double x0, double x1, int y0, int y1, int colour)
        {
            for (int y = Math.Max(0, y0); y < Math.Min(height, y1); y++)
                for (int x = Math.Max(0, (int)x0); x < Math.Min(width, Math.Max(x0 + 1, x1)); x++) p[y * width + x] = colour;
        }
        double X(double beat) => beat * width / _end;
        int Y(int pitch) => 438 - (pitch - low) * 5;
        foreach (Arranger.Place place in _places) Box(X(place.Beat), X(place.Beat) + 1, 0, height, 0x707684);
        for (int octave = 36; octave < 100; octave += 12) Box(0, width, Y(octave) + 2, Y(octave) + 3, 0x2A2E38);
        foreach (Sounding n in _notes) Box(X(n.From), X(n.To) - 1, Y(n.Pitch), Y(n.Pitch) + 4, colours[_piece.Parts.IndexOf(n.Part) % colours.Length]);
        for (double b = 0; b < _end; b += Piece.Beats)
        {
            int count = _notes.Count(n => n.From >= b && n.From < b + Piece.Beats) + _strokes.Count(n => n.Beat >= b && n.Beat < b + Piece.Beats);
            Box(X(b), X(b + Piece.Beats) - 1, height - 2 - count / 2, height, 0x5B8DEF);
        }
        Files.Png(path, width, height, p);
    }
}
