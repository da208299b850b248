using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Tones;

namespace Yearlight.SoundMaker.Score;

/// <summary>Renders every part, sets its loudness by measurement, places it in the room and finishes the mix.</summary>
public sealed class Mixer(Piece piece, ToneBook tones)
{
    private const double Target = -16, Ceiling = -2, Overlap = 0.04;

    public sealed record Result(Audio Audio, int LoopStart, int LoopLength, Arranger Arranger, Balance Balance);

    public Result Render(string? solo = null)
    {
        bool loops = piece.Loop != "";
        // A loop is cut a few bars after its first note, where nothing of the intro rings on any more.
        double spare = loops ? Math.Ceiling(4.5 / (240 / piece.Tempo)) * Piece.Beats : 0;
        var score = new Arranger(piece, tones, spare);
        double form = piece.Form.Sum(s => piece.Sections[s].Bars * Piece.Beats);
        double end = score.Time(form + spare);
        var mix = new Audio(Audio.Samples(end + (loops ? 0.2 : 5)));
        Audio hall = new(mix.Length), room = new(mix.Length), echo = new(mix.Length);
        double[] duck = Duck(score, mix.Length);
        var balance = new Balance();
        var stems = new (Audio Sound, double Left, double Right)?[piece.Parts.Count];
        Parallel.For(0, stems.Length, new ParallelOptions { MaxDegreeOfParallelism = 6 }, i =>
        {
            Piece.Part part = piece.Parts[i];
            if (solo != null && !solo.Split(',').Contains(part.Name) || score.Parts[part.Name].Count == 0) return;
            Audio stem = Stem(part, score, mix.Length);
            double loud = Loudness.Integrated(stem);
            if (loud <= -69) return;
            for (int s = 0; part.Duck > 0 && s < stem.Length; s++)
            {
                float g = (float)(1 - part.Duck * duck[s]);
                stem.Left[s] *= g;
                stem.Right[s] *= g;
            }
            // "level" is what a part weighs in the mix: its own loudness is measured and set, however loud the instrument is.
            double gain = Level.Gain(-22 - loud + part.Level), angle = (part.Pan + 1) * Math.PI / 4;
            stems[i] = (stem, Math.Cos(angle) * Math.Sqrt(2) * gain, Math.Sin(angle) * Math.Sqrt(2) * gain);
            balance.Add(part.Name, stem, stems[i]!.Value.Left, stems[i]!.Value.Right);
        });
        // Added in the order of the score, so that the same score always gives the same file.
        for (int i = 0; i < stems.Length; i++)
        {
            if (stems[i] is not var (stem, left, right)) continue;
            Piece.Part part = piece.Parts[i];
            mix.Add(stem, left, right);
            if (part.Hall > 0) hall.Add(stem, left * part.Hall, right * part.Hall);
            if (part.Room > 0) room.Add(stem, left * part.Room, right * part.Room);
            if (part.Echo > 0) echo.Add(stem, left * part.Echo, right * part.Echo);
            stems[i] = null;
        }

        Audio echoes = Echo(echo, 45 / piece.Tempo);
        hall.Add(echoes, 0.25);
        Biquad.HighPass(220).Run(hall);
        Biquad.HighPass(140).Run(room);
        mix.Add(echoes);
        Audio tail = new Space(piece.HallDecay, 1.6, 0.45, 11, 0.022).Run(hall);
        Chain.Width(tail, 1.35);
        mix.Add(tail, 1.1);
        mix.Add(new Space(0.55, 0.7, 0.35, 23, 0.004).Run(room), 1.0);
        Master(mix);

        int length = loops ? Audio.Samples(end) : mix.Length, loopStart = 0;
        if (loops)
        {
            Arranger.Place again = score.Places.First(p => p.Beat >= form);
            double from = score.Places[again.Index].Time;
            loopStart = Audio.Samples(from + end - again.Time);
            // The last moments turn into those before the loop point: both are the same music, so the join is exact.
            int blend = Audio.Samples(Overlap);
            for (int i = 0; i < blend; i++)
            {
                float x = (i + 1) / (float)blend;
                int to = length - blend + i, other = loopStart - blend + i;
                mix.Left[to] = mix.Left[to] * (1 - x) + mix.Left[other] * x;
                mix.Right[to] = mix.Right[to] * (1 - x) + mix.Right[other] * x;
            }
        }
        else
        {
            int fade = Audio.Samples(2.5);
            for (int i = 0; i < fade; i++)
            {
                float g = (float)Math.Pow(1 - (i + 1) / (double)fade, 1.5);
                mix.Left[length - fade + i] *= g;
                mix.Right[length - fade + i] *= g;
            }
        }
        return new Result(mix.Cut(0, length), loopStart, loops ? length - loopStart : 0, score, balance);
    }

    private Audio Stem(Piece.Part part, Arranger score, int length)
    {
        var stem = new Audio(length);
        List<Arranger.Played> notes = score.Parts[part.Name];
        if (tones.IsKit(part.Tone))
        {
            var pieces = tones.Kit(part.Tone);
            if (notes.FirstOrDefault(n => pieces.All(p => p.Name != n.Drum)) is { } odd) throw part.Line.Error($"kit {part.Tone} has no '{odd.Drum}'");
            foreach (ToneBook.Piece drum in pieces)
            {
                var one = new Audio(length);
                foreach (Arranger.Played n in notes.Where(n => n.Drum == drum.Name)) drum.Tone.Play(n.Note with { Pitch = drum.Pitch + new Dice(n.Note.Seed).White() * 0.12 }, one);
                double peak = one.Peak();
                if (peak < 1e-6) continue;
                one.Scale(0.5 / peak);
                drum.Tone.Finish(one);
                double gain = Level.Gain(drum.Gain) * 0.5 / one.Peak(), angle = (drum.Pan + 1) * Math.PI / 4;
                stem.Add(one, gain * Math.Cos(angle) * Math.Sqrt(2), gain * Math.Sin(angle) * Math.Sqrt(2));
            }
            foreach (Line step in tones.KitChain(part.Tone)) Chain.Apply(step, stem);
            return stem;
        }
        Tone tone = tones.Tone(part.Tone);
        foreach (Arranger.Played n in notes) tone.Play(n.Note, stem);
        if (part.Double)
        {
            // The same part played a second time, a little differently; one take for each ear.
            var second = new Audio(length);
            foreach (Arranger.Played n in notes)
            {
                var own = new Dice(n.Note.Seed + 99);
                tone.Play(n.Note with { Seed = n.Note.Seed + 99, Time = Math.Max(0, n.Note.Time + own.Normal() * 0.006 + 0.004), Pitch = n.Note.Pitch + 0.04, Velocity = Math.Clamp(n.Note.Velocity + own.Normal() * 0.04, 0.05, 1) }, second);
            }
            float[] one = stem.Mono(), two = second.Mono();
            for (int i = 0; i < length; i++) { stem.Left[i] = one[i] * 0.92f + two[i] * 0.08f; stem.Right[i] = two[i] * 0.92f + one[i] * 0.08f; }
        }
        double loud = Loudness.Integrated(stem);
        if (loud > -69) stem.Scale(Level.Gain(-20 - loud));
        tone.Finish(stem);
        return stem;
    }

    /// <summary>How far the kick drum pushes other parts down at each moment.</summary>
    private static double[] Duck(Arranger score, int length)
    {
        var duck = new double[length];
        foreach (Arranger.Played n in score.Parts.Values.SelectMany(p => p).Where(n => n.Drum == "kick"))
        {
            int at = Audio.Samples(n.Note.Time), size = Audio.Samples(0.16);
            for (int i = 0; i < size && at + i < length; i++)
            {
                double x = i / (double)size, g = Math.Min(1, i / 90.0) * (0.5 + 0.5 * Math.Cos(Math.PI * x)) * n.Note.Velocity;
                duck[at + i] = Math.Max(duck[at + i], g);
            }
        }
        return duck;
    }

    /// <summary>Repeats that wander between the ears and grow darker, a dotted eighth apart.</summary>
    private static Audio Echo(Audio dry, double seconds)
    {
        var wet = new Audio(dry.Length);
        int delay = Audio.Samples(seconds);
        Biquad darkL = Biquad.LowPass(3200), darkR = darkL, thinL = Biquad.HighPass(320), thinR = thinL;
        for (int i = delay; i < dry.Length; i++)
        {
            double l = (dry.Left[i - delay] + dry.Right[i - delay]) * 0.5 + wet.Right[i - delay] * 0.42, r = wet.Left[i - delay] * 0.85;
            wet.Left[i] = (float)thinL.Next(darkL.Next(l));
            wet.Right[i] = (float)thinR.Next(darkR.Next(r));
        }
        return wet;
    }

    /// <summary>What a finished mix of this kind looks like: decibel per octave band from 63 Hz to 16 kHz, against 1 kHz.</summary>
    private static readonly double[] Wanted = [6, 6, 4, 2, 0, -2.5, -5, -9, -17];

    /// <summary>Leans the whole mix towards that shape, never by more than 5 dB in any octave.</summary>
    private static void Colour(Audio mix)
    {
        const int size = 8192;
        var power = new double[size / 2];
        for (int at = 0; at + size < mix.Length; at += 2 * size)
        {
            var data = new System.Numerics.Complex[size];
            for (int i = 0; i < size; i++) data[i] = new(mix.Left[at + i] * Math.Sin(Math.PI * i / size), mix.Right[at + i] * Math.Sin(Math.PI * i / size));
            Fourier.Run(data, false);
            for (int k = 1; k < power.Length; k++) power[k] += Math.Pow(data[k].Magnitude, 2) + Math.Pow(data[size - k].Magnitude, 2);
        }
        var gains = new double[Wanted.Length];
        Biquad[] Filters() => [.. gains.Select((g, i) => Biquad.Peak(62.5 * Math.Pow(2, i), g, 1.1))];
        for (int round = 0; round < 12; round++)
        {
            Biquad[] filters = Filters();
            var found = new double[Wanted.Length];
            for (int k = 1; k < power.Length; k++)
            {
                double hz = k * (double)Audio.Rate / size;
                int band = (int)Math.Round(Math.Log2(hz / 62.5));
                if (band >= 0 && band < found.Length) found[band] += power[k] * filters.Aggregate(1.0, (p, f) => p * f.Power(hz));
            }
            var over = found.Select((p, i) => 10 * Math.Log10(p + 1e-9) - Wanted[i]).ToArray();
            double middle = over.Skip(1).Take(6).Average();
            for (int i = 0; i < gains.Length; i++) gains[i] = Math.Clamp(gains[i] - (over[i] - middle) * 0.4, -5, 5);
        }
        // Most of the way, not all: a piece may keep its own light.
        for (int i = 0; i < gains.Length; i++) gains[i] *= 0.85;
        foreach (Biquad filter in Filters()) filter.Run(mix);
    }

    private static void Master(Audio mix)
    {
        Biquad.HighPass(30).Run(mix);
        Colour(mix);
        mix.Scale(Level.Gain(-18 - Loudness.Integrated(mix)));
        Dynamics.Compress(mix, -17, 1.8, 0.025, 0.18);
        mix.Each(x => Biquad.HighPass(22).Run(Shaper.Warm(x, 2)));
        for (int pass = 0; pass < 2; pass++)
        {
            mix.Scale(Level.Gain(Target - Loudness.Integrated(mix)));
            Dynamics.Limit(mix, Ceiling);
        }
    }
}
