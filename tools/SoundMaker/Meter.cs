using System.Globalization;
using System.Text.RegularExpressions;
using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker;

/// <summary>What ffmpeg's loudness meter says about a finished file.</summary>
/// <param name="Loudness">LUFS.</param>
/// <param name="Peak">Decibel.</param>
internal sealed partial record Meter(double Loudness, double Range, double Peak)
{
    /// <param name="isBrief">A sound shorter than the meter's window is repeated until the meter can judge it.</param>
    public static Meter Read(string path, bool isBrief)
    {
        string[] loop = isBrief ? ["-stream_loop", "40", "-t", "6"] : [];
        string text = Files.Run("ffmpeg", ["-hide_banner", "-nostats", .. loop, "-i", path, "-filter_complex", "ebur128=peak=true", "-f", "null", "-"]);
        Match match = Summary().Match(text[text.LastIndexOf("Summary", StringComparison.Ordinal)..]);
        double Number(int group) => double.TryParse(match.Groups[group].Value, CultureInfo.InvariantCulture, out double value) ? value : -99;
        return new Meter(Number(1), Number(2), Number(3));
    }

    [GeneratedRegex(@"I:\s+(-?[\d.]+) LUFS[\s\S]*LRA:\s+([\d.]+) LU[\s\S]*Peak:\s+(-?[\d.]+|-inf) dBFS")]
    private static partial Regex Summary();
}
