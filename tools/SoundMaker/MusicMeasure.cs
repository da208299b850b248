using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker;

/// <summary>Measures every piece of music as it will be heard: decoded again.</summary>
internal sealed class MusicMeasure(string checks, TextWriter report)
{
    private const double Loudness = -16, MostOff = 0.6, HighestPeak = -1, LargestOffset = 0.001, LargestJump = 2;

    /// <summary>How many pieces are out of bounds.</summary>
    public int Run(string folder)
    {
        report.WriteLine("music                 length  LUFS   range  peak   offset   "
            + "join (jump against its surroundings)   octaves from 63 Hz, dB against 1 kHz");
        return Directory.GetFiles(folder, "*.ogg").Order().Count(path => !IsGood(path));
    }

    private bool IsGood(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        Audio audio = Files.Read(path);
        Meter meter = Meter.Read(path, isBrief: false);
        double offset = Math.Max(Math.Abs(audio.Left.Average()), Math.Abs(audio.Right.Average()));
        (string join, double jump) = Join(path, audio);
        report.WriteLine($"{name,-20} {audio.Length / (double)Audio.Rate,6:0.0} s {meter.Loudness,6:0.0} {meter.Range,6:0.0} {meter.Peak,6:0.0}"
            + $"  {offset:0.00000}  {join,-38} {Octaves(audio)}");

        Picture picture = new(1600, 500);
        picture.Draw(audio, name, 0, 0, 1600, 500);
        picture.Save(Path.Combine(checks, name + ".spectrum.png"));

        bool isGood = Math.Abs(meter.Loudness - Loudness) <= MostOff && meter.Peak <= HighestPeak && offset <= LargestOffset && jump <= LargestJump;
        if (!isGood) report.WriteLine("  ^ out of bounds");
        return isGood;
    }

    /// <summary>Plays over the join of a loop: the bend of the wave there against the bends that the music itself has nearby.</summary>
    private static (string Text, double Jump) Join(string path, Audio audio)
    {
        int[] loop = [.. new[] { "LOOPSTART", "LOOPLENGTH" }.Select(tag => Tag(path, tag)).OfType<int>()];
        if (loop.Length < 2) return ("does not loop", 0);
        int end = loop[0] + loop[1], near = Audio.Rate / 4;
        float[] mono = audio.Mono();
        float[] around = [.. mono[(end - near)..end], .. mono[loop[0]..(loop[0] + near)]];
        double Bend(int i) => Math.Abs(around[i + 1] - 2 * around[i] + around[i - 1]);
        double there = Enumerable.Range(near - 3, 6).Max(Bend);
        double usual = Enumerable.Range(1, around.Length - 2).Select(Bend).Order().ElementAt((int)(around.Length * 0.99));
        return ($"{loop[0]} + {loop[1]}: {there / usual:0.00}", there / usual);
    }

    private static int? Tag(string path, string name) =>
        int.TryParse(Files.Run("ffprobe", ["-v", "error", "-show_entries", $"stream_tags={name}", "-of", "default=nw=1:nk=1", path]), out int value) ? value : null;

    private static string Octaves(Audio audio)
    {
        double[] levels = [.. Enumerable.Range(0, 9).Select(octave => BandLevel(audio, 62.5 * Math.Pow(2, octave)))];
        return string.Join(' ', levels.Select(level => $"{level - levels[4],4:+0;-0;0}"));
    }

    private static double BandLevel(Audio audio, double middle)
    {
        Audio band = audio.Copy();
        for (int pass = 0; pass < 2; pass++)
        {
            Biquad.HighPass(middle / 1.414).Run(band);
            Biquad.LowPass(Math.Min(20000, middle * 1.414)).Run(band);
        }
        return 10 * Math.Log10(band.Left.Sum(value => (double)value * value) + band.Right.Sum(value => (double)value * value) + 1e-9);
    }
}
