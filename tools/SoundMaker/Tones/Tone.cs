using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// An instrument: layered sources, then the chain of processing that all its notes share.
public sealed class Tone(Line line)
{
    private readonly List<Source> _sources = [.. line.Children.Where(c => Source.IsSource(c.Head)).Select(Source.Read)];
    private readonly List<Line> _chain = [.. line.Children.Where(c => !Source.IsSource(c.Head))];

    public bool Slurs { get; } = line.Has("slur");

    /// Seconds by which the player starts ahead of the beat, because the instrument takes that long to speak.
    public double Early { get; } = line.Number("early", 0) / 1000;

    /// A tone of air or impact, without a pitch that could clash.
    public bool Noise { get; } = line.Has("noise");

    public void Play(in Note note, Audio into)
    {
        foreach (Source source in _sources) source.Play(note, into);
    }

    public void Finish(Audio audio)
    {
        foreach (Line step in _chain) Chain.Apply(step, audio);
    }
}

/// The tones and drum kits of an instruments file.
public sealed class ToneBook(string path)
{
    public sealed record Piece(string Name, Tone Tone, double Gain, double Pan, double Pitch);

    private readonly Dictionary<string, Line> _lines = Line.Read(path).ToDictionary(l => l.Args[0]);
    private readonly Dictionary<string, Tone> _tones = [];

    public bool IsKit(string name) => Find(name).Head == "kit";
    public Line Find(string name) => _lines.TryGetValue(name, out Line? l) ? l : throw new FormatException($"no tone is called '{name}'");

    public Tone Tone(string name)
    {
        lock (_tones) return _tones.TryGetValue(name, out Tone? t) ? t : _tones[name] = new Tone(Find(name));
    }

    public List<Piece> Kit(string name) => [.. Find(name).Children.Where(c => _lines.ContainsKey(c.Args.FirstOrDefault() ?? ""))
        .Select(c => new Piece(c.Head, Tone(c.Args[0]), c.Number("gain", 0), c.Number("pan", 0), c.Number("pitch", 60)))];

    public IEnumerable<Line> KitChain(string name) => Find(name).Children.Where(c => !_lines.ContainsKey(c.Args.FirstOrDefault() ?? ""));
}

/// Processing steps by name, as written in instrument, score and effect files.
public static class Chain
{
    public static void Apply(Line step, Audio audio)
    {
        switch (step.Head)
        {
            case "highpass": Biquad.HighPass(step.At(0), step.At(1, 0.7071)).Run(audio); break;
            case "lowpass": Biquad.LowPass(step.At(0), step.At(1, 0.7071)).Run(audio); break;
            case "peak": Biquad.Peak(step.At(0), step.At(1), step.At(2, 1)).Run(audio); break;
            case "lowshelf": Biquad.LowShelf(step.At(0), step.At(1)).Run(audio); break;
            case "highshelf": Biquad.HighShelf(step.At(0), step.At(1)).Run(audio); break;
            case "warm": audio.Each(x => Shaper.Warm(x, step.At(0))); break;
            case "clip":
                double top = Level.Gain(-step.At(0));
                audio.Each(x => Shaper.Run(x, v => top * Math.Tanh(v / top)));
                break;
            case "amp":
                Audio clean = audio.Copy();
                audio.Each(x => Shaper.Amplifier(x, step.At(0), step.At(1, 1)));
                double mix = step.At(2, 1);
                audio.Scale(mix * 0.35);
                audio.Add(clean, 1 - mix);
                break;
            case "compress": Dynamics.Compress(audio, step.At(0), step.At(1, 3), step.At(2, 0.01), step.At(3, 0.12)); break;
            case "width": Width(audio, step.At(0)); break;
            case "chorus": Chorus(audio, step.At(0, 0.4)); break;
            case "tremolo": Tremolo(audio, step.At(0), step.At(1)); break;
            default: throw step.Error($"no processing step is called '{step.Head}'");
        }
    }

    public static void Width(Audio audio, double width)
    {
        for (int i = 0; i < audio.Length; i++)
        {
            double mid = (audio.Left[i] + audio.Right[i]) * 0.5, side = (audio.Left[i] - audio.Right[i]) * 0.5 * width;
            audio.Left[i] = (float)(mid + side);
            audio.Right[i] = (float)(mid - side);
        }
    }

    private static void Tremolo(Audio audio, double rate, double depth)
    {
        for (int i = 0; i < audio.Length; i++)
        {
            double w = Math.Sin(2 * Math.PI * rate * i / Audio.Rate);
            audio.Left[i] *= (float)(1 - depth * (0.5 + 0.5 * w));
            audio.Right[i] *= (float)(1 - depth * (0.5 - 0.5 * w));
        }
    }

    private static void Chorus(Audio audio, double mix)
    {
        float[] l = audio.Left, r = audio.Right;
        audio.Left = Voice(l, 0.31, 0);
        audio.Right = Voice(r, 0.37, 2.1);

        float[] Voice(float[] x, double rate, double phase)
        {
            var y = new float[x.Length];
            for (int i = 0; i < x.Length; i++)
            {
                double delay = Audio.Rate * (0.014 + 0.0035 * Math.Sin(2 * Math.PI * rate * i / Audio.Rate + phase)), at = i - delay;
                int k = (int)Math.Floor(at);
                double f = at - k, wet = k >= 0 && k + 1 < x.Length ? x[k] * (1 - f) + x[k + 1] * f : 0;
                y[i] = (float)(x[i] * (1 - mix * 0.3) + wet * mix);
            }
            return y;
        }
    }
}
