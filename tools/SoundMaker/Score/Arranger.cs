using System.Text.RegularExpressions;
using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Tones;

namespace Yearlight.SoundMaker.Score;

/// <summary>Turns a written piece into timed notes: repeats the form, lets figures follow the chords, leads voices, and plays like a person.</summary>
public sealed partial class Arranger
{
    /// <summary>A note on paper: beats from the start of its section, before anybody plays it.</summary>
    public sealed record Written(double Beat, double Beats, int Pitch, double Stress, bool Short, string Drum = "");

    /// <summary>A note as played, with its place on paper for the checks.</summary>
    public sealed record Played(Note Note, string Drum, double Beat, double Beats, int Section);

    public sealed record Place(Piece.Section Section, int Index, double Beat, double Time);

    private readonly Piece _piece;
    private readonly ToneBook _tones;
    private readonly List<(double Beat, double Time)> _clock = [(0, 0)];

    public List<Place> Places { get; } = [];
    public Dictionary<string, List<Played>> Parts { get; } = [];

    /// <summary>'more': how many beats to play on, past the end of the form, from the loop section again.</summary>
    public Arranger(Piece piece, ToneBook tones, double more)
    {
        _piece = piece;
        _tones = tones;
        int loop = Array.IndexOf(piece.Form, piece.Loop);
        double end = piece.Form.Sum(s => piece.Sections[s].Bars * Piece.Beats) + more;
        double beat = 0;
        for (int i = 0; beat < end; i = i + 1 < piece.Form.Length || loop < 0 ? i + 1 : loop)
        {
            if (i >= piece.Form.Length) break;
            Piece.Section section = piece.Sections[piece.Form[i]];
            Places.Add(new Place(section, i, beat, _clock[^1].Time));
            int steps = section.Bars * Piece.Beats * 4;
            for (int s = 0; s < steps; s++)
            {
                double tempo = section.Tempo.From + (section.Tempo.To - section.Tempo.From) * s / steps;
                _clock.Add((beat + (s + 1) / 4.0, _clock[^1].Time + 15 / tempo));
            }
            beat += section.Bars * Piece.Beats;
        }
        foreach (Piece.Part part in piece.Parts) Parts[part.Name] = Perform(part, end);
    }

    public double Time(double beat)
    {
        int i = Math.Clamp((int)(beat * 4), 0, _clock.Count - 2);
        return _clock[i].Time + (beat - _clock[i].Beat) * 4 * (_clock[i + 1].Time - _clock[i].Time);
    }

    private List<Played> Perform(Piece.Part part, double end)
    {
        var played = new List<Played>();
        bool kit = _tones.IsKit(part.Tone), slurs = !kit && _tones.Tone(part.Tone).Slurs;
        double early = kit ? 0 : _tones.Tone(part.Tone).Early;
        int[]? voicing = null;
        double drift = 0;
        foreach (Place place in Places)
        {
            if (!place.Section.Parts.ContainsKey(part.Name)) { voicing = null; continue; }
            List<Written> written = Write(part, place.Section, ref voicing);
            var (from, to) = place.Section.Loud;
            double length = place.Section.Bars * Piece.Beats;
            Written? before = null;
            int number = 0;
            foreach (Written w in written.OrderBy(w => w.Beat).ThenBy(w => w.Pitch))
            {
                if (place.Beat + w.Beat >= end) continue;
                // The same place in the form is always played the same way, so the loop closes on itself.
                ulong seed = Dice.Seed(_piece.Title, part.Name, place.Index, number++);
                var dice = new Dice(seed);
                drift = number == 1 ? 0 : drift * 0.9 + dice.Normal() * part.Loose * 0.35;
                double swing = _piece.Swing > 0 && Math.Abs(w.Beat * 2 % 1 - 0.5) < 0.01 ? _piece.Swing / 4 : 0;
                double start = Time(place.Beat + w.Beat + swing), stop = Time(place.Beat + w.Beat + w.Beats);
                double pulse = w.Beat % 4 == 0 ? 0.05 : w.Beat % 2 == 0 ? 0.03 : w.Beat % 1 == 0 ? 0.01 : w.Beat * 2 % 1 == 0 ? -0.03 : -0.06;
                double loud = (from + (to - from) * w.Beat / length) * w.Stress + pulse + dice.Normal() * 0.025;
                if (before != null && !kit) loud += Math.Clamp((w.Pitch - before.Pitch) * 0.006, -0.04, 0.05);
                bool slurred = slurs && before != null && !w.Short && w.Stress <= 1.05 && !before.Short
                    && Math.Abs(before.Beat + before.Beats - w.Beat) < 0.01 && before.Pitch != w.Pitch && Math.Abs(before.Pitch - w.Pitch) <= 12;
                double whole = stop - start;
                // Long notes lose only a breath at their end, short ones the part's share.
                double sounding = w.Short ? whole * 0.5 : slurs ? whole * 0.97 : Math.Max(whole * part.Gate, whole - 0.05);
                start = Math.Max(0, start - (slurred ? early * 0.4 : early) + part.Feel + drift + dice.Normal() * part.Loose * 0.6);
                if (slurred && played.Count > 0 && played[^1].Note.Length < start + 0.03 - played[^1].Note.Time)
                    played[^1] = played[^1] with { Note = played[^1].Note with { Length = start + 0.03 - played[^1].Note.Time } };
                int up = kit ? 0 : place.Section.Transpose;
                var note = new Note(start, sounding, w.Pitch + up, Math.Clamp(loud, 0.08, 1), seed, (before?.Pitch ?? w.Pitch) + up, slurred);
                played.Add(new Played(note, w.Drum, place.Beat + w.Beat, w.Beats, place.Index));
                before = w;
            }
        }
        return played;
    }

    /// <summary>All notes of one part in one section, as if on paper.</summary>
    private List<Written> Write(Piece.Part part, Piece.Section section, ref int[]? voicing)
    {
        var notes = new List<Written>();
        var pen = new Pen();
        double bar = 0;
        foreach (Line line in section.Parts[part.Name])
        {
            var words = new Queue<string>(line.Args);
            double scale = 1;
            int up = 0;
            while (words.TryPeek(out string? word))
            {
                if (Piece.Loudness(word) is { } loud) { scale = loud / ((section.Loud.From + section.Loud.To) / 2); words.Dequeue(); }
                else if (word == "up") { words.Dequeue(); up = int.Parse(words.Dequeue()); }
                else break;
            }
            List<Written> fresh;
            if (words.Count == 0) throw line.Error("nothing to play");
            if (words.Peek() is "like" or "under")
            {
                bool same = words.Dequeue() == "like";
                string other = words.Dequeue();
                if (words.TryDequeue(out string? more)) up = more == "up" ? int.Parse(words.Dequeue()) : throw line.Error($"'{more}' is unclear");
                int[]? none = null;
                fresh = Write(_piece.Parts.First(p => p.Name == other), section, ref none);
                if (!same) fresh = [.. fresh.Select(w => w with { Pitch = Below(w.Pitch, ChordAt(section, w.Beat)) })];
                bar = section.Bars;
            }
            else if (words.Peek() == "|") (fresh, bar) = Literal(line, words, bar, pen);
            else if (_tones.IsKit(part.Tone)) (fresh, bar) = Drums(line, words, bar);
            else (fresh, bar) = Figured(line, words, bar, part, section, ref voicing);
            notes.AddRange(fresh.Select(w => w with { Pitch = w.Drum != "" ? w.Pitch : w.Pitch + up, Stress = w.Stress * scale }));
        }
        return [.. notes.Where(w => w.Beat < section.Bars * Piece.Beats)];
    }

    public static Chord ChordAt(Piece.Section section, double beat)
    {
        Chord[] bar = section.Chords[Math.Clamp((int)(beat / Piece.Beats), 0, section.Bars - 1)];
        return bar[Math.Clamp((int)(beat % Piece.Beats / Piece.Beats * bar.Length), 0, bar.Length - 1)];
    }

    /// <summary>A second voice: the next chord tone at least a third below.</summary>
    private static int Below(int pitch, Chord chord)
    {
        for (int p = pitch - 3; p > pitch - 10; p--) if (chord.Contains(p)) return p;
        return pitch - 12;
    }

    [GeneratedRegex(@"^(?<grace>\^)?(?<notes>r|[a-g][#b]?\d?(\+[a-g][#b]?\d?)*)(:(?<length>\d+)(?<triplet>t)?(?<dots>\.*))?(?<marks>[~!']*)$")]
    private static partial Regex Token();

    /// <summary>What a written line hands on to the next: where on the staff it stopped, and the last note length.</summary>
    private sealed class Pen
    {
        public int Step = 5 * 7;
        public double Length = 1;
        public List<Written> Tied = [];
    }

    private static (List<Written>, double) Literal(Line line, Queue<string> words, double bar, Pen pen)
    {
        var notes = new List<Written>();
        double beat = bar * Piece.Beats, length = pen.Length, barStart = beat, grace = 0;
        int last = 0;
        while (words.TryDequeue(out string? word))
        {
            if (word == "|")
            {
                if (beat > barStart + 0.001 && Math.Abs((beat - barStart) % Piece.Beats) > 0.001)
                    throw line.Error($"bar {barStart / Piece.Beats + 1} has {beat - barStart:0.###} beats");
                barStart = beat;
                continue;
            }
            Match m = Token().Match(word);
            if (!m.Success) throw line.Error($"'{word}' is not a note");
            if (m.Groups["length"].Success)
            {
                length = 4.0 / int.Parse(m.Groups["length"].Value);
                if (m.Groups["triplet"].Success) length *= 2.0 / 3;
                length *= m.Groups["dots"].Length switch { 0 => 1, 1 => 1.5, _ => 1.75 };
            }
            string marks = m.Groups["marks"].Value;
            if (m.Groups["notes"].Value == "r") { beat += length; pen.Tied = []; continue; }
            var pitches = new List<int>();
            foreach (string name in m.Groups["notes"].Value.Split('+'))
            {
                var (c, read) = Theory.Class(name);
                int step = Theory.Step(name[0]), natural = new[] { 0, 2, 4, 5, 7, 9, 11 }[step], shift = ((c - natural + 18) % 12) - 6;
                int octave;
                if (read < name.Length) octave = int.Parse(name[read..]) + 1;
                else
                {
                    // No octave written: the nearest such note, counted in steps of the staff.
                    octave = pen.Step / 7;
                    int distance = octave * 7 + step - pen.Step;
                    if (distance > 3) octave--; else if (distance < -3) octave++;
                }
                pen.Step = octave * 7 + step;
                last = octave * 12 + natural + shift;
                pitches.Add(last);
            }
            if (m.Groups["grace"].Success)
            {
                grace = 0.12;
                notes.Add(new Written(beat, grace, last, 0.85, false));
                continue;
            }
            var struck = new List<Written>();
            foreach (int pitch in pitches)
            {
                Written? held = pen.Tied.Find(w => w.Pitch == pitch);
                if (held != null) notes.Remove(held);
                struck.Add(held != null
                    ? held with { Beats = held.Beats + length }
                    : new Written(beat + grace, length - grace, pitch, marks.Contains('!') ? 1.16 : 1, marks.Contains('\'')));
            }
            notes.AddRange(struck);
            pen.Tied = marks.Contains('~') ? struck : [];
            grace = 0;
            beat += length;
        }
        pen.Length = length;
        return (notes, beat / Piece.Beats);
    }

    /// <summary>"gallop*3 turn": each name stands for the bars that its pattern fills.</summary>
    private static IEnumerable<string> Repeated(Line line, Queue<string> words)
    {
        while (words.TryDequeue(out string? word))
        {
            string[] parts = word.Split('*');
            for (int i = 0; i < (parts.Length > 1 ? (int)line.Parse(parts[1]) : 1); i++) yield return parts[0];
        }
    }

    private (List<Written>, double) Drums(Line line, Queue<string> words, double bar)
    {
        var notes = new List<Written>();
        foreach (string name in Repeated(line, words))
        {
            if (name == "rest") { bar++; continue; }
            if (!_piece.Grooves.TryGetValue(name, out var rows)) throw line.Error($"no groove is called '{name}'");
            int steps = rows.Values.Max(r => r.Length);
            foreach (var (drum, row) in rows)
            {
                if (steps % row.Length != 0 || row.Length % 16 != 0) throw line.Error($"{name}: '{drum}' has {row.Length} steps");
                for (int s = 0; s < steps; s++)
                {
                    double beat = bar * Piece.Beats + s / 4.0;
                    double stress = row[s % row.Length] switch { 'X' => 1.2, 'x' => 1, 'o' => 0.75, 'g' => 0.42, 'r' or 'f' => 0.9, '.' => 0,
                        // A stroke that the drummer plays every other time or so, always at the same places.
                        '?' => new Dice(Dice.Seed(line.Source, name, drum, bar, s)).Next() < 0.5 ? 0.4 : 0, _ => throw line.Error($"{name}: '{row[s % row.Length]}' is not a stroke") };
                    if (stress == 0) continue;
                    char stroke = row[s % row.Length];
                    notes.Add(new Written(beat, 0.25, 60, stress, false, drum));
                    if (stroke == 'r') notes.Add(new Written(beat + 0.125, 0.125, 60, stress * 0.8, false, drum));
                    if (stroke == 'f') notes.Add(new Written(Math.Max(0, beat - 0.06), 0.1, 60, stress * 0.5, false, drum));
                }
            }
            bar += steps / 16.0;
        }
        return (notes, bar);
    }

    private (List<Written>, double) Figured(Line line, Queue<string> words, double bar, Piece.Part part, Piece.Section section, ref int[]? voicing)
    {
        var notes = new List<Written>();
        foreach (string name in Repeated(line, words))
        {
            if (name == "rest") { bar++; continue; }
            if (!_piece.Figures.TryGetValue(name, out string[]? tokens)) throw line.Error($"no figure is called '{name}'");
            double step = 4.0 / _piece.Steps[name], bars = Math.Max(1, Math.Round(tokens.Length * step / Piece.Beats));
            int steps = (int)Math.Round(bars * Piece.Beats / step);
            for (int s = 0; s < steps; s++)
            {
                string token = tokens[s % tokens.Length];
                if (token is "." or "-") continue;
                double beat = bar * Piece.Beats + s * step, length = step;
                for (int next = s + 1; next < steps && tokens[next % tokens.Length] == "-"; next++) length += step;
                Chord chord = ChordAt(section, beat);
                bool strong = token.EndsWith('!'), brief = token.EndsWith('\'');
                token = token.TrimEnd('!', '\'');
                double stress = strong ? 1.16 : 1;
                if (token is "x" or "o")
                {
                    // A held chord moves with the harmony below it.
                    for (double from = beat, end = beat + length, to; from < end - 0.01; from = to)
                    {
                        Chord now = ChordAt(section, from);
                        for (to = from + 0.25; to < end - 0.01 && ChordAt(section, to) == now; to += 0.25) { }
                        voicing = now.Voiced(voicing, part.Voices, part.Low, part.High);
                        int[] chosen = voicing;
                        double start = from, lasts = to - from;
                        notes.AddRange(chosen.Select(p => new Written(start, lasts, p, token == "o" ? 0.75 * stress : stress, brief)));
                    }
                    continue;
                }
                int root = part.Bass ? chord.Bass : chord.Root, at = part.Low + ((root - part.Low) % 12 + 12) % 12, pitch;
                if (token == "p")
                {
                    // A power chord: root, fifth and octave.
                    notes.AddRange(new[] { 0, chord.Degree(5, _piece.Scale), 12 }.Select(up => new Written(beat, length, at + up, stress, brief)));
                    continue;
                }
                if (token == ">")
                {
                    // A step that leads into the next chord's lowest note from below.
                    Chord next = ChordAt(section, beat + length);
                    int goal = part.Low + (((part.Bass ? next.Bass : next.Root) - part.Low) % 12 + 12) % 12;
                    pitch = goal - 1;
                    while (!_piece.Scale.Contains(pitch % 12)) pitch--;
                }
                else
                {
                    int octave = token.Count(c => c == ',');
                    int degree = (int)line.Parse(token.TrimEnd(','));
                    bool inverted = part.Bass && chord.Bass != chord.Root && degree % 7 != 1;
                    if (inverted)
                    {
                        pitch = at + 7 + (degree - 1) / 7 * 12;
                        while (!chord.Contains(pitch)) pitch++;
                    }
                    else pitch = at + chord.Degree(degree, _piece.Scale);
                    pitch -= 12 * octave;
                }
                notes.Add(new Written(beat, length, pitch, stress, brief));
            }
            bar += bars;
        }
        return (notes, bar);
    }
}
