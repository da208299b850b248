namespace Yearlight.SoundMaker.Common;

public static class Dynamics
{
    /// <summary>Feed-forward compressor with a soft knee; both channels share one gain. 'key' may be another signal (ducking).</summary>
    public static void Compress(Audio audio, double threshold, double ratio, double attack, double release, Audio? key = null, double makeUp = 0)
    {
        key ??= audio;
        double a = Math.Exp(-1 / (attack * Audio.Rate)), r = Math.Exp(-1 / (release * Audio.Rate)), m = Math.Exp(-1 / (0.004 * Audio.Rate));
        double power = 0, reduction = 0, knee = 6;
        for (int i = 0; i < audio.Length; i++)
        {
            double l = key.Left[i], rr = key.Right[i];
            power = m * power + (1 - m) * (l * l + rr * rr) * 0.5;
            double over = 10 * Math.Log10(power + 1e-12) - threshold;
            double wish = over <= -knee / 2 ? 0 : over >= knee / 2 ? over * (1 - 1 / ratio) : (over + knee / 2) * (over + knee / 2) / (2 * knee) * (1 - 1 / ratio);
            reduction = wish > reduction ? a * reduction + (1 - a) * wish : r * reduction + (1 - r) * wish;
            double g = Level.Gain(makeUp - reduction);
            audio.Left[i] *= (float)g;
            audio.Right[i] *= (float)g;
        }
    }

    /// <summary>Look-ahead limiter that keeps the true peak (seen between the samples too) under the ceiling.</summary>
    public static void Limit(Audio audio, double ceiling, double release = 0.08)
    {
        double top = Level.Gain(ceiling);
        int n = audio.Length, ahead = Audio.Samples(0.004);
        var need = new float[n];
        float[] left = TruePeaks(audio.Left), right = TruePeaks(audio.Right);
        for (int i = 0; i < n; i++) need[i] = (float)Math.Min(1, top / Math.Max(1e-9, Math.Max(left[i], right[i])));
        // The smallest wish within the look-ahead window, then smoothed over the same window: the gain arrives in time.
        var least = new float[n];
        var queue = new LinkedList<int>();
        for (int i = n - 1; i >= 0; i--)
        {
            while (queue.Count > 0 && need[queue.Last!.Value] >= need[i]) queue.RemoveLast();
            queue.AddLast(i);
            while (queue.First!.Value > i + ahead) queue.RemoveFirst();
            least[i] = need[queue.First!.Value];
        }
        double back = Math.Exp(-1 / (release * Audio.Rate)), held = 1, sum = ahead;
        var ring = new double[ahead];
        Array.Fill(ring, 1.0);
        var gain = new double[n];
        for (int i = 0; i < n; i++)
        {
            double wish = least[i];
            held = wish < held ? wish : back * held + (1 - back) * wish;
            sum += held - ring[i % ahead];
            ring[i % ahead] = held;
            gain[i] = sum / ahead;
        }
        for (int i = 0; i < n; i++)
        {
            audio.Left[i] *= (float)gain[i];
            audio.Right[i] *= (float)gain[i];
        }
    }

    /// <summary>For each sample the largest value around it, with three points interpolated between neighbours.</summary>
    public static float[] TruePeaks(float[] x)
    {
        const int taps = 12;
        var kernel = new double[3, taps];
        for (int p = 0; p < 3; p++)
            for (int k = 0; k < taps; k++)
            {
                double t = k - taps / 2 + 1 - (p + 1) / 4.0, w = 0.5 + 0.5 * Math.Cos(Math.PI * t / (taps / 2 + 0.5));
                kernel[p, k] = Math.Sin(Math.PI * t) / (Math.PI * t) * w;
            }
        var peaks = new float[x.Length];
        Parallel.For(0, (x.Length + 65535) / 65536, block =>
        {
            int end = Math.Min(x.Length, (block + 1) * 65536);
            for (int i = block * 65536; i < end; i++)
            {
                double peak = Math.Abs(x[i]);
                for (int p = 0; p < 3 && peak > 0.01; p++)
                {
                    double sum = 0;
                    for (int k = 0; k < taps; k++)
                    {
                        int j = i + k - taps / 2 + 1;
                        if ((uint)j < (uint)x.Length) sum += x[j] * kernel[p, k];
                    }
                    peak = Math.Max(peak, Math.Abs(sum));
                }
                peaks[i] = (float)peak;
            }
        });
        return peaks;
    }

    public static double TruePeak(Audio audio) =>
        Level.Decibel(Math.Max(TruePeaks(audio.Left).Max(), TruePeaks(audio.Right).Max()));
}
