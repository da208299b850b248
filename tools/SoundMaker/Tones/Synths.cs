using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// Detuned saw or pulse waves through a moving low-pass filter: basses, leads, pads, stabs.
public sealed class SawSource(Line line) : Source
{
    private readonly int _voices = (int)line.Number("voices", 1);
    private readonly double _detune = line.Number("detune", 12), _width = line.Number("width", 0.7), _pulse = line.Number("pulse", 0), _sub = line.Number("sub", 0);
    private readonly double _cutoff = line.Number("cutoff", 2000), _sweep = line.Number("sweep", 0), _sweepDecay = line.Number("sweepdecay", 0.3), _q = line.Number("q", 0.8);
    private readonly double _attack = line.Number("attack", 0.004), _decay = line.Number("decay", 0.4), _sustain = line.Number("sustain", 0.8), _release = line.Number("release", 0.08);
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
        double gain = Gain * (1 - _touch + _touch * note.Velocity) / Math.Sqrt(_voices) * 0.5, open = _cutoff * Math.Pow(2, (note.Velocity - 0.75) * 2 * _touch);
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

    /// Rounds the corner of a wave so that it does not alias.
    private static double Edge(double p, double d)
    {
        if (p < d) { p /= d; return p + p - p * p - 1; }
        if (p > 1 - d) { p = (p - 1) / d; return p * p + p + p + 1; }
        return 0;
    }
}

/// A plucked string: a burst of noise running round a loop that slowly dulls it.
public sealed class PluckSource(Line line) : Source
{
    private readonly double _decay = line.Number("decay", 3), _bright = line.Number("bright", 0.6), _place = line.Number("place", 0.17);
    private readonly double _release = line.Number("release", 0.08), _pick = line.Number("pick", 0.7);

    protected override void Sound(in Note note, int at, Audio into)
    {
        double f = note.Frequency, period = Audio.Rate / f;
        double damp = 1 - Math.Clamp(_bright, 0, 0.99), loss = Math.Pow(10, -3 / (f * _decay * Math.Pow(2, (48 - note.Pitch) / 30)));
        // The loop filter (three equal-phase taps) delays by one sample; the all-pass makes up the fraction.
        double rest = period - 1, fraction;
        int size = (int)(rest - 0.3);
        fraction = rest - size;
        double c = (1 - fraction) / (1 + fraction);
        var loop = new double[size];
        var dice = new Dice(note.Seed);
        double soft = 0, tone = Math.Clamp(_pick * (0.35 + 0.65 * note.Velocity), 0.03, 1);
        for (int i = 0; i < size; i++)
        {
            double x = i < size * 0.5 ? i / (size * 0.5) : 2 - i / (size * 0.5);
            soft += tone * (dice.White() * 0.8 + (x - 0.5) * 0.9 - soft);
            loop[i] = soft;
        }
        int comb = Math.Max(1, (int)(size * _place));
        var plucked = new double[size];
        double mean = 0;
        for (int i = 0; i < size; i++) { plucked[i] = loop[i] - 0.85 * loop[(i - comb + size) % size]; mean += plucked[i] / size; }
        for (int i = 0; i < size; i++) loop[i] = plucked[i] - mean;

        double x1 = 0, x2 = 0, allIn = 0, allOut = 0, level = 1, release = Fall(_release), gain = Gain * (0.25 + 0.75 * note.Velocity) * 0.6;
        double slack = 0;
        int length = Audio.Samples(note.Length), at2 = 0;
        var (left, right) = Sides(Pan);
        for (int i = 0; at + i < into.Length; i++)
        {
            double y = loop[at2];
            double smooth = (1 - damp * 0.5) * x1 + damp * 0.25 * (y + x2);
            x2 = x1; x1 = y;
            smooth *= loss;
            double o = c * smooth + allIn - c * allOut;
            allIn = smooth; allOut = o;
            loop[at2] = o;
            if (++at2 == size) at2 = 0;
            if (i >= length) { level *= release; if (level < 1e-4) return; }
            slack = Math.Max(slack * 0.9995, Math.Abs(y));
            if (slack < 1e-5 && i > 4410) return;
            double v = y * gain * level;
            into.Left[at + i] += (float)(v * left);
            into.Right[at + i] += (float)(v * right);
        }
    }
}

/// A struck solid (bell, glass, steel, wood, ice): a handful of ringing partials "ratio:loudness:decay".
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

/// The body of a blow or drum: a sine that falls from one pitch to another while it dies away.
public sealed class ThumpSource(Line line) : Source
{
    private readonly double _from = line.Number("from", 180), _to = line.Number("to", 55), _bend = line.Number("bend", 0.03), _decay = line.Number("decay", 0.3);
    private readonly double _attack = line.Number("attack", 0.0008), _hold = line.Number("hold", 0), _drive = line.Number("drive", 0), _skin = line.Number("skin", 0);
    private readonly double _start = line.Number("phase", 0.12);

    protected override void Sound(in Note note, int at, Audio into)
    {
        double tune = Math.Pow(2, (note.Pitch - 60) / 12), phase = _start * 2 * Math.PI, skin = 0, level = 1, fall = Fall(_decay), skinFall = Fall(_decay * 0.45), skinLevel = _skin;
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

/// Filtered noise with a moving band: smacks, hiss, wind, waves, risers. 'swell' places the loudest moment
/// of a sound that breathes in and out; without it the sound starts at once and dies away.
public sealed class NoiseSource(Line line) : Source
{
    private readonly double _band = line.Number("band", 2000), _to = line.Number("to", 0), _glide = line.Number("glide", 0.1), _q = line.Number("q", 0.8);
    private readonly double _attack = line.Number("attack", 0.0005), _hold = line.Number("hold", 0), _decay = line.Number("decay", 0.1), _swell = line.Number("swell", -1);
    private readonly double _low = line.Number("highpass", 0), _high = line.Number("lowpass", 0), _colour = line.Number("colour", 0), _width = line.Number("width", 0.5);
    private readonly double _rough = line.Number("rough", 0), _roughRate = line.Number("roughrate", 30), _length = line.Number("length", 0), _curve = line.Number("curve", 2);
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

/// Many tiny sounds scattered over a moment: bubbles, splinters, sparks, falling stones, crackling fire.
public sealed class GrainsSource(Line line) : Source
{
    private readonly int _count = (int)line.Number("count", 20);
    private readonly double _over = line.Number("over", 0.3), _low = line.Number("low", 600), _high = line.Number("high", 4000), _decay = line.Number("decay", 0.03);
    private readonly double _chirp = line.Number("chirp", 0), _q = line.Number("q", 3), _width = line.Number("width", 0.6), _fade = line.Number("fade", 1), _start = line.Number("start", 0);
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

/// One sine bending another: zaps, growls, sirens, glassy keys. 'index' and the pitch may travel over the sound.
public sealed class FmSource(Line line) : Source
{
    private readonly double _ratio = line.Number("ratio", 1.41), _index = line.Number("index", 3), _indexTo = line.Number("indexto", 0), _indexTime = line.Number("indextime", 0.15);
    private readonly double _attack = line.Number("attack", 0.001), _decay = line.Number("decay", 0.5), _from = line.Number("from", 0), _bend = line.Number("bend", 0.05);
    private readonly double _hold = line.Number("hold", 0), _feedback = line.Number("feedback", 0), _shake = line.Number("shake", 0), _shakeRate = line.Number("shakerate", 18), _width = line.Number("width", 0.2);

    protected override void Sound(in Note note, int at, Audio into)
    {
        var dice = new Dice(note.Seed);
        double f0 = note.Frequency, carrier = 0, twin = 0, modulator = 0, fall = Fall(_decay), level = 1, last = 0, gain = Gain * note.Velocity * 0.5, shaken = 0, shakeTo = 0;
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
