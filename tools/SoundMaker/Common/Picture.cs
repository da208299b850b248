using System.Numerics;

namespace Yearlight.SoundMaker.Common;

/// <summary>Draws sounds: the wave above, the spectrum over time below, and a name in small letters.</summary>
public sealed class Picture(int width, int height)
{
    private readonly int[] _pixels = new int[width * height];

    // Letters of three by five dots; every digit is one row.
    private static readonly Dictionary<char, string> Letters = """
        0:75557 1:26227 2:71747 3:71717 4:55711 5:74717 6:74757 7:71111 8:75757 9:75717
        a:25755 b:65656 c:34443 d:65556 e:74647 f:74644 g:34553 h:55755 i:72227 j:11152
        k:55655 l:44447 m:57755 n:65555 o:25552 p:65644 q:25563 r:65655 s:34216 t:72222
        u:55557 v:55552 w:55775 x:55255 y:55222 z:71247 -:00700 .:00002
        """
        .Split([' ', '\n']).ToDictionary(l => l[0], l => l[2..]);

    public void Save(string path) => Files.Png(path, width, height, _pixels);

    public void Text(int x, int y, string text)
    {
        foreach (char c in text.ToLowerInvariant())
        {
            if (Letters.TryGetValue(c, out string? rows))
                for (int r = 0; r < 10; r++)
                    for (int d = 0; d < 6; d++)
                        if (((rows[r / 2] - '0') >> (2 - d / 2) & 1) != 0) Dot(x + d, y + r, 0xFFFFFF);
            x += 8;
        }
    }

    private void Dot(int x, int y, int colour)
    {
        if ((uint)x < (uint)width && (uint)y < (uint)height) _pixels[y * width + x] = colour;
    }

    public void Draw(Audio audio, string name, int left, int top, int w, int h)
    {
        float[] x = audio.Mono();
        int wave = h / 4, size = x.Length < Audio.Rate * 4 ? 2048 : 8192;
        for (int c = 0; c < w; c++)
        {
            int from = (int)((long)c * x.Length / w), to = Math.Max(from + 1, (int)((long)(c + 1) * x.Length / w));
            float low = 0, high = 0;
            for (int i = from; i < to && i < x.Length; i++) { low = Math.Min(low, x[i]); high = Math.Max(high, x[i]); }
            for (int y = (int)(-high * wave / 2); y <= (int)(-low * wave / 2); y++) Dot(left + c, top + wave / 2 + y, 0x5B8DEF);
        }
        Parallel.For(0, w, c =>
        {
            int centre = (int)((c + 0.5) * x.Length / w);
            var data = new Complex[size];
            for (int i = 0; i < size; i++)
            {
                int j = centre - size / 2 + i;
                if ((uint)j < (uint)x.Length) data[i] = x[j] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size));
            }
            Fourier.Run(data, false);
            int rows = h - wave;
            for (int r = 0; r < rows; r++)
            {
                double hz = 30 * Math.Pow(600, 1 - (r + 1.0) / rows), next = 30 * Math.Pow(600, 1 - (double)r / rows);
                int a = (int)(hz * size / Audio.Rate), b = Math.Max(a + 1, (int)(next * size / Audio.Rate));
                double most = 0;
                for (int k = a; k < b && k < size / 2; k++) most = Math.Max(most, data[k].Magnitude);
                Dot(left + c, top + wave + r, Heat((Level.Decibel(most * 4 / size) + 90) / 75));
            }
        });
        Text(left + 3, top + 3, name);
    }

    private static int Heat(double x)
    {
        x = Math.Clamp(x, 0, 1);
        int red = (int)(255 * Math.Clamp(x * 2.2 - 0.25, 0, 1)), green = (int)(255 * Math.Clamp(x * 2 - 0.95, 0, 1));
        int blue = (int)(255 * Math.Clamp(x < 0.5 ? x * 1.3 : 0.65 - (x - 0.5) * 1.2 + Math.Max(0, x - 0.85) * 5, 0, 1));
        return red << 16 | green << 8 | blue;
    }
}
