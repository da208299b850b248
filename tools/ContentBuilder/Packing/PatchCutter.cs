using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Cuts a picture into a few tight rectangles, so that a sheet holds little empty air.</summary>
public sealed class PatchCutter
{
    /// <summary>Cuts run between cells of this many pixels.</summary>
    private const int Cell = 2;

    /// <summary>What a further rectangle has to save, in pixels, and how often a part may be halved.</summary>
    private const int WorthIt = 100, MostCuts = 7;

    private readonly bool[] _filled;
    private readonly int _width;
    private readonly List<SKRectI> _boxes = [];

    private PatchCutter(Sprite sprite)
    {
        int height = (sprite.Height + Cell - 1) / Cell;
        _width = (sprite.Width + Cell - 1) / Cell;
        _filled = new bool[_width * height];
        for (int y = 0; y < sprite.Height; y++)
            for (int x = 0; x < sprite.Width; x++)
            {
                int at = (y * sprite.Width + x) * 4;
                if (Shows(sprite.Pixels.AsSpan(at, 4))) _filled[y / Cell * _width + x / Cell] = true;
            }
        Cut(new(0, 0, _width, height), 0);
    }

    public static Patch[] Cut(Sprite sprite) => [.. new PatchCutter(sprite)._boxes.Select(box => Take(sprite, box))];

    /// <summary>Whether a pixel covers anything, or adds light to it: that has more colour than cover.</summary>
    private static bool Shows(ReadOnlySpan<byte> pixel) =>
        pixel[3] > 3 || Math.Max(Math.Max(pixel[0], pixel[1]), pixel[2]) > Math.Max(pixel[3], (byte)1);

    /// <summary>Halves a part where two tight boxes are smaller than one.</summary>
    private void Cut(SKRectI part, int depth)
    {
        part = Trim(part);
        if (part.Width == 0) return;
        int best = Cost(part) - WorthIt;
        (SKRectI First, SKRectI Second)? cut = null;
        for (int axis = 0; axis < 2 && depth < MostCuts; axis++)
        {
            bool across = axis == 0;
            var lines = Lines(part, across);
            SKRectI[] heads = RunningBounds(part, lines, across, false), tails = RunningBounds(part, lines, across, true);
            for (int i = 1; i < lines.Length; i++)
            {
                var (head, tail) = (heads[i], tails[lines.Length - i]);
                int cost = Cost(head) + Cost(tail);
                if (cost < best) (best, cut) = (cost, (head, tail));
            }
        }
        if (cut is not { } halves)
        {
            _boxes.Add(part);
            return;
        }
        Cut(halves.First, depth + 1);
        Cut(halves.Second, depth + 1);
    }

    private SKRectI Trim(SKRectI part)
    {
        int left = part.Right, top = part.Bottom, right = part.Left, bottom = part.Top;
        for (int y = part.Top; y < part.Bottom; y++)
            for (int x = part.Left; x < part.Right; x++)
                if (_filled[y * _width + x])
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        return left < right ? new(left, top, right, bottom) : default;
    }

    private static int Cost(SKRectI box) =>
        box.Width == 0 ? 0 : (box.Width * Cell + 2 * Patch.Border) * (box.Height * Cell + 2 * Patch.Border) + 60;

    /// <summary>Where each column (or row) begins and ends; an empty one ends before it begins.</summary>
    private (int Low, int High)[] Lines(SKRectI part, bool across)
    {
        var lines = new (int Low, int High)[across ? part.Width : part.Height];
        for (int i = 0; i < lines.Length; i++)
        {
            lines[i] = (int.MaxValue, -1);
            for (int j = across ? part.Top : part.Left; j < (across ? part.Bottom : part.Right); j++)
                if (_filled[across ? j * _width + part.Left + i : (part.Top + i) * _width + j])
                    lines[i] = (Math.Min(lines[i].Low, j), j + 1);
        }
        return lines;
    }

    /// <summary>The tight box of the first 1, 2, 3 ... lines from one end; this makes every cut cheap to judge.</summary>
    private static SKRectI[] RunningBounds(SKRectI part, (int Low, int High)[] lines, bool across, bool fromEnd)
    {
        var boxes = new SKRectI[lines.Length + 1];
        int low = int.MaxValue, high = -1, first = -1, last = -1, start = across ? part.Left : part.Top;
        for (int k = 0; k < lines.Length; k++)
        {
            int i = fromEnd ? lines.Length - 1 - k : k;
            if (lines[i].High >= 0)
            {
                (low, high) = (Math.Min(low, lines[i].Low), Math.Max(high, lines[i].High));
                if (first < 0) first = i;
                last = i;
            }
            int from = Math.Min(first, last) + start, to = Math.Max(first, last) + start + 1;
            boxes[k + 1] = high < 0 ? default : across ? new(from, low, to, high) : new(low, from, high, to);
        }
        return boxes;
    }

    private static Patch Take(Sprite sprite, SKRectI cells)
    {
        int left = cells.Left * Cell, top = cells.Top * Cell;
        int width = Math.Min(sprite.Width, cells.Right * Cell) - left, height = Math.Min(sprite.Height, cells.Bottom * Cell) - top;
        var patch = new Patch(left - (int)MathF.Round(sprite.Foot.X), top - (int)MathF.Round(sprite.Foot.Y), width, height,
            new byte[(width + 2) * (height + 2) * 4]);
        int from = Math.Max(0, left - Patch.Border), to = Math.Min(sprite.Width, left + width + Patch.Border);
        for (int row = 0; row < patch.FullHeight; row++)
        {
            int y = top + row - Patch.Border;
            if (y < 0 || y >= sprite.Height) continue;
            sprite.Pixels.AsSpan((y * sprite.Width + from) * 4, (to - from) * 4)
                .CopyTo(patch.Pixels.AsSpan((row * patch.FullWidth + from - left + Patch.Border) * 4));
        }
        return patch;
    }
}
