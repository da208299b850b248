using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Plays recorded instruments from a SoundFont.</summary>
public sealed class FontSource(Line line) : Source
{
    private const int Taps = 8, Phases = 512;
    private static readonly float[] Table = MakeTable();

    /// <summary>Fonts by short name.</summary>
    private static readonly Dictionary<string, string> Files = new() { ["general"] = "/usr/share/sounds/sf2/MuseScore_General_Full.sf2" };

    private readonly SoundFont _font = SoundFont.Load(Find(line));
    private readonly int _bank = int.Parse(line.Args[1].Split(':')[0]), _program = int.Parse(line.Args[1].Split(':')[1]);
    private readonly double _key = line.Number("key", -1);
    private readonly double _attack = line.Number("attack", -1), _release = line.Number("release", 0), _skip = line.Number("skip", 0);
    private readonly double _slurSkip = line.Number("slurskip", 0.07);
    private readonly double _vibrato = line.Number("vibrato", 0), _rate = line.Number("rate", 5.4);
    private readonly double _soft = line.Number("soft", 0), _breath = line.Number("breath", 0), _width = line.Number("width", 1),
        _ring = line.Number("ring", 0), _cut = line.Number("decay", 0);
    private readonly double _scoop = line.Number("scoop", 0);
    private readonly bool _asIs = line.Has("asis");

    private static string Find(Line line)
    {
        if (!Files.TryGetValue(line.Args[0], out string? file)) throw line.Error($"no font '{line.Args[0]}'; there is {string.Join(", ", Files.Keys)}");
        return File.Exists(file) ? file
            : throw new FileNotFoundException($"{file} is missing. Install the package musescore-general-soundfont-lossless.");
    }

    private static float[] MakeTable()
    {
        var table = new float[(Phases + 1) * Taps];
        for (int p = 0; p <= Phases; p++)
        {
            double sum = 0;
            for (int k = 0; k < Taps; k++)
            {
                double t = k - (Taps / 2 - 1) - p / (double)Phases, w = Math.Cos(Math.PI * t / (Taps + 0.6));
                double v = (Math.Abs(t) < 1e-9 ? 1 : Math.Sin(Math.PI * t) / (Math.PI * t)) * w * w;
                table[p * Taps + k] = (float)v;
                sum += v;
            }
            for (int k = 0; k < Taps; k++) table[p * Taps + k] /= (float)sum;
        }
        return table;
    }

    protected override void Sound(in Note note, int at, Audio into)
    {
        // A recorded drum sits on a fixed key of its kit; the note's own pitch then tunes it up or down from there.
        double pitch = _key >= 0 ? _key + (note.Pitch - 60) : note.Pitch;
        int key = _key >= 0 ? (int)_key : (int)Math.Clamp(Math.Round(pitch), 0, 127);
        int velocity = (int)Math.Clamp(Math.Round(note.Velocity * 127 * (1 - _soft)), 1, 127);
        foreach (SoundFont.Part part in _font.Parts(_bank, _program, key, velocity)) Voice(note, part, pitch, key, at, into);
    }

    private static double Seconds(double timecents) => timecents <= -11999 ? 0 : Math.Pow(2, timecents / 1200);

    private void Voice(in Note note, SoundFont.Part part, double pitch, int key, int at, Audio into)
    {
        double[] v = part.Values;
        SoundFont.Sample sample = part.Sample;
        float[] data = _font.Data(sample);
        double root = v[58] >= 0 ? v[58] : sample.Key;
        double cents = (key - root) * v[56] + (pitch - key) * 100 + v[51] * 100 + v[52] + sample.Correction;
        if (_key < 0 && !_asIs) cents -= _font.Sour(sample, root - (v[51] * 100 + v[52] + sample.Correction) / 100);
        double from = note.Slurred ? (note.From - note.Pitch) * 100 : 0;
        double step = sample.Rate / (double)Audio.Rate;
        int loopFrom = sample.LoopStart + (int)(v[2] + 32768 * v[45]), loopTo = sample.LoopEnd + (int)(v[3] + 32768 * v[50]);
        bool loops = ((int)v[54] & 1) != 0 && loopTo > loopFrom + 8, always = (int)v[54] == 1;
        int last = Math.Min(data.Length, data.Length + (int)(v[1] + 32768 * v[12])) - 1;
        loopTo = Math.Min(loopTo, data.Length);

        double position = Math.Max(0, v[0] + 32768 * v[4]) + _skip * sample.Rate;
        if (note.Slurred && sample.Length > sample.Rate * 0.3) position += _slurSkip * sample.Rate;
        double delay = Seconds(v[33]), attack = note.Slurred ? 0.035 : _attack >= 0 ? _attack : Seconds(v[34]);
        double hold = Seconds(v[35] + v[39] * (60 - key)), decay = Seconds(v[36] + v[40] * (60 - key));
        double sustain = Math.Min(v[37], 1440) / 10, release = Math.Max(_release > 0 ? _release : Seconds(v[38]), 0.01);
        double loud = Level.Gain(-v[48] / 10) * Gain;
        var (left, right) = Sides(v[17] / 500 * _width + Pan);

        bool filtered = v[8] < 13400 || v[11] != 0;
        double cutoff = 8.176 * Math.Pow(2, v[8] / 1200), q = Math.Max(0.55, Level.Gain(v[9] / 10 - 3));
        double sweep = v[11], sweepAttack = Math.Max(Seconds(v[26]), 0.001), sweepDecay = Math.Max(Seconds(v[28]), 0.01),
            sweepSustain = 1 - v[29] / 1000;
        var filter = new Sweepable();

        double length = note.Length + _ring, gone = 0, level = 0;
        var dice = new Dice(note.Seed);
        double phase = dice.Next() * 2 * Math.PI, wobble = dice.Range(0.9, 1.1);
        double ratio = 0, open = 20000;
        double extra = _cut > 0 ? Fall(_cut) : 1, fading = 1, breath = 1;
        for (int i = 0; at + i < into.Length; i++)
        {
            double t = i / (double)Audio.Rate;
            if ((i & 31) == 0)
            {
                // A slur glides quickly from the note before; a fresh long note may be reached from just below.
                double bend = from != 0 ? from * Math.Exp(-t / 0.018) : length > 0.3 ? -_scoop * Math.Exp(-t / 0.035) : 0;
                if (_vibrato > 0 && t > 0.18) bend += _vibrato * Math.Min(1, (t - 0.18) / 0.35) * Math.Sin(2 * Math.PI * _rate * wobble * t + phase);
                ratio = step * Math.Pow(2, (cents + bend) / 1200);
                if (filtered)
                {
                    double e = t < sweepAttack ? t / sweepAttack : Math.Max(sweepSustain, 1 - (t - sweepAttack) / sweepDecay);
                    open = Math.Min(cutoff * Math.Pow(2, sweep * e / 1200), 20000);
                }
            }
            double s = t - delay, envelope;
            if (s < 0) envelope = 0;
            else if (s < attack) envelope = s / attack;
            else if (s < attack + hold) envelope = 1;
            else
            {
                double fallen = Math.Min(sustain, (s - attack - hold) / Math.Max(decay, 0.001) * 100);
                envelope = fallen < 0.01 ? 1 : Level.Gain(-fallen);
            }
            if (t < length) level = envelope;
            else
            {
                gone += 100.0 / (release * Audio.Rate);
                if (gone > 90) return;
                envelope = level * Level.Gain(-gone);
            }
            int whole = (int)position;
            if (whole + Taps >= last && !loops) return;
            int row = (int)((position - whole) * Phases + 0.5) * Taps, first = whole - (Taps / 2 - 1);
            double sum = 0;
            if (first >= 0 && whole + Taps < (loops ? loopTo : last))
                for (int k = 0; k < Taps; k++) sum += data[first + k] * Table[row + k];
            else
                for (int k = 0; k < Taps; k++)
                {
                    int j = first + k;
                    if (loops && j >= loopTo) j = loopFrom + (j - loopTo) % (loopTo - loopFrom);
                    if ((uint)j < (uint)data.Length) sum += data[j] * Table[row + k];
                }
            position += ratio;
            if (loops && position >= loopTo && (t < length || always)) position -= loopTo - loopFrom;
            if (filtered)
            {
                filter.Next(sum, open, q);
                sum = filter.Low;
            }
            fading *= extra;
            if (_breath > 0 && (i & 63) == 0 && length > 0.45) breath = Level.Gain(-_breath * Math.Pow(Math.Min(1.6, t / length) - 0.6, 2) * 2.8);
            double value = sum * envelope * loud * fading * breath;
            into.Left[at + i] += (float)(value * left);
            into.Right[at + i] += (float)(value * right);
        }
    }
}
