namespace Yearlight.SoundMaker.Common;

/// <summary>State-variable filter whose cutoff may move on every sample.</summary>
public struct Sweepable
{
    private double _s1, _s2;
    public double Low, Band, High;

    public void Next(double x, double cutoff, double resonance)
    {
        double g = Math.Tan(Math.PI * Math.Clamp(cutoff, 10, Audio.Rate * 0.45) / Audio.Rate), k = 1 / Math.Max(resonance, 0.3);
        double a = 1 / (1 + g * (g + k));
        double v3 = x - _s2, v1 = a * (_s1 + g * v3), v2 = _s2 + g * v1;
        _s1 = 2 * v1 - _s1 + 1e-24;
        _s2 = 2 * v2 - _s2;
        Low = v2; Band = v1 * k; High = x - k * v1 - v2;
    }
}
