using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// Turns a fighter's own colours into its second ones: for every colour, what to add. It is learnt from a few pictures that were
/// drawn in both, so that a whole sheet needs no second drawing.
/// </summary>
public sealed class ColourCube
{
    /// <summary>Cells along each side of a cube; there is one for each dye and one for light.</summary>
    public const int Size = 32, Layers = Dyes.Count + 1, LightLayer = Dyes.Count;

    public const int Width = Size * Size, Height = Size * Layers;

    private const int Cells = Size * Size * Size, Shift = 3;        // 256 / Size as a power of two

    /// <summary>Whole numbers add up to the same in any order, and pictures come in when they are ready.</summary>
    private readonly long[] _weights = new long[Cells * Layers];
    private readonly double[] _sums = new double[Cells * Layers * 3];

    /// <summary>Takes in how one picture looks in both sets of colours.</summary>
    public void Learn(Sprite own, Sprite second)
    {
        Learn(own.Pixels, second.Pixels, light: false);
        if (own.Light != null && second.Light != null) Learn(own.Light.Pixels, second.Light.Pixels, light: true);
    }

    /// <summary>
    /// A picture of all cubes, one below the other. In each, slices of blue lie side by side, with red to the right and green
    /// down. A pixel holds half of what to add, plus 128.
    /// </summary>
    public byte[] ToPicture()
    {
        var pixels = new byte[Width * Height * 4];
        for (int layer = 0; layer < Layers; layer++)
        {
            Fill(layer * Cells);
            for (int cell = 0; cell < Cells; cell++)
            {
                int from = layer * Cells + cell, at = At(layer, cell % Size, cell / Size % Size, cell / (Size * Size));
                for (int i = 0; i < 3; i++)
                    pixels[at + i] = (byte)Math.Clamp(Math.Round(_sums[from * 3 + i] / Math.Max(1, _weights[from]) / 2) + 128, 0, 255);
                pixels[at + 3] = 255;
            }
        }
        return pixels;
    }

    private void Learn(byte[] own, byte[] second, bool light)
    {
        for (int at = 0; at < own.Length; at += 4)
        {
            int full = Full(own, at);
            if (full < 32) continue;
            int layer = light ? LightLayer : Dye(own[at + 3]);
            int cell = (Part(own[at + 2], full) * Size + Part(own[at + 1], full)) * Size + Part(own[at], full) + layer * Cells;
            _weights[cell] += full;
            for (int i = 0; i < 3; i++) _sums[cell * 3 + i] += (second[at + i] - own[at + i]) * 255;
        }
    }

    /// <summary>The cover; light covers less than it shows, so there the brightest channel counts.</summary>
    private static int Full(byte[] pixels, int at) => Math.Max(Math.Max(pixels[at], pixels[at + 1]),
        Math.Max(pixels[at + 2], pixels[at + 3]));

    private static int Dye(byte cover) => Math.Max(0, 255 - cover) is < Dyes.Count and var dye ? dye : 0;

    private static int Part(byte channel, int full) => channel * 255 / full >> Shift;

    private static int At(int layer, int red, int green, int blue) => ((layer * Size + green) * Width + blue * Size + red) * 4;

    /// <summary>Colours that no picture showed take over from their neighbours.</summary>
    private void Fill(int start)
    {
        var open = new Queue<int>(Enumerable.Range(start, Cells).Where(c => _weights[c] > 0));
        while (open.TryDequeue(out int cell))
            foreach (int next in Neighbours(cell - start).Select(c => c + start))
            {
                if (_weights[next] > 0) continue;
                _weights[next] = 1;
                for (int i = 0; i < 3; i++) _sums[next * 3 + i] = _sums[cell * 3 + i] / _weights[cell];
                open.Enqueue(next);
            }
    }

    private static IEnumerable<int> Neighbours(int cell)
    {
        for (int step = 1; step < Cells; step *= Size)
        {
            int along = cell / step % Size;
            if (along > 0) yield return cell - step;
            if (along < Size - 1) yield return cell + step;
        }
    }
}
