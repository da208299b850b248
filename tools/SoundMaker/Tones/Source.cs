using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Something that can sound a note. It only adds to the signal, so notes may overlap.</summary>
public abstract class Source
{
    protected double Gain = 1, Shift, Pan, Delay;

    protected abstract void Sound(in Note note, int at, Audio into);

    public void Play(in Note note, Audio into)
    {
        // Only the last step of a wide slur is heard as a glide; fingers are quicker than that.
        double glide = Math.Clamp(note.From - note.Pitch, -1.2, 1.2), pitch = note.Pitch + Shift;
        Note moved = note with { Pitch = pitch, From = pitch + glide };
        int at = Audio.Samples(note.Time + Delay);
        if (at < into.Length) Sound(moved, Math.Max(0, at), into);
    }

    /// <summary>The options that every kind of source knows, then those of its own kind.</summary>
    public static Source Read(Line line)
    {
        Source source = line.Head switch
        {
            "font" => new FontSource(line),
            "saw" => new SawSource(line),
            "pluck" => new PluckSource(line),
            "modes" => new ModesSource(line),
            "thump" => new ThumpSource(line),
            "noise" => new NoiseSource(line),
            "grains" => new GrainsSource(line),
            "fm" => new FmSource(line),
            _ => throw line.Error($"no sound source is called '{line.Head}'"),
        };
        source.Gain = Level.Gain(line.Number("gain", 0));
        source.Shift = line.Number("shift", 0);
        source.Pan = line.Number("pan", 0);
        source.Delay = line.Number("delay", 0);
        return source;
    }

    public static bool IsSource(string head) => head is "font" or "saw" or "pluck" or "modes" or "thump" or "noise" or "grains" or "fm";

    protected static (double Left, double Right) Sides(double pan)
    {
        double a = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        return (Math.Cos(a) * Math.Sqrt(2), Math.Sin(a) * Math.Sqrt(2));
    }

    /// <summary>Multiplier per sample for a fall of 60 decibel in the given time.</summary>
    protected static double Fall(double seconds) => Math.Exp(-6.9078 / (Math.Max(seconds, 1e-4) * Audio.Rate));
}
