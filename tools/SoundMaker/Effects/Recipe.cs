using System.Collections.Concurrent;
using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Tones;

namespace Yearlight.SoundMaker.Effects;

/// <summary>
/// A sound effect written as layers: every line is a sound source with its moment, pitch and strength,
/// or a processing step for all layers above it in its group.
/// </summary>
public sealed class Recipe(Line line)
{
    public string Name { get; } = line.Args[0];
    public string Class { get; } = line.Word("class", "hit");
    public int Variants { get; } = (int)line.Number("variants", 1);

    private readonly double _vary = line.Number("vary", 1.2), _length = line.Number("length", 2), _gain = line.Number("gain", 0);

    /// <summary>Loudness of each class, from the file of classes.</summary>
    public static Dictionary<string, double> Loud { get; } = [];

    public static void ReadClasses(string path)
    {
        foreach (Line l in Line.Read(path)) Loud[l.Args[0]] = l.At(1);
    }

    private static readonly ConcurrentDictionary<(double, double), Lazy<Space>> Spaces = new();

    public Audio Render(int variant)
    {
        ulong seed = Dice.Seed(Name, variant);
        var dice = new Dice(seed);
        double tune = variant == 0 ? 0 : dice.Range(-1, 1) * _vary;
        Audio sound = Group(line, seed, tune, variant);
        return Finish(sound, Loud.TryGetValue(Class, out double loud) ? loud + _gain
            : throw line.Error($"no class '{Class}'; there are {string.Join(", ", Loud.Keys)}"));
    }

    private Audio Group(Line group, ulong seed, double tune, int variant)
    {
        var sound = new Audio(Audio.Samples(_length + 0.5));
        int number = 0;
        foreach (Line part in group.Children)
        {
            number++;
            if (part.Head == "group")
            {
                Audio inner = Group(part, seed + (ulong)number * 1000, tune, variant);
                sound.Add(inner, Level.Gain(part.Number("gain", 0) - 12) / Densest(inner));
                continue;
            }
            if (!Source.IsSource(part.Head)) { Process(sound, part); continue; }

            var dice = new Dice(seed * 31 + (ulong)number);
            double at = part.Number("at", 0), hard = part.Number("hard", 0.9), pitch = part.Number("pitch", 60);
            int times = (int)part.Number("times", 1);
            double gap = part.Number("gap", 0.02), less = part.Number("less", 0.6);
            Source source = Source.Read(part);
            var layer = new Audio(sound.Length);
            for (int n = 0; n < times; n++)
            {
                double moment = at + n * gap * (n == 0 ? 1 : dice.Range(0.8, 1.2));
                if (variant > 0 && at > 0.003) moment *= dice.Range(0.88, 1.12);
                double strength = Math.Clamp(hard * Math.Pow(less, n) * (variant > 0 ? dice.Range(0.9, 1.06) : 1), 0.02, 1);
                source.Play(new Note(moment, part.Number("length", 0.3), pitch + tune, strength, seed * 17 + (ulong)(number * 100 + n)), layer);
            }
            // "gain" compares layers by their densest moment, so the recipe reads like a mix.
            double mix = part.Number("gain", 0) - 12 + (variant > 0 && number > 1 ? dice.Range(-2, 1.5) : 0);
            sound.Add(layer, Level.Gain(mix) / Densest(layer));
        }
        return sound;
    }

    public static void Process(Audio sound, Line step)
    {
        if (step.Head == "hall") Hall(sound, step);
        else Chain.Apply(step, sound);
    }

    private static double Densest(Audio layer)
    {
        int size = Audio.Samples(0.025);
        double sum = 0, most = 1e-12;
        for (int i = 0; i < layer.Length; i++)
        {
            sum += layer.Left[i] * layer.Left[i] + layer.Right[i] * layer.Right[i];
            if (i >= size) sum -= layer.Left[i - size] * layer.Left[i - size] + layer.Right[i - size] * layer.Right[i - size];
            most = Math.Max(most, sum);
        }
        return Math.Sqrt(most / size / 2);
    }

    /// <summary>"hall DECAY MIX": the tail of a room behind the sound.</summary>
    private static void Hall(Audio sound, Line step)
    {
        double decay = step.At(0), mix = step.At(1, 0.2);
        Space space = Spaces.GetOrAdd((decay, step.At(2, 0.4)), key => new Lazy<Space>(() => new Space(key.Item1, 0.5 + key.Item1 * 0.5, key.Item2, 71, 0.006))).Value;
        Audio send = sound.Copy();
        Biquad.HighPass(160).Run(send);
        sound.Add(space.Run(send), mix);
    }

    /// <summary>One loudness for the whole class, no silence in front, a clean end, and peaks rounded off instead of cut.</summary>
    public static Audio Finish(Audio sound, double loudness)
    {
        float[] mono = Biquad.HighPass(24).Run(sound.Mono());
        double peak = mono.Max(Math.Abs);
        int first = Math.Max(0, Array.FindIndex(mono, v => Math.Abs(v) > peak * 0.003) - 8);
        int last = Math.Min(mono.Length, Array.FindLastIndex(mono, v => Math.Abs(v) > peak * 0.0006) + 200);
        var cut = new Audio(last - first);
        for (int i = 0; i < cut.Length; i++)
        {
            double edge = Math.Min(1, i / 6.0) * Math.Min(1, (cut.Length - 1 - i) / (double)Math.Min(900, cut.Length / 3));
            cut.Left[i] = cut.Right[i] = (float)(mono[first + i] * edge);
        }
        for (int pass = 0; pass < 3; pass++)
        {
            cut.Scale(Level.Gain(loudness - Loudest(cut)));
            const double knee = 0.5, top = 0.84;
            float[] rounded = Shaper.Run(cut.Left, v => Math.Abs(v) <= knee ? v : Math.Sign(v) * (knee + (top - knee) * Math.Tanh((Math.Abs(v) - knee) / (top - knee))));
            cut.Left = rounded;
            cut.Right = (float[])rounded.Clone();
        }
        double over = Dynamics.TruePeak(cut) + 1.2;
        if (over > 0) cut.Scale(Level.Gain(-over));
        for (int i = 0; i < 8; i++)
        {
            // Rounding the peaks rings for a few samples around them; the file itself begins and ends in silence.
            cut.Left[i] *= i / 8f;
            cut.Left[^(i + 1)] *= i / 8f;
        }
        cut.Right = (float[])cut.Left.Clone();
        return cut;
    }

    public static double Loudest(Audio audio)
    {
        var padded = new Audio(Math.Max(audio.Length, Audio.Samples(0.25)));
        padded.Add(audio);
        return Loudness.Decibel(Loudness.Blocks(padded, 0.2, 0.01).Max() / 2);
    }
}
