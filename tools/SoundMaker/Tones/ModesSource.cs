using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>A struck solid (bell, glass, steel, wood, ice): a handful of ringing partials "ratio:loudness:decay".</summary>
public sealed class ModesSource : Source
{
    private readonly (double Ratio, double Loud, double Decay)[] _modes;
    private readonly double _beat, _width, _touch, _attack, _spread, _bend, _bendTime;

    public ModesSource(Line line)
    {
        _modes = [.. line.Args.Where(a => a.Contains(':')).Select(a => a.Split(':')).Select(p => (line.Parse(p[0]), line.Parse(p[1]), line.Parse(p[2])))];
        _beat = line.Number("beat", 1.2);
        _width = line.Number("width", 0.4);
        _touch = line.Number("touch", 0.7);
        _attack = line.Number("attack", 0.0006);
        _spread = line.Number("spread", 0);
        _bend = line.Number("bend", 0);
        _bendTime = line.Number("bendtime", 0.03);
    }

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        foreach (var (ratio, loud, decay) in _modes)
            for (int twin = 0; twin < 2; twin++)
            {
                double f = note.Frequency * ratio * (1 + _spread * dice.White()) + (twin == 0 ? -_beat : _beat) * 0.5 * dice.Range(0.6, 1.4);
                if (f > 19000) continue;
                // A softer strike wakes the high partials less.
                double g = Gain * loud * 0.25 * Math.Pow(note.Velocity, 0.6 + _touch * Math.Log2(Math.Max(1, ratio)) * 0.6);
                var (left, right) = Sides(Pan + _width * (twin == 0 ? -1 : 1) * dice.Range(0.5, 1));
                double w = 2 * Math.PI * f / Audio.Rate, fall = Fall(decay), level = 1, phase = twin == 0 ? 0 : dice.Range(0, 0.6);
                int attack = Math.Max(1, Audio.Samples(_attack)), end = Math.Min(into.Length - at, Audio.Samples(decay * 1.25));
                double bend = Math.Pow(2, _bend / 12) - 1, bendFall = Math.Exp(-1 / (_bendTime * Audio.Rate));
                for (int i = 0; i < end; i++)
                {
                    double v = Math.Sin(phase) * level * g * (i < attack ? i / (double)attack : 1);
                    phase += w * (1 + bend);
                    bend *= bendFall;
                    level *= fall;
                    into.Left[at + i] += (float)(v * left);
                    into.Right[at + i] += (float)(v * right);
                }
            }
    }
}
