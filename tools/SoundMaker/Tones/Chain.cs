using Yearlight.SoundMaker.Common;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Processing steps by name, as written in instrument, score and effect files.</summary>
public static class Chain
{
    public static void Apply(Line step, Audio audio)
    {
        switch (step.Head)
        {
            case "highpass": Biquad.HighPass(step.At(0), step.At(1, 0.7071)).Run(audio); break;
            case "lowpass": Biquad.LowPass(step.At(0), step.At(1, 0.7071)).Run(audio); break;
            case "peak": Biquad.Peak(step.At(0), step.At(1), step.At(2, 1)).Run(audio); break;
            case "lowshelf": Biquad.LowShelf(step.At(0), step.At(1)).Run(audio); break;
            case "highshelf": Biquad.HighShelf(step.At(0), step.At(1)).Run(audio); break;
            case "warm": audio.Each(x => Shaper.Warm(x, step.At(0))); break;
            case "clip":
                double top = Level.Gain(-step.At(0));
                audio.Each(x => Shaper.Run(x, v => top * Math.Tanh(v / top)));
                break;
            case "amp":
                Audio clean = audio.Copy();
                audio.Each(x => Shaper.Amplifier(x, step.At(0), step.At(1, 1)));
                double mix = step.At(2, 1);
                audio.Scale(mix * 0.35);
                audio.Add(clean, 1 - mix);
                break;
            case "compress": Dynamics.Compress(audio, step.At(0), step.At(1, 3), step.At(2, 0.01), step.At(3, 0.12)); break;
            case "width": Width(audio, step.At(0)); break;
            case "chorus": Chorus(audio, step.At(0, 0.4)); break;
            case "tremolo": Tremolo(audio, step.At(0), step.At(1)); break;
            default: throw step.Error($"no processing step is called '{step.Head}'");
        }
    }

    public static void Width(Audio audio, double width)
    {
        for (int i = 0; i < audio.Length; i++)
        {
            double mid = (audio.Left[i] + audio.Right[i]) * 0.5, side = (audio.Left[i] - audio.Right[i]) * 0.5 * width;
            audio.Left[i] = (float)(mid + side);
            audio.Right[i] = (float)(mid - side);
        }
    }

    private static void Tremolo(Audio audio, double rate, double depth)
    {
        for (int i = 0; i < audio.Length; i++)
        {
            double w = Math.Sin(2 * Math.PI * rate * i / Audio.Rate);
            audio.Left[i] *= (float)(1 - depth * (0.5 + 0.5 * w));
            audio.Right[i] *= (float)(1 - depth * (0.5 - 0.5 * w));
        }
    }

    private static void Chorus(Audio audio, double mix)
    {
        float[] l = audio.Left, r = audio.Right;
        audio.Left = Voice(l, 0.31, 0);
        audio.Right = Voice(r, 0.37, 2.1);

        float[] Voice(float[] x, double rate, double phase)
        {
            var y = new float[x.Length];
            for (int i = 0; i < x.Length; i++)
            {
                double delay = Audio.Rate * (0.014 + 0.0035 * Math.Sin(2 * Math.PI * rate * i / Audio.Rate + phase)), at = i - delay;
                int k = (int)Math.Floor(at);
                double f = at - k, wet = k >= 0 && k + 1 < x.Length ? x[k] * (1 - f) + x[k + 1] * f : 0;
                y[i] = (float)(x[i] * (1 - mix * 0.3) + wet * mix);
            }
            return y;
        }
    }
}
