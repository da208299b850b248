using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>A plucked string: a burst of noise running round a loop that slowly dulls it.</summary>
public sealed class PluckSource(Line line) : Source
{
    private readonly double _decay = line.Number("decay", 3), _bright = line.Number("bright", 0.6), _place = line.Number("place", 0.17);
    private readonly double _release = line.Number("release", 0.08), _pick = line.Number("pick", 0.7);

    protected override void Sound(in Note note, int at, Audio into)
    {
        double f = note.Frequency, period = Audio.Rate / f;
        double damp = 1 - Math.Clamp(_bright, 0, 0.99), loss = Math.Pow(10, -3 / (f * _decay * Math.Pow(2, (48 - note.Pitch) / 30)));
        // The loop filter (three equal-phase taps) delays by one sample; the all-pass makes up the fraction.
        double rest = period - 1, fraction;
        int size = (int)(rest - 0.3);
        fraction = rest - size;
        double c = (1 - fraction) / (1 + fraction);
        var loop = new double[size];
        var dice = new Dice(note.Seed);
        double soft = 0, tone = Math.Clamp(_pick * (0.35 + 0.65 * note.Velocity), 0.03, 1);
        for (int i = 0; i < size; i++)
        {
            double x = i < size * 0.5 ? i / (size * 0.5) : 2 - i / (size * 0.5);
            soft += tone * (dice.White() * 0.8 + (x - 0.5) * 0.9 - soft);
            loop[i] = soft;
        }
        int comb = Math.Max(1, (int)(size * _place));
        var plucked = new double[size];
        double mean = 0;
        for (int i = 0; i < size; i++) { plucked[i] = loop[i] - 0.85 * loop[(i - comb + size) % size]; mean += plucked[i] / size; }
        for (int i = 0; i < size; i++) loop[i] = plucked[i] - mean;

        double x1 = 0, x2 = 0, allIn = 0, allOut = 0, level = 1, release = Fall(_release), gain = Gain * (0.25 + 0.75 * note.Velocity) * 0.6;
        double slack = 0;
        int length = Audio.Samples(note.Length), at2 = 0;
        var (left, right) = Sides(Pan);
        for (int i = 0; at + i < into.Length; i++)
        {
            double y = loop[at2];
            double smooth = (1 - damp * 0.5) * x1 + damp * 0.25 * (y + x2);
            x2 = x1; x1 = y;
            smooth *= loss;
            double o = c * smooth + allIn - c * allOut;
            allIn = smooth; allOut = o;
            loop[at2] = o;
            if (++at2 == size) at2 = 0;
            if (i >= length) { level *= release; if (level < 1e-4) return; }
            slack = Math.Max(slack * 0.9995, Math.Abs(y));
            if (slack < 1e-5 && i > 4410) return;
            double v = y * gain * level;
            into.Left[at + i] += (float)(v * left);
            into.Right[at + i] += (float)(v * right);
        }
    }
}
