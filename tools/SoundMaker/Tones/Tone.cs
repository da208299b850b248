using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>An instrument: layered sources, then the chain of processing that all its notes share.</summary>
public sealed class Tone(Line line)
{
    private readonly List<Source> _sources = [.. line.Children.Where(c => Source.IsSource(c.Head)).Select(Source.Read)];
    private readonly List<Line> _chain = [.. line.Children.Where(c => !Source.IsSource(c.Head))];

    public bool Slurs { get; } = line.Has("slur");

    /// <summary>Seconds by which the player starts ahead of the beat, because the instrument takes that long to speak.</summary>
    public double Early { get; } = line.Number("early", 0) / 1000;

    /// <summary>A tone of air or impact, without a pitch that could clash.</summary>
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
