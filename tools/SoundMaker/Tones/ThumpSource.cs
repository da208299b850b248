using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>The body of a blow or drum: a sine that falls from one pitch to another while it dies away.</summary>
public sealed class ThumpSource(Line line) : Source
{
    private readonly double _from = line.Number("from", 180), _to = line.Number("to", 55), _bend = line.Number("bend", 0.03),
        _decay = line.Number("decay", 0.3);
    private readonly double _attack = line.Number("attack", 0.0008), _hold = line.Number("hold", 0),
        _drive = line.Number("drive", 0), _skin = line.Number("skin", 0);
    private readonly double _start = line.Number("phase", 0.12);

    protected override void Sound(in Note note, int at, Audio into)
    {
        double tune = Math.Pow(2, (note.Pitch - 60) / 12), phase = _start * 2 * Math.PI, skin = 0, level = 1, fall = Fall(_decay),
            skinFall = Fall(_decay * 0.45), skinLevel = _skin;
        double drive = Level.Gain(_drive), gain = Gain * note.Velocity * 0.8;
        int attack = Math.Max(1, Audio.Samples(_attack)), hold = Audio.Samples(_hold), end = Math.Min(into.Length - at, hold + Audio.Samples(_decay * 1.3));
        var (left, right) = Sides(Pan);
        for (int i = 0; i < end; i++)
        {
            double f = (_to + (_from - _to) * Math.Exp(-i / (_bend * Audio.Rate))) * tune * (0.97 + 0.06 * note.Velocity);
            phase += 2 * Math.PI * f / Audio.Rate;
            skin += 2 * Math.PI * f * 1.593 / Audio.Rate;
            double v = Math.Sin(phase) + Math.Sin(skin) * skinLevel;
            if (_drive > 0) v = Math.Tanh(v * drive) / Math.Tanh(drive);
            v *= level * gain;
            if (i > hold) { level *= fall; skinLevel *= skinFall; }
            if (i < attack) v *= i / (double)attack;
            into.Left[at + i] += (float)(v * left);
            into.Right[at + i] += (float)(v * right);
        }
    }
}
