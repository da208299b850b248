using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Effects;

/// <summary>
/// The hall's voice. A speech program (flite) says the word with a voice that was grown from recordings;
/// played more slowly it belongs to a larger man. The tone is the same for all words, the room each word's own.
/// </summary>
public sealed class Announcer(Line line, Line tone)
{
    private static readonly string[] Settings = ["pitch", "stretch", "under"];

    public string Name { get; } = line.Args[0];

    private readonly string _text = string.Join(' ', line.Args.Skip(1).TakeWhile(word => !Settings.Contains(word)));
    private readonly double _pitch = line.Number("pitch", 165), _stretch = line.Number("stretch", 1), _under = Level.Gain(line.Number("under", -12)),
        _lively = tone.Number("lively", 70), _deep = tone.Number("deep", 1);

    public Audio Say()
    {
        // A second throat, an octave lower, says the same at the same time.
        float[] spoken = Speak(_pitch, _lively), under = Speak(_pitch / 2, _lively / 2);
        int begin = Begin(spoken), length = Math.Min(spoken.Length, under.Length) - begin;
        var sound = new Audio(length + Audio.Samples(2));
        for (int i = 0; i < length; i++) sound.Left[i] = sound.Right[i] = spoken[begin + i] + (float)_under * under[begin + i];
        foreach (Line step in tone.Children.Concat(line.Children)) Recipe.Process(sound, step);
        return Recipe.Finish(sound, Recipe.Loud["word"]);
    }

    private float[] Speak(double pitch, double lively)
    {
        string file = Path.GetTempFileName();
        Files.Run("flite", ["-voice", "awb", "--setf", $"int_f0_target_mean={pitch}", "--setf", $"int_f0_target_stddev={lively}",
            "--setf", $"duration_stretch={_stretch}", "-t", _text, "-o", file]);
        float[] spoken = Files.Read(file, mono: true).Left;
        File.Delete(file);
        return Slow(spoken, _deep);
    }

    /// <summary>The speech program waits for a third of a second before each word, and its silence is not quite silent.</summary>
    private static int Begin(float[] spoken)
    {
        float audible = 0.02f * spoken.Max(MathF.Abs);
        return Math.Max(0, Array.FindIndex(spoken, sample => MathF.Abs(sample) > audible) - Audio.Samples(0.01));
    }

    /// <summary>Plays the recording more slowly, which makes the speaker larger.</summary>
    private static float[] Slow(float[] x, double rate)
    {
        var y = new float[(int)(x.Length / rate)];
        for (int i = 0; i < y.Length; i++)
        {
            double at = i * rate;
            int k = (int)at;
            if (k + 1 < x.Length) y[i] = (float)(x[k] + (x[k + 1] - x[k]) * (at - k));
        }
        return y;
    }
}
