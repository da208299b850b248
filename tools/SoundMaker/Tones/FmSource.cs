using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>One sine bending another: zaps, growls, sirens, glassy keys. 'index' and the pitch may travel over the sound.</summary>
public sealed class FmSource(Line line) : Source
{
    private readonly double _ratio = line.Number("ratio", 1.41), _index = line.Number("index", 3),
        _indexTo = line.Number("indexto", 0), _indexTime = line.Number("indextime", 0.15);
    private readonly double _attack = line.Number("attack", 0.001), _decay = line.Number("decay", 0.5),
        _from = line.Number("from", 0), _bend = line.Number("bend", 0.05);
    private readonly double _hold = line.Number("hold", 0), _feedback = line.Number("feedback", 0),
        _shake = line.Number("shake", 0), _shakeRate = line.Number("shakerate", 18), _width = line.Number("width", 0.2);

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        double f0 = note.Frequency, carrier = 0, twin = 0, modulator = 0, fall = Fall(_decay), level = 1, last = 0,
            gain = Gain * note.Velocity * 0.5, shaken = 0, shakeTo = 0;
        int attack = Math.Max(1, Audio.Samples(_attack)), hold = Audio.Samples(_hold), end = Math.Min(into.Length - at, hold + Audio.Samples(_decay * 1.25));
        var (left, right) = Sides(Pan);
        for (int i = 0; i < end; i++)
        {
            double t = i / (double)Audio.Rate;
            if (_shake > 0)
            {
                if (dice.Next() < _shakeRate / Audio.Rate) shakeTo = dice.White() * _shake;
                shaken += (shakeTo - shaken) * 0.01;
            }
            double f = f0 * Math.Pow(2, (_from * Math.Exp(-t / _bend) + shaken) / 12), w = 2 * Math.PI * f / Audio.Rate;
            double index = _indexTo + (_index * (0.4 + 0.6 * note.Velocity) - _indexTo) * Math.Exp(-t / _indexTime);
            modulator += w * _ratio;
            carrier += w;
            twin += w * (1 + 0.003 * _width);
            double m = index * Math.Sin(modulator + _feedback * last);
            last = Math.Sin(carrier + m);
            double other = Math.Sin(twin + m), e = level * gain * (i < attack ? i / (double)attack : 1);
            if (i > attack + hold) level *= fall;
            into.Left[at + i] += (float)((last * (1 - _width) + other * _width) * e * left);
            into.Right[at + i] += (float)((last * _width + other * (1 - _width)) * e * right);
        }
    }
}
