using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Many tiny sounds scattered over a moment: bubbles, splinters, sparks, falling stones, crackling fire.</summary>
public sealed class GrainsSource(Line line) : Source
{
    private readonly int _count = (int)line.Number("count", 20);
    private readonly double _over = line.Number("over", 0.3), _low = line.Number("low", 600), _high = line.Number("high", 4000),
        _decay = line.Number("decay", 0.03);
    private readonly double _chirp = line.Number("chirp", 0), _q = line.Number("q", 3), _width = line.Number("width", 0.6),
        _fade = line.Number("fade", 1), _start = line.Number("start", 0);
    private readonly bool _tonal = line.Has("tonal");

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        double tune = Math.Pow(2, (note.Pitch - 60) / 12);
        for (int g = 0; g < _count; g++)
        {
            double x = Math.Pow(dice.Next(), 1 + _fade * 0.6), t = _start + x * _over, f = _low * Math.Pow(_high / _low, dice.Next()) * tune;
            double loud = Gain * note.Velocity * dice.Range(0.15, 1) * Math.Exp(-x * _fade * 1.6) * 0.5, decay = _decay * dice.Range(0.5, 1.6);
            var (left, right) = Sides(Pan + dice.White() * _width);
            int from = at + Audio.Samples(t), end = Math.Min(into.Length - from, Audio.Samples(decay * 1.2));
            double phase = 0, fall = Fall(decay), level = 1;
            var filter = new Sweepable();
            for (int i = 0; i < end; i++)
            {
                double v;
                if (_tonal)
                {
                    phase += 2 * Math.PI * f * Math.Pow(2, _chirp * i / (decay * Audio.Rate)) / Audio.Rate;
                    v = Math.Sin(phase);
                }
                else
                {
                    filter.Next(dice.White(), f, _q);
                    v = filter.Band * Math.Sqrt(_q) * 1.5;
                }
                v *= level * loud * Math.Min(1, i / 12.0);
                level *= fall;
                into.Left[from + i] += (float)(v * left);
                into.Right[from + i] += (float)(v * right);
            }
        }
    }
}
