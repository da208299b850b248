using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Effects;

namespace Yearlight.SoundMaker;

/// <summary>Measures short sounds, class by class, and draws them on sheets.</summary>
internal sealed class EffectMeasure(string checks, TextWriter report, Func<string, string> classOf)
{
    private const double HighestPeak = -1, LargestOffset = 0.001, LargestEdge = 0.003, SlowestHit = 5, LatestBegin = 0.06;
    private const int Columns = 6, Rows = 6, Width = 260, Height = 170;

    private static readonly HashSet<string> Hits = ["light", "medium", "heavy", "element", "guard", "big"];

    /// <summary>How many sounds are out of bounds.</summary>
    public int Run(string folder)
    {
        List<Row> rows = [.. Directory.GetFiles(folder, "*.wav").AsParallel().Select(Judge).OrderBy(row => row.Class).ThenBy(row => row.Name)];
        report.WriteLine("\neffect                    length  loudest 0.2 s  ffmpeg LUFS  peak  begins    attack    offset   edges");
        foreach (IGrouping<string, Row> group in rows.GroupBy(row => row.Class))
        {
            List<double> heard = [.. group.Where(row => !row.IsSilent).Select(row => row.Loud)];
            report.WriteLine($"- {group.Key}: loudness within {heard.Max() - heard.Min():0.0} dB");
            foreach (Row row in group)
            {
                report.WriteLine($"{row.Name,-25} {row.Length,5:0.00} s {row.Loud,10:0.0} {row.Meter.Loudness,14:0.0} {row.Meter.Peak,9:0.0}"
                    + $" {row.Begin,5:0.00} s {row.Attack,6:0.0} ms  {row.Offset:0.00000}  {row.Edge:0.0000}");
                if (!row.IsGood) report.WriteLine("  ^ out of bounds");
            }
        }
        DrawSheets(rows, Path.GetFileName(folder));
        return rows.Count(row => !row.IsGood);
    }

    private Row Judge(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        Audio audio = Files.Read(path, mono: true);
        float[] wave = audio.Left;
        return new Row(name, classOf(name), audio, Recipe.Loudest(audio), Meter.Read(path, isBrief: true), Begin(wave), Attack(wave),
            Offset: Math.Abs(wave.Average()), Edge: Math.Max(Math.Abs(wave[0]), Math.Abs(wave[^1])));
    }

    private void DrawSheets(List<Row> rows, string name)
    {
        int sheet = 0;
        foreach (Row[] part in rows.Chunk(Columns * Rows))
        {
            Picture picture = new(Columns * Width, (part.Length + Columns - 1) / Columns * Height);
            for (int i = 0; i < part.Length; i++)
                picture.Draw(part[i].Audio, part[i].Name, i % Columns * Width, i / Columns * Height, Width - 4, Height - 4);
            picture.Save(Path.Combine(checks, $"{name}-{++sheet}.png"));
        }
    }

    /// <summary>Seconds until it is heard; the player sees at once what it belongs to.</summary>
    private static double Begin(float[] wave)
    {
        float audible = 0.1f * wave.Max(MathF.Abs);
        return Math.Max(0, Array.FindIndex(wave, sample => MathF.Abs(sample) > audible)) / (double)Audio.Rate;
    }

    /// <summary>Milliseconds in which the strength (over one millisecond) rises from a tenth to nine tenths of its height.</summary>
    private static double Attack(float[] wave)
    {
        const int window = Audio.Rate / 1000;
        double[] strength = new double[wave.Length];
        double sum = 0;
        for (int i = 0; i < wave.Length; i++)
        {
            sum += (double)wave[i] * wave[i] - (i >= window ? (double)wave[i - window] * wave[i - window] : 0);
            strength[i] = Math.Sqrt(Math.Max(0, sum));
        }
        double top = strength.Max();
        return (Array.FindIndex(strength, value => value >= top * 0.9) - Array.FindIndex(strength, value => value > top * 0.1)) * 1000.0 / Audio.Rate;
    }

    private sealed record Row(string Name, string Class, Audio Audio, double Loud, Meter Meter, double Begin, double Attack, double Offset, double Edge)
    {
        public double Length => Audio.Length / (double)Audio.Rate;

        /// <summary>A blow without a word.</summary>
        public bool IsSilent => Audio.Peak() == 0;

        /// <summary>The transformation builds up on purpose.</summary>
        private bool IsHit => Hits.Contains(Class) && Name != "transformation";

        public bool IsGood =>
            Meter.Peak <= HighestPeak && Offset <= LargestOffset && Edge <= LargestEdge && Begin <= LatestBegin && (!IsHit || Attack <= SlowestHit);
    }
}
