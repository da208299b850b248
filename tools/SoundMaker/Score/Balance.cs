using System.Numerics;
using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Score;

/// <summary>
/// Measures which part is heard where: for every tenth of a second and third-of-an-octave band, who owns the energy.
/// It stands in for a mixing engineer's ear.
/// </summary>
public sealed class Balance
{
    private const int Size = 4096, Bands = 24;
    private readonly Dictionary<string, float[][]> _parts = [];

    public void Add(string name, Audio stem, double left, double right)
    {
        int hop = Audio.Rate / 10, frames = (stem.Length - Size) / hop;
        var energy = new float[Math.Max(0, frames)][];
        for (int f = 0; f < frames; f++)
        {
            energy[f] = new float[Bands];
            var data = new Complex[Size];
            double any = 0;
            for (int i = 0; i < Size; i++)
            {
                double w = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size);
                data[i] = new Complex(stem.Left[f * hop + i] * left * w, stem.Right[f * hop + i] * right * w);
                any += data[i].Magnitude;
            }
            if (any < 1e-3) continue;
            Fourier.Run(data, false);
            for (int k = 2; k < Size / 2; k++)
            {
                double hz = k * (double)Audio.Rate / Size;
                int band = (int)(Math.Log2(hz / 45) * 3);
                if (band is < 0 or >= Bands) continue;
                energy[f][band] += (float)(data[k].Magnitude * data[k].Magnitude + data[Size - k].Magnitude * data[Size - k].Magnitude);
            }
        }
        lock (_parts) _parts[name] = energy;
    }

    public void Report(TextWriter to)
    {
        if (_parts.Count == 0) return;
        int frames = _parts.Values.First().Length;
        var total = new double[frames, Bands];
        foreach (float[][] e in _parts.Values)
            for (int f = 0; f < frames; f++) for (int b = 0; b < Bands; b++) total[f, b] += e[f][b];
        to.WriteLine("  who is heard (share of the best three bands, while playing; 0 dB = alone in them):");
        foreach (var (name, e) in _parts)
        {
            double peak = e.Max(f => f.Sum());
            var shares = new List<double>();
            var centre = new double[Bands];
            for (int f = 0; f < frames; f++)
            {
                if (e[f].Sum() < peak * 0.003) continue;
                shares.Add(Enumerable.Range(0, Bands).Where(b => e[f][b] > e[f].Max() * 0.02).Select(b => e[f][b] / (total[f, b] + 1e-12)).OrderDescending().Take(3).Average());
                for (int b = 0; b < Bands; b++) centre[b] += e[f][b];
            }
            if (shares.Count == 0) continue;
            int top = Array.IndexOf(centre, centre.Max());
            to.WriteLine($"    {name,-9} {10 * Math.Log10(shares.Average()),6:0.0} dB, hidden {shares.Count(s => s < 0.08) * 100 / shares.Count,3} % of the time, strongest near {45 * Math.Pow(2, (top + 0.5) / 3):0} Hz");
        }
        to.Write("  spectrum by octave, dB: ");
        for (int o = 0; o < Bands / 3; o++)
        {
            double sum = 0;
            for (int f = 0; f < frames; f++) for (int b = 0; b < 3; b++) sum += total[f, o * 3 + b];
            to.Write($"{45 * Math.Pow(2, o):0}+ {10 * Math.Log10(sum / frames):0}  ");
        }
        to.WriteLine();
    }
}
