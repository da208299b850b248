using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>
/// Filtered noise with a moving band: smacks, hiss, wind, waves, risers. 'swell' places the loudest moment
/// of a sound that breathes in and out; without it the sound starts at once and dies away.
/// </summary>
public sealed class NoiseSource(Line line) : Source
{
    private readonly double _band = line.Number("band", 2000), _to = line.Number("to", 0), _glide = line.Number("glide", 0.1),
        _q = line.Number("q", 0.8);
    private readonly double _attack = line.Number("attack", 0.0005), _hold = line.Number("hold", 0),
        _decay = line.Number("decay", 0.1), _swell = line.Number("swell", -1);
    private readonly double _low = line.Number("highpass", 0), _high = line.Number("lowpass", 0),
        _colour = line.Number("colour", 0), _width = line.Number("width", 0.5);
    private readonly double _rough = line.Number("rough", 0), _roughRate = line.Number("roughrate", 30),
        _length = line.Number("length", 0), _curve = line.Number("curve", 2);
    private readonly string _pass = line.Word("pass", "band");
    private readonly bool _arch = line.Has("arch");

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        double tune = Math.Pow(2, (note.Pitch - 60) / 12), length = _length > 0 ? _length : note.Length;
        bool swells = _swell >= 0;
        int attack = Math.Max(1, Audio.Samples(_attack)), hold = Audio.Samples(_hold);
        int end = Math.Min(into.Length - at, swells ? Audio.Samples(length) : hold + Audio.Samples(_decay * 1.3));
        double fall = Fall(_decay), level = 1, gain = Gain * note.Velocity * 0.9;
        var filters = new Sweepable[3];
        Biquad lowCutL = Biquad.HighPass(Math.Max(_low, 15)), lowCutR = lowCutL, highCutL = Biquad.LowPass(_high > 0 ? _high : 20000), highCutR = highCutL;
        double brown0 = 0, brown1 = 0, rough = 1, roughTo = 1, cutoff = 0;
        var (left, right) = Sides(Pan);
        for (int i = 0; i < end; i++)
        {
            double t = i / (double)Audio.Rate;
            if ((i & 7) == 0)
            {
                double to = _to > 0 ? _to : _band;
                // Things that pass by ("arch") return to where they came from.
                double way = !swells ? 1 - Math.Exp(-t / _glide) : _arch ? Arch(t / length, _swell) : Math.Min(1, t / length);
                cutoff = _band * Math.Pow(to / _band, way) * tune;
                if (_rough > 0)
                {
                    if (dice.Next() < _roughRate * 8 / Audio.Rate) roughTo = dice.Range(1 - _rough, 1);
                    rough += (roughTo - rough) * 0.02;
                }
            }
            double a = dice.White(), b = dice.White(), m = dice.White();
            double l = m * (1 - _width) + a * _width, r = m * (1 - _width) + b * _width;
            if (_colour > 0)
            {
                brown0 += (l - brown0) * 0.02; brown1 += (r - brown1) * 0.02;
                l = l * (1 - _colour) + brown0 * _colour * 9;
                r = r * (1 - _colour) + brown1 * _colour * 9;
            }
            filters[0].Next(l, cutoff, _q);
            filters[1].Next(r, cutoff, _q);
            (l, r) = _pass switch
            {
                "low" => (filters[0].Low, filters[1].Low),
                "high" => (filters[0].High, filters[1].High),
                _ => (filters[0].Band * Math.Sqrt(_q), filters[1].Band * Math.Sqrt(_q)),
            };
            if (_low > 0) { l = lowCutL.Next(l); r = lowCutR.Next(r); }
            if (_high > 0) { l = highCutL.Next(l); r = highCutR.Next(r); }
            double e;
            if (swells) e = Math.Pow(Arch(t / length, _swell), _curve);
            else
            {
                e = (i < attack ? i / (double)attack : 1) * level;
                if (i > attack + hold) level *= fall;
            }
            e *= gain * rough;
            into.Left[at + i] += (float)(l * e * left);
            into.Right[at + i] += (float)(r * e * right);
        }
    }

    private static double Arch(double x, double top) =>
        x >= 1 ? 0 : x < top ? 0.5 - 0.5 * Math.Cos(Math.PI * x / top) : 0.5 + 0.5 * Math.Cos(Math.PI * (x - top) / (1 - top));
}
