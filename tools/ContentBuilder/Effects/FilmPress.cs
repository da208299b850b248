using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Turns a film's formulas into pictures.</summary>
public sealed class FilmPress
{
    /// <summary>The light is stored at a quarter of the size.</summary>
    public const int GlowScale = 4;

    private const int Samples = 3, WidestSheet = 4096;

    private readonly Film _film;
    private readonly int _width;
    private readonly int _height;

    private FilmPress(Film film)
    {
        _film = film;
        _width = (int)((film.Right - film.Left) * film.PixelsPerUnit);
        _height = (int)((film.Top - film.Bottom) * film.PixelsPerUnit);
    }

    public static PressedFilm Press(Film film)
    {
        var press = new FilmPress(film);
        var frames = new byte[film.Frames][];
        Cores.For(0, film.Frames, i => frames[i] = press.Paint(i));
        if (!film.Loops) frames = WithoutScraps(frames);
        var box = press.CommonBox(frames);
        var pictures = frames.Select(f => press.Crop(f, box)).ToArray();
        var anchor = new SKPointI((int)MathF.Round(-film.Left * film.PixelsPerUnit - box.Left),
            (int)MathF.Round(film.Top * film.PixelsPerUnit - box.Top));
        var (sheet, places) = Lay(pictures, box.Size, anchor);
        int columns = Math.Max(1, Math.Min(frames.Length, WidestSheet / box.Width));
        return new(film with { Frames = frames.Length }, sheet, press.Glow(pictures, box.Size, columns), places, box.Size, columns, anchor);
    }

    /// <summary>Looks once per pixel corner first; only pixels with borders in them are sampled finely.</summary>
    private byte[] Paint(int number)
    {
        var frame = new FilmFrame();
        _film.Paint(frame, number / (float)_film.Frames, number);
        var layers = frame.Layers.Reverse().ToArray();
        var pixels = new byte[_width * _height * 4];
        var above = Corners(layers, 0);
        for (int y = 0; y < _height; y++)
        {
            var below = Corners(layers, y + 1);
            for (int x = 0; x < _width; x++)
            {
                var colour = above[x];
                if (colour != above[x + 1] || colour != below[x] || colour != below[x + 1]) colour = Average(layers, x, y);
                if (colour.W == 0) continue;
                for (int i = 0; i < 4; i++) pixels[(y * _width + x) * 4 + i] = (byte)(Math.Clamp(colour[i], 0, 1) * 255 + .5f);
            }
            above = below;
        }
        return pixels;
    }

    private Vector4[] Corners((Heat, Field)[] layers, int row)
    {
        var corners = new Vector4[_width + 1];
        for (int x = 0; x <= _width; x++) corners[x] = At(layers, x, row);
        return corners;
    }

    private Vector4 Average((Heat, Field)[] layers, int x, int y)
    {
        Vector4 sum = default;
        for (int k = 0; k < Samples * Samples; k++) sum += At(layers, x + (k % Samples + .5f) / Samples, y + (k / Samples + .5f) / Samples);
        return sum / (Samples * Samples);
    }

    /// <summary>The colour of the topmost layer that shows anything.</summary>
    private Vector4 At((Heat Heat, Field Field)[] layers, float x, float y)
    {
        float unitX = _film.Left + x / _film.PixelsPerUnit, unitY = _film.Top - y / _film.PixelsPerUnit;
        foreach (var (heat, field) in layers)
        {
            float value = field(unitX, unitY);
            if (value > 0) return heat.At(value);
        }
        return default;
    }

    /// <summary>Drops closing pictures that hold next to nothing.</summary>
    private static byte[][] WithoutScraps(byte[][] frames)
    {
        var covered = frames.Select(Covered).ToArray();
        int kept = frames.Length;
        while (kept > 5 && covered[kept - 1] < covered.Max() * .03f) kept--;
        return frames[..kept];
    }

    private static int Covered(byte[] pixels)
    {
        int covered = 0;
        for (int at = 3; at < pixels.Length; at += 4)
            if (pixels[at] > 127) covered++;
        return covered;
    }

    /// <summary>The box of all frames together, with room for the light and sides that divide evenly.</summary>
    private SKRectI CommonBox(byte[][] frames)
    {
        var box = frames.Select(f => Trim(f, _width, _height)).Where(b => !b.IsEmpty).Aggregate(SKRectI.Empty, (all, one) => all.IsEmpty
            ? one : SKRectI.Union(all, one));
        if (box.IsEmpty) throw new InvalidDataException($"film '{_film.Name}' is empty");
        int pad = (int)(_film.PixelsPerUnit * .22f);
        box.Inflate(pad, pad);
        return SKRectI.Create(box.Left, box.Top, UpToWhole(box.Width), UpToWhole(box.Height));
    }

    private static int UpToWhole(int size) => (size + GlowScale - 1) / GlowScale * GlowScale;

    private static SKRectI Trim(ReadOnlySpan<byte> pixels, int width, int height)
    {
        int left = width, top = height, right = 0, bottom = 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (pixels[(y * width + x) * 4 + 3] != 0)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        return left < right ? new(left, top, right, bottom) : SKRectI.Empty;
    }

    private SKBitmap Crop(byte[] pixels, SKRectI box)
    {
        var picture = Pictures.New(box.Width, box.Height);
        var target = picture.GetPixelSpan();
        int from = Math.Max(0, box.Left), to = Math.Min(_width, box.Right);
        for (int y = Math.Max(0, box.Top); y < Math.Min(_height, box.Bottom); y++)
            pixels.AsSpan((y * _width + from) * 4, (to - from) * 4).CopyTo(target[(((y - box.Top) * box.Width + from - box.Left) * 4)..]);
        return picture;
    }

    /// <summary>Cuts frames to their own size and lays them side by side, in order.</summary>
    private static (SKBitmap, (SKRectI Box, SKPointI Anchor)[]) Lay(SKBitmap[] pictures, SKSizeI cell, SKPointI anchor)
    {
        const int gap = 2;
        int limit = Math.Max(cell.Width + gap, (int)MathF.Sqrt(cell.Width * cell.Height * pictures.Length * 1.3f));
        var boxes = pictures.Select(p => Trim(p.GetPixelSpan(), p.Width, p.Height)).Select(b => b.IsEmpty ? SKRectI.Create(1, 1)
            : b).ToArray();
        var places = new (SKRectI Box, SKPointI Anchor)[pictures.Length];
        int x = 0, y = 0, shelf = 0, width = 0;
        for (int i = 0; i < boxes.Length; i++)
        {
            if (x > 0 && x + boxes[i].Width > limit) (x, y, shelf) = (0, y + shelf + gap, 0);
            places[i] = (SKRectI.Create(x, y, boxes[i].Width, boxes[i].Height), new(anchor.X - boxes[i].Left, anchor.Y - boxes[i].Top));
            x += boxes[i].Width + gap;
            shelf = Math.Max(shelf, boxes[i].Height);
            width = Math.Max(width, x - gap);
        }
        var sheet = Pictures.New(width, y + shelf);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < boxes.Length; i++)
        {
            using var part = new SKBitmap();
            pictures[i].ExtractSubset(part, boxes[i]);
            canvas.DrawBitmap(part, places[i].Box.Left, places[i].Box.Top, SKSamplingOptions.Default);
        }
        return (sheet, places);
    }

    /// <summary>Only what is bright glows, in a narrow and in a wide halo.</summary>
    private SKBitmap Glow(SKBitmap[] pictures, SKSizeI cell, int columns)
    {
        int width = cell.Width / GlowScale, height = cell.Height / GlowScale, rows = (pictures.Length + columns - 1) / columns;
        var glow = Pictures.New(width * columns, height * rows);
        using var canvas = new SKCanvas(glow);
        canvas.Clear(SKColors.Black);
        using var bright = SKColorFilter.CreateColorMatrix([1.5f, 0, 0, 0, -.45f, 0, 1.5f, 0, 0, -.45f, 0, 0, 1.5f, 0, -.45f, 0, 0, 0, 1,
            0]);
        using var onlyBright = SKImageFilter.CreateColorFilter(bright, null);
        float size = _film.PixelsPerUnit / GlowScale * .075f;
        for (int i = 0; i < pictures.Length; i++)
        {
            var target = SKRect.Create(i % columns * width, i / columns * height, width, height);
            using var image = SKImage.FromBitmap(pictures[i]);
            canvas.Save();
            canvas.ClipRect(target);
            foreach (var (halo, strength) in new[] { (1.2f, .16f), (3.2f, .34f) })
            {
                using var blur = SKImageFilter.CreateBlur(size * halo, size * halo);
                using var both = SKImageFilter.CreateCompose(blur, onlyBright);
                using var paint = new SKPaint { ImageFilter = both, BlendMode = SKBlendMode.Plus,
                    Color = new(255, 255, 255, (byte)(255 * strength * _film.Glow)) };
                canvas.DrawImage(image, SKRect.Create(cell.Width, cell.Height), target,
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            }
            canvas.Restore();
        }
        return glow;
    }
}
