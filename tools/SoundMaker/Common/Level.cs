namespace Yearlight.SoundMaker.Common;

public static class Level
{
    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);
    public static double Decibel(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-10));
}
