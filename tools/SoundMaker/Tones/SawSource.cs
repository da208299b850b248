using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Detuned saw or pulse waves through a moving low-pass filter: basses, leads, pads, stabs.</summary>
public sealed class SawSource(Line line) : Source
{
    private readonly int _voices = (int)line.Number("voices", 1);
    private readonly double _detune = line.Number("detune", 12), _width = line.Number("width", 0.7),
        _pulse = line.Number("pulse", 0), _sub = line.Number("sub", 0);
    private readonly double _cutoff = line.Number("cutoff", 2000), _sweep = line.Number("sweep", 0),
        _sweepDecay = line.Number("sweepdecay", 0.3), _q = line.Number("q", 0.8);
    private readonly double _attack = line.Number("attack", 0.004), _decay = line.Number("decay", 0.4),
        _sustain = line.Number("sustain", 0.8), _release = line.Number("release", 0.08);
    private readonly double _vibrato = line.Number("vibrato", 0), _rate = line.Number("rate", 5.6), _touch = line.Number("touch", 0.6);

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        var phase = new double[_voices];
        var ratio = new double[_voices];
        var sides = new (double Left, double Right)[_voices];
        for (int v = 0; v < _voices; v++)
        {
            double place = _voices == 1 ? 0 : v * 2.0 / (_voices - 1) - 1;
            phase[v] = dice.Next();
            ratio[v] = Math.Pow(2, (place * _detune + (_voices > 1 ? dice.Range(-1, 1) : 0)) / 1200);
            sides[v] = Sides(Pan + place * _width * ((v & 1) == 0 ? 1 : -1));
        }
        if (_voices == 1) phase[0] = 0.25;
        double low = 0, f0 = note.Frequency, glide = note.Slurred ? (note.From - note.Pitch) : 0, wave = dice.Next() * 6.28;
        var left = new Sweepable();
        var right = new Sweepable();
        double gain = Gain * (1 - _touch + _touch * note.Velocity) / Math.Sqrt(_voices) * 0.5,
            open = _cutoff * Math.Pow(2, (note.Velocity - 0.75) * 2 * _touch);
        int length = Audio.Samples(note.Length), end = Math.Min(into.Length - at, length + Audio.Samples(_release * 1.2));
        double release = Fall(_release * 1.2), level = 1, attack = note.Slurred ? 0.01 : _attack, step = f0 / Audio.Rate, cutoff = open;
        for (int i = 0; i < end; i++)
        {
            double t = i / (double)Audio.Rate;
            if ((i & 15) == 0)
            {
                double bend = glide * Math.Exp(-t / 0.02);
                if (_vibrato > 0 && t > 0.2) bend += _vibrato / 100 * Math.Min(1, (t - 0.2) / 0.3) * Math.Sin(6.2832 * _rate * t + wave);
                step = f0 * Math.Pow(2, bend / 12) / Audio.Rate;
                cutoff = open * Math.Pow(2, _sweep * Math.Exp(-t / _sweepDecay * 3));
            }
            double l = 0, r = 0;
            for (int v = 0; v < _voices; v++)
            {
                double d = step * ratio[v], p = phase[v];
                double y = 2 * p - 1 - Edge(p, d);
                if (_pulse > 0)
                {
                    double p2 = p + _pulse;
                    if (p2 >= 1) p2 -= 1;
                    y -= 2 * p2 - 1 - Edge(p2, d);
                }
                phase[v] = p + d >= 1 ? p + d - 1 : p + d;
                l += y * sides[v].Left;
                r += y * sides[v].Right;
            }
            if (_sub > 0)
            {
                low += step;
                if (low >= 1) low -= 1;
                double s = Math.Sin(6.28318530718 * low) * _sub * Math.Sqrt(_voices) * 1.6;
                l += s; r += s;
            }
            double e = t < attack ? t / attack : _sustain + (1 - _sustain) * Math.Exp(-(t - attack) / _decay * 3);
            if (i >= length) level *= release;
            left.Next(l, cutoff, _q);
            right.Next(r, cutoff, _q);
            into.Left[at + i] += (float)(left.Low * e * level * gain);
            into.Right[at + i] += (float)(right.Low * e * level * gain);
        }
    }

    /// <summary>Rounds the corner of a wave so that it does not alias.</summary>
    private static double Edge(double p, double d)
    {
        if (p < d) { p /= d; return p + p - p * p - 1; }
        if (p > 1 - d) { p = (p - 1) / d; return p * p + p + p + 1; }
        return 0;
    }
}
