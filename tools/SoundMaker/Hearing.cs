using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker;

/// <summary>
/// Plays the real game on a sound device that writes into a file, and measures what a player would hear: the loudness of the whole,
/// its highest peak, and by how much each kind of sound stands out when it starts.
/// </summary>
/// <param name="classOf">The kind of a sound, by its name.</param>
internal sealed partial class Hearing(string checks, Func<string, string> classOf)
{
    /// <summary>Compared before and after a sound's start.</summary>
    private const double Window = 0.15;

    /// <summary>The recording begins so much later than the clock by which the game notes its sounds.</summary>
    private const double Late = 0.03;

    /// <param name="fight">As the game's switch "--fight" takes it.</param>
    public void Record(string fight, string seconds)
    {
        string mix = Path.Combine(checks, "mix.wav");
        List<(double At, string Name)> sounds = Play(fight, seconds, mix);
        Meter meter = Meter.Read(mix, isBrief: false);
        Console.WriteLine($"{fight}: {meter.Loudness:0.0} LUFS, highest peak {meter.Peak:0.0} dB; {mix}");
        Audio audio = Files.Read(mix);
        foreach (var kind in sounds.GroupBy(sound => classOf(sound.Name)).OrderByDescending(kind => kind.Count()))
        {
            string takes = string.Join(", ", kind.GroupBy(sound => sound.Name).OrderByDescending(take => take.Count()).Select(take => $"{take.Key} {take.Count()}"));
            Console.WriteLine($"{kind.Key,-14}{kind.Count(),4} times, {Middle(kind.Select(sound => Rise(audio, sound.At - Late))),5:+0.0;-0.0} dB   {takes}");
        }
    }

    private List<(double At, string Name)> Play(string fight, string seconds, string mix)
    {
        string settings = Path.Combine(checks, "openal.conf"), saves = Directory.CreateTempSubdirectory("yearlight").FullName;
        File.WriteAllText(settings, $"[general]\noutput-limiter = true\n[wave]\nfile = {mix}\n");
        ProcessStartInfo start = new("xvfb-run",
            ["-a", "./play", "--window", "320x180", "--console", "--watch", "--fight", fight, "--shot", Path.Combine(checks, "mix.png"), "--after", seconds])
        {
            WorkingDirectory = Path.Combine(checks, "../.."), RedirectStandardOutput = true,
            Environment = { ["ALSOFT_CONF"] = settings, ["ALSOFT_DRIVERS"] = "wave", ["YEARLIGHT_DATA"] = saves },
        };
        using Process game = Process.Start(start)!;
        string log = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Directory.Delete(saves, recursive: true);
        if (game.ExitCode != 0) throw new InvalidOperationException($"The game ended with code {game.ExitCode}.");
        return [.. SoundLine().Matches(log).Select(line => (double.Parse(line.Groups[1].Value, CultureInfo.InvariantCulture), line.Groups[2].Value))];
    }

    /// <summary>By how many decibel the mix is louder after a moment than before it.</summary>
    private static double Rise(Audio mix, double at) => 10 * Math.Log10((Power(mix, at) + 1e-9) / (Power(mix, at - Window) + 1e-9));

    private static double Power(Audio mix, double from)
    {
        int first = Math.Clamp(Audio.Samples(from), 0, mix.Length), last = Math.Min(first + Audio.Samples(Window), mix.Length);
        double sum = 0;
        for (int i = first; i < last; i++) sum += mix.Left[i] * mix.Left[i] + mix.Right[i] * mix.Right[i];
        return sum / Math.Max(1, last - first);
    }

    private static double Middle(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }

    /// <summary>What the game notes of each sound that it starts: seconds since the device opened, and the file.</summary>
    [GeneratedRegex(@"Sound ([\d.]+) (\S+)")]
    private static partial Regex SoundLine();
}
