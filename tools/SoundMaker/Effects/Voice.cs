using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Effects;

/// <summary>
/// Shouts by formant synthesis: a glottal pulse as strained as the fighter, hiss of breath, and a vocal tract
/// of moving resonances. A line reads: say NAME, the sounds with their seconds, the pitch curve, the force.
/// </summary>
public sealed class Voice(Line line)
{
    /// <summary>Strength of the air that whirls at the teeth.</summary>
    private const double Edge = 0.018;

    private readonly double _base = line.Number("base", 130), _tract = line.Number("tract", 1), _rasp = line.Number("rasp", 0.2),
        _breath = line.Number("breath", 0.2);
    private readonly double _tense = line.Number("tense", 0.7), _growl = line.Number("growl", 0),
        _under = line.Number("under", 0), _fade = line.Number("fade", 1.5);
    private readonly List<Line> _chain = [.. line.Children.Where(c => c.Head != "say")];

    public string Name { get; } = line.Args[0];
    public List<Line> Sayings { get; } = [.. line.Children.Where(c => c.Head == "say")];

    /// <summary>First three formants in hertz, then: voicing, breath through the throat, hiss at the teeth with its centre.</summary>
    private sealed record Sound(double F1, double F2, double F3, double Voiced, double Breath, double Hiss = 0, double HissAt = 0, bool Burst = false);

    private static readonly Dictionary<string, Sound> Sounds = new()
    {
        ["a"] = new(860, 1280, 2600, 1, 0.25), ["o"] = new(600, 950, 2500, 1, 0.2), ["e"] = new(600, 1850, 2600, 1, 0.2), ["i"] = new(360, 2250, 3000, 0.95, 0.2),
        ["u"] = new(390, 1000, 2350, 0.9, 0.2), ["uh"] = new(640, 1250, 2500, 1, 0.25), ["ae"] = new(780, 1700, 2550, 1, 0.25),
        ["h"] = new(0, 0, 0, 0.05, 1.3), ["r"] = new(420, 1250, 1750, 0.8, 0.15), ["y"] = new(320, 2200, 2950, 0.8, 0.15), ["w"] = new(350, 750, 2300, 0.8, 0.15),
        ["n"] = new(300, 1500, 2500, 0.5, 0.05), ["m"] = new(280, 1100, 2300, 0.5, 0.05),
        ["s"] = new(400, 1700, 2600, 0, 0.1, 0.5, 6200), ["sh"] = new(400, 1900, 2600, 0, 0.1, 0.7, 3300), ["f"] = new(400, 1200, 2500, 0, 0.25, 0.18, 5000),
        ["t"] = new(400, 1800, 2700, 0, 0, 0.9, 4800, true), ["k"] = new(450, 1900, 2500, 0, 0, 0.9, 2300, true), ["p"] = new(400, 1000, 2400, 0, 0, 0.6, 1100, true),
        ["g"] = new(380, 1800, 2400, 0.45, 0, 0.6, 2200, true), ["d"] = new(380, 1700, 2600, 0.45, 0, 0.5, 4300, true), ["_"] = new(0, 0, 0, 0, 0),
    };

    public Audio Say(Line saying)
    {
        int split = Array.IndexOf(saying.Args, "pitch");
        if (split < 0) return new Audio(Audio.Samples(saying.Parse(saying.Args[1].Split(':')[1])));        // nothing but a silence
        var spoken = saying.Args[1..split].Select(a => a.Split(':')).Select(p => (Name: p[0], Time: saying.Parse(p[1]))).ToList();
        int forceAt = Array.IndexOf(saying.Args, "force");
        double[] pitch = [.. saying.Args[(split + 1)..(forceAt < 0 ? saying.Args.Length : forceAt)].Select(saying.Parse)];
        double force = saying.Number("force", 0.8), total = spoken.Sum(p => p.Time);
        var dice = new Dice(Dice.Seed(Name, saying.Args[0]));
        int length = Audio.Samples(total + 0.12), step = 32;
        var tract = new Resonance[6];
        var low = new Resonance[6];
        Sweepable hiss = new(), edge = new();
        var sound = new Audio(length + Audio.Samples(0.3));

        double phase = 0, f1 = 600, f2 = 1300, f3 = 2500, voiced = 0, breath = 0, teeth = 0, teethAt = 4000, jitter = 0,
            doubled = 1, wobble = 0, throat = 1, throatTo = 1, burst = 0, f0 = _base;
        double shape = Math.Clamp(1.15 - _tense * 0.5 - force * 0.35, 0.32, 2.4);
        Pulse pressed = new(shape), loose = new(Math.Min(2.4, shape + 0.9));
        int cycle = 0;
        string before = "";
        for (int i = 0; i < length; i++)
        {
            double t = i / (double)Audio.Rate;
            if (i % step == 0)
            {
                double at = 0;
                int now = 0;
                while (now < spoken.Count - 1 && t >= at + spoken[now].Time) at += spoken[now++].Time;
                var (name, time) = spoken[now];
                Sound goal = Sounds[name], next = goal.F1 > 0 ? goal : Sounds[spoken.Skip(now).Select(p => p.Name).FirstOrDefault(n => Sounds[n].F1 > 0) ?? "uh"];
                bool over = t > total;
                if (name != before && goal.Burst) burst = 1;
                before = name;
                double quick = goal.Voiced > 0.9 ? 0.045 : 0.018, k = 1 - Math.Exp(-step / (quick * Audio.Rate)),
                    fast = 1 - Math.Exp(-step / (0.008 * Audio.Rate));
                // A shout opens the jaw: the first formant rises with the force.
                f1 += (next.F1 * (1 + 0.12 * (force - 0.6)) - f1) * k;
                f2 += (next.F2 - f2) * k;
                f3 += (next.F3 - f3) * k;
                double into = t - at, closed = goal.Burst && into < time * 0.55 ? 0 : 1;
                double last = now == spoken.Count - 1 ? Math.Clamp((total - t) / Math.Min(0.12, time * 0.6), 0, 1) : 1;
                voiced += ((over ? 0 : goal.Voiced * closed * Math.Pow(last, 0.7)) - voiced) * (goal.Voiced > voiced ? fast * 1.4 : fast * 0.7);
                // The last breath runs out.
                double left = now > 0 && now == spoken.Count - 1 && name == "h" ? 0.6 * Math.Max(0, 1 - into / time) : 1;
                breath += ((over ? 0 : (goal.Breath + (last < 1 ? 0.5 * (1 - last) : 0)) * closed * left) - breath) * (over ? fast * 0.25 : fast);
                bool released = goal.Burst && into >= time * 0.55;
                teeth += ((over ? 0 : goal.Burst ? (released ? goal.Hiss * burst : 0) : goal.Hiss) - teeth) * (released ? 0.6 : fast);
                if (released) burst *= Math.Exp(-step / (0.010 * Audio.Rate));
                if (goal.HissAt > 0) teethAt = goal.HissAt;
                double x = Math.Clamp(t / total, 0, 1) * (pitch.Length - 1);
                int p = Math.Min((int)x, pitch.Length - 2);
                double bent = pitch.Length == 1 ? pitch[0] : pitch[p] + (pitch[p + 1] - pitch[p]) * (0.5 - 0.5 * Math.Cos(Math.PI * (x - p)));
                wobble += (dice.White() * 0.02 - wobble) * 0.02;
                f0 = _base * bent * (1 + wobble);
                if (dice.Next() < step * 75.0 / Audio.Rate) throatTo = 1 - _growl * dice.Next();
                double[] formants = [f1 * _tract, f2 * _tract, f3 * _tract, 3650 * _tract, 4600 * _tract, 5900 * _tract];
                double[] widths = [110 + 110 * force, 130 + 100 * force, 170 + 70 * force, 260, 380, 560];
                for (int r = 0; r < 6; r++)
                {
                    tract[r].Tune(formants[r], widths[r]);
                    low[r].Tune(formants[r] * 0.92, widths[r] * 1.2);
                }
            }
            phase += f0 * (1 + jitter) / Audio.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                cycle++;
                jitter = dice.Normal() * (0.006 + 0.025 * _rasp + 0.008 * force);
                // Strained folds do not close alike every time: every second pulse is weaker.
                doubled = (cycle & 1) == 0 ? 1 : 1 - _rasp * dice.Range(0.4, 0.9);
            }
            throat += (throatTo - throat) * 0.012;
            double open = phase < 0.6 ? Math.Sin(Math.PI * phase / 0.6) : 0.12;
            double air = dice.White() * breath * (0.25 + 0.75 * (voiced > 0.3 ? open : 1)) * (0.25 + _breath);
            // A shout is strongest right after it breaks out, then the air runs short.
            double ago = t / total,
                effort = Math.Exp(-_fade * Math.Max(0, ago - 0.22)) * (1 + 0.5 * Math.Exp(-Math.Pow((ago - 0.2) / 0.12, 2)) * force);
            // With the air goes the tension: the pulse grows round and dull as the voice gives way.
            double tension = Math.Clamp(effort * voiced * 1.15 - 0.15, 0, 1), flow = pressed.At(phase) * tension + loose.At(phase) * (1 - tension);
            double source = (flow * voiced * doubled * throat + air * (0.3 + 0.5 * force)) * effort * 0.4;
            double y = source;
            for (int r = 0; r < 6; r++) y = tract[r].Next(y);
            if (_under > 0)
            {
                // A second, lower throat for creatures.
                double z = (pressed.At((phase + (cycle & 1)) / 2) * voiced * throat + air * 0.4) * 0.4;
                for (int r = 0; r < 6; r++) z = low[r].Next(z);
                y += z * _under;
            }
            // Air that rushes through the open folds whirls at the teeth: what makes a cry sharp above all its tones.
            edge.Next(dice.White(), 5600 * Math.Sqrt(_tract), 0.8);
            y += edge.Band * open * voiced * effort * force * (0.5 + _breath) * Edge;
            hiss.Next(dice.White(), teethAt * Math.Sqrt(_tract), 1.6);
            y += hiss.Band * teeth * 0.14;
            sound.Left[i] = sound.Right[i] = (float)y;
        }
        Biquad.HighPass(_base * 0.8).Run(sound);
        Biquad.HighPass(_base * 0.8).Run(sound);
        // What the resonances above the sixth would add, more of it the harder one shouts.
        Biquad.HighShelf(1900, 7 + 7 * force).Run(sound);
        Biquad.HighShelf(5200, 4).Run(sound);
        foreach (Line stage in _chain) Recipe.Process(sound, stage);
        return Recipe.Finish(sound, Recipe.Loud["voice"] + saying.Number("gain", 0));
    }

    /// <summary>A digital resonator with unit gain at zero frequency, so that a row of them forms a vowel.</summary>
    private struct Resonance
    {
        private double _a, _b, _c, _y1, _y2;

        public void Tune(double f, double width)
        {
            f = Math.Min(f, Audio.Rate * 0.45);
            _c = -Math.Exp(-2 * Math.PI * width / Audio.Rate);
            _b = 2 * Math.Exp(-Math.PI * width / Audio.Rate) * Math.Cos(2 * Math.PI * f / Audio.Rate);
            _a = 1 - _b - _c;
        }

        public double Next(double x)
        {
            double y = _a * x + _b * _y1 + _c * _y2;
            _y2 = _y1; _y1 = y;
            return y;
        }
    }

    /// <summary>
    /// One period of the flow through the vocal folds (its derivative, after Liljencrants and Fant).
    /// A small shape is pressed and bright, a large one soft and breathy.
    /// </summary>
    private sealed class Pulse
    {
        private readonly double _peak, _end, _fall, _shift, _span, _grow, _turn, _size;

        public Pulse(double shape)
        {
            double ra = (-1 + 4.8 * shape) / 100, rk = (22.4 + 11.8 * shape) / 100, rg = rk / (4 * (0.11 * shape / (0.5 + 1.2 * rk) - ra));
            ra = Math.Max(ra, 0.006);
            _peak = 1 / (2 * rg);
            _end = _peak * (1 + rk);
            _fall = 1 / ra;
            _shift = Math.Exp(-_fall * (1 - _end));
            _span = 1 - _shift;
            double area = (-(_end - _peak) / 2) + ((_shift - 1) / _fall + (1 - _end) * _shift) / _span;
            _turn = Math.PI / _peak;
            double s = Math.Sin(_turn * _end);
            _grow = Math.Log(-Math.PI * s * -area / (_peak * 2)) / (_peak / 2 - _end);
            _size = -1 / (s * Math.Exp(_grow * _end));
        }

        public double At(double t) => t > _end
            ? (-Math.Exp(-_fall * (t - _end)) + _shift) / _span
            : _size * Math.Exp(_grow * t) * Math.Sin(_turn * t);
    }
}
