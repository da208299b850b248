using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Effects;

/// <summary>
/// The hall's voice. A speech program (espeak-ng) says the word; only the movement of its mouth is kept, as a
/// filter that changes every few milliseconds. Through that filter sing our own throats: several, low, strained.
/// </summary>
public sealed class Announcer(Line line)
{
    private const int Order = 46;
    private static readonly int Hop = Audio.Samples(0.005), Window = Audio.Samples(0.028);

    public string Name { get; } = line.Args[0];

    private readonly string _text = string.Join(' ', line.Args.Skip(1).TakeWhile(a => a != "speed"));
    private readonly double _speed = line.Number("speed", 130), _pitch = line.Number("pitch", 92),
        _deep = line.Number("deep", 0.86), _fall = line.Number("fall", 0.75), _gain = line.Number("gain", 0);

    public Audio Say()
    {
        string file = Path.GetTempFileName();
        Files.Run("espeak-ng", ["-v", "en-us", "-s", $"{(int)(_speed / _deep)}", "-p", "35", "-a", "150", "-g", "0", "-w", file, _text]);
        float[] spoken = Slow(Files.Read(file, mono: true).Left, _deep);
        File.Delete(file);
        float[] bright = new float[spoken.Length];
        for (int i = 1; i < spoken.Length; i++) bright[i] = spoken[i] - 0.95f * spoken[i - 1];

        int frames = Math.Max(1, (bright.Length - Window) / Hop);
        var mouth = new double[frames][];
        var strength = new double[frames];
        var voiced = new double[frames];
        Parallel.For(0, frames, f => (mouth[f], strength[f], voiced[f]) = Analyse(bright, spoken, f * Hop));

        var sound = new Audio(frames * Hop + Audio.Samples(3));
        foreach (var (ratio, loud, delay, seed) in new[] { (1.0, 1.0, 0.0, 1UL), (1.007, 0.6, 0.011, 2UL), (0.5, 0.75, 0.004, 3UL), (1.498, 0.22, 0.007, 4UL) })
        {
            float[] one = Sing(mouth, strength, voiced, _pitch * ratio, seed);
            int late = Audio.Samples(delay);
            for (int i = 0; i < one.Length && i + late < sound.Length; i++) sound.Left[i + late] += (float)(one[i] * loud);
        }
        sound.Right = (float[])sound.Left.Clone();
        sound.Scale(0.25 / sound.Peak());
        foreach (Line step in line.Children) Recipe.Process(sound, step);
        return Recipe.Finish(sound, Recipe.Loud["word"] + _gain);
    }

    /// <summary>Plays the recording more slowly, which makes the speaker larger.</summary>
    private static float[] Slow(float[] x, double rate)
    {
        var y = new float[(int)(x.Length / rate) + Window];
        for (int i = 0; i < y.Length; i++)
        {
            double at = i * rate;
            int k = (int)at;
            if (k + 1 < x.Length) y[i] = (float)(x[k] + (x[k + 1] - x[k]) * (at - k));
        }
        return y;
    }

    /// <summary>Linear prediction of one moment: the shape of the tract as reflections, its energy, and how much it is voiced.</summary>
    private static (double[], double, double) Analyse(float[] bright, float[] plain, int at)
    {
        var w = new double[Window];
        double energy = 0, best = 0;
        for (int i = 0; i < Window; i++)
        {
            w[i] = bright[at + i] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Window));
            energy += plain[at + i] * (double)plain[at + i];
        }
        for (int lag = Audio.Rate / 320; lag < Audio.Rate / 62; lag += 2)
        {
            double sum = 0, a = 1e-9, b = 1e-9;
            for (int i = 0; i + lag < Window; i += 2)
            {
                sum += plain[at + i] * (double)plain[at + i + lag];
                a += plain[at + i] * (double)plain[at + i];
                b += plain[at + i + lag] * (double)plain[at + i + lag];
            }
            best = Math.Max(best, sum / Math.Sqrt(a * b));
        }
        var r = new double[Order + 1];
        for (int lag = 0; lag <= Order; lag++)
        {
            for (int i = 0; i + lag < Window; i++) r[lag] += w[i] * w[i + lag];
            r[lag] *= Math.Exp(-0.5 * Math.Pow(2 * Math.PI * 45 * lag / Audio.Rate, 2));
        }
        r[0] = r[0] * 1.0001 + 1e-9;
        double[] k = new double[Order], a1 = new double[Order + 1];
        double error = r[0];
        for (int i = 0; i < Order; i++)
        {
            double sum = r[i + 1];
            for (int j = 0; j < i; j++) sum -= a1[j] * r[i - j];
            k[i] = sum / error;
            var next = (double[])a1.Clone();
            next[i] = k[i];
            for (int j = 0; j < i; j++) next[j] = a1[j] - k[i] * a1[i - 1 - j];
            a1 = next;
            error *= 1 - k[i] * k[i];
        }
        return (k, Math.Sqrt(error / Window), energy / Window < 1e-6 ? 0 : Math.Clamp((best - 0.45) / 0.3, 0, 1));
    }

    private float[] Sing(double[][] mouth, double[] strength, double[] voiced, double pitch, ulong seed)
    {
        var dice = new Dice(seed);
        var y = new float[mouth.Length * Hop];
        var back = new double[Order + 1];
        double phase = 0, period = 1, dull = 0;
        int cycle = 0;
        for (int i = 0; i < y.Length; i++)
        {
            int f = i / Hop, g = Math.Min(f + 1, mouth.Length - 1);
            double x = i % Hop / (double)Hop, along = i / (double)y.Length;
            double f0 = pitch * (1.12 + (_fall - 1.12) * along) * period, v = voiced[f] + (voiced[g] - voiced[f]) * x,
                s = strength[f] + (strength[g] - strength[f]) * x;
            phase += f0 / Audio.Rate;
            double pulse = 0;
            if (phase >= 1)
            {
                phase -= 1;
                period = 1 + dice.Normal() * 0.012;
                double weak = (++cycle & 1) == 0 ? 1 : 0.72;
                pulse = Math.Sqrt(Audio.Rate / f0) * weak;
            }
            // One sharp closure per period with a little roundness, breath in between.
            dull = dull * 0.35 + pulse * 0.65;
            double source = (dull * v * 1.25 + dice.Normal() * (1 - v * 0.86)) * s;
            for (int j = Order - 1; j >= 0; j--)
            {
                double k = mouth[f][j] + (mouth[g][j] - mouth[f][j]) * x;
                source += k * back[j];
                back[j + 1] = back[j] - k * source;
            }
            back[0] = source;
            y[i] = (float)source;
        }
        // Undo the brightening that made the analysis exact.
        double last = 0;
        for (int i = 0; i < y.Length; i++) { last = y[i] + 0.95 * last; y[i] = (float)last; }
        return y;
    }
}
