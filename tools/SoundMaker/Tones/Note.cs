namespace Yearlight.SoundMaker.Tones;

/// <summary>
/// One note to sound: when, how long, which pitch (as a MIDI key, fractions allowed) and how hard (0 to 1).
/// A slurred note grows out of the one before it, whose pitch is 'From'.
/// </summary>
public readonly record struct Note(double Time, double Length, double Pitch, double Velocity, ulong Seed, double From = 0, bool Slurred = false)
{
    public double Frequency => 440 * Math.Pow(2, (Pitch - 69) / 12);
}
