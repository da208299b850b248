namespace Yearlight.SoundMaker.Common;

/// <summary>Loudness after ITU-R BS.1770 / EBU R128: weighted like the ear, silence left out.</summary>
public static class Loudness
{
    public static double Integrated(Audio audio) => Integrated(Blocks(audio, 0.4, 0.1));

    public static double Integrated(List<double> blocks)
    {
        var loud = blocks.Where(p => Decibel(p) > -70).ToList();
        if (loud.Count == 0) return -70;
        double gate = Decibel(loud.Average()) - 10;
        return Decibel(loud.Where(p => Decibel(p) > gate).DefaultIfEmpty(1e-9).Average());
    }

    public static double Decibel(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    public static List<double> Blocks(Audio audio, double length, double step)
    {
        int n = audio.Length, size = Audio.Samples(length), hop = Audio.Samples(step);
        var sum = new double[n + 1];
        double[] powers = new double[n];
        foreach (float[] side in new[] { audio.Left, audio.Right })
        {
            Biquad shelf = Biquad.HighShelf(1500, 4), pass = Biquad.HighPass(38, 0.5);
            for (int i = 0; i < n; i++) { double v = pass.Next(shelf.Next(side[i])); powers[i] += v * v; }
        }
        for (int i = 0; i < n; i++) sum[i + 1] = sum[i] + powers[i];
        var blocks = new List<double>();
        for (int i = 0; i + size <= n; i += hop) blocks.Add((sum[i + size] - sum[i]) / size);
        if (blocks.Count == 0 && n > 0) blocks.Add(sum[n] / n);
        return blocks;
    }
}
