using System.Globalization;
using System.Text.RegularExpressions;
using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker;

/// <summary>Measures every finished file as it will be heard: decoded again, by ffmpeg's loudness meter and by our own rules.</summary>
public static partial class Measure
{
    private sealed record Meter(double Loudness, double Range, double Peak);

    [GeneratedRegex(@"I:\s+(-?[\d.]+) LUFS[\s\S]*LRA:\s+([\d.]+) LU[\s\S]*Peak:\s+(-?[\d.]+|-inf) dBFS")]
    private static partial Regex Summary();

    private static Meter Ffmpeg(string path, bool brief)
    {
        // A sound shorter than the meter's window is repeated until the meter can judge it.
        string[] loop = brief ? ["-stream_loop", "40", "-t", "6"] : [];
        string text = Files.Run("ffmpeg", ["-hide_banner", "-nostats", .. loop, "-i", path, "-filter_complex", "ebur128=peak=true", "-f", "null", "-"]);
        Match m = Summary().Match(text[text.LastIndexOf("Summary", StringComparison.Ordinal)..]);
        double Number(int g) => double.TryParse(m.Groups[g].Value, CultureInfo.InvariantCulture, out double v) ? v : -99;
        return new Meter(Number(1), Number(2), Number(3));
    }

    public static int Music(string folder, string checks, TextWriter report)
    {
        int bad = 0;
        report.WriteLine("music                 length  LUFS   range  peak   offset   join (jump against its surroundings)   octaves from 63 Hz, dB against 1 kHz");
        foreach (string path in Directory.GetFiles(folder, "*.ogg").Order())
        {
            string name = Path.GetFileNameWithoutExtension(path);
            Audio audio = Files.Read(path);
            Meter meter = Ffmpeg(path, brief: false);
            double offset = Math.Max(Math.Abs(audio.Left.Average()), Math.Abs(audio.Right.Average()));
            string tags = Files.Run("ffprobe", ["-v", "error", "-show_entries", "stream_tags=LOOPSTART,LOOPLENGTH", "-of", "csv=p=0", path]).Trim();
            string join = "does not loop";
            double jump = 0;
            if (tags.Contains(','))
            {
                int[] loop = [.. tags.Split(',').Select(int.Parse)];
                int end = loop[0] + loop[1], near = Audio.Rate / 4;
                // Play over the join: the bend of the wave there against the bends that the music itself has nearby.
                float[] mono = audio.Mono();
                var around = mono[(end - near)..end].Concat(mono[loop[0]..(loop[0] + near)]).ToArray();
                double Bend(int i) => Math.Abs(around[i + 1] - 2 * around[i] + around[i - 1]);
                double there = Enumerable.Range(near - 3, 6).Max(Bend), usual = Enumerable.Range(1, around.Length - 2).Select(Bend).Order().ElementAt((int)(around.Length * 0.99));
                jump = there / usual;
                join = $"{loop[0]} + {loop[1]}: {jump:0.00}";
            }
            report.WriteLine($"{name,-20} {audio.Length / (double)Audio.Rate,6:0.0} s {meter.Loudness,6:0.0} {meter.Range,6:0.0} {meter.Peak,6:0.0}  {offset:0.00000}  {join,-38} {Octaves(audio)}");
            if (Math.Abs(meter.Loudness + 16) > 0.6 || meter.Peak > -1 || offset > 0.001 || jump > 2) { bad++; report.WriteLine("  ^ out of bounds"); }
            var picture = new Picture(1600, 500);
            picture.Draw(audio, name, 0, 0, 1600, 500);
            picture.Save(Path.Combine(checks, name + ".spectrum.png"));
        }
        return bad;
    }

    private static string Octaves(Audio audio)
    {
        var levels = Enumerable.Range(0, 9).Select(i =>
        {
            Audio band = audio.Copy();
            double hz = 62.5 * Math.Pow(2, i);
            for (int pass = 0; pass < 2; pass++) { Biquad.HighPass(hz / 1.414).Run(band); Biquad.LowPass(Math.Min(20000, hz * 1.414)).Run(band); }
            return 10 * Math.Log10(band.Left.Sum(v => (double)v * v) + band.Right.Sum(v => (double)v * v) + 1e-9);
        }).ToArray();
        return string.Join(' ', levels.Select(l => $"{l - levels[4],4:+0;-0;0}"));
    }

    /// <summary>Milliseconds in which the strength (over one millisecond) rises from a tenth to nine tenths of its height.</summary>
    private static double Attack(float[] x)
    {
        const int window = 44;
        var strength = new double[x.Length];
        double sum = 0;
        for (int i = 0; i < x.Length; i++)
        {
            sum += (double)x[i] * x[i] - (i >= window ? (double)x[i - window] * x[i - window] : 0);
            strength[i] = Math.Sqrt(Math.Max(0, sum));
        }
        double top = strength.Max();
        return (Array.FindIndex(strength, s => s >= top * 0.9) - Array.FindIndex(strength, s => s > top * 0.1)) * 1000.0 / Audio.Rate;
    }

    public static int Effects(string folder, string checks, Func<string, string> classOf, TextWriter report)
    {
        int bad = 0;
        var rows = new List<(string Name, string Class, Audio Audio, double Length, double Loud, Meter Meter, double Attack, double Offset, double Edge)>();
        var gate = new Lock();
        Parallel.ForEach(Directory.GetFiles(folder, "*.wav"), path =>
        {
            string name = Path.GetFileNameWithoutExtension(path);
            Audio audio = Files.Read(path, mono: true);
            float[] x = audio.Left;
            lock (gate) rows.Add((name, classOf(name), audio, audio.Length / (double)Audio.Rate, Yearlight.SoundMaker.Effects.Recipe.Loudest(audio), Ffmpeg(path, brief: true), Attack(x), Math.Abs(x.Average()), Math.Max(Math.Abs(x[0]), Math.Abs(x[^1]))));
        });
        report.WriteLine("\neffect                    length  loudest 0.2 s  ffmpeg LUFS  peak   attack    offset   edges");
        foreach (var group in rows.GroupBy(r => r.Class).OrderBy(g => g.Key))
        {
            report.WriteLine($"- {group.Key}: loudness within {group.Max(r => r.Loud) - group.Min(r => r.Loud):0.0} dB");
            foreach (var r in group.OrderBy(r => r.Name))
            {
                report.WriteLine($"{r.Name,-25} {r.Length,5:0.00} s {r.Loud,10:0.0} {r.Meter.Loudness,14:0.0} {r.Meter.Peak,9:0.0} {r.Attack,6:0.0} ms  {r.Offset:0.00000}  {r.Edge:0.0000}");
                bool hit = r.Class is "light" or "medium" or "heavy" or "element" or "guard" or "big" && r.Name != "transformation";
                if (r.Meter.Peak > -1 || r.Offset > 0.001 || r.Edge > 0.003 || hit && r.Attack > 5) { bad++; report.WriteLine("  ^ out of bounds"); }
            }
        }
        const int columns = 6, w = 260, h = 170;
        int sheet = 0;
        foreach (var part in rows.OrderBy(r => r.Class).ThenBy(r => r.Name).Chunk(columns * 6))
        {
            var picture = new Picture(columns * w, (part.Length + columns - 1) / columns * h);
            for (int i = 0; i < part.Length; i++) picture.Draw(part[i].Audio, part[i].Name, i % columns * w, i / columns * h, w - 4, h - 4);
            picture.Save(Path.Combine(checks, $"{Path.GetFileName(folder)}-{++sheet}.png"));
        }
        return bad;
    }
}
