using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>Turns a film's formulas into pictures.</summary>
public sealed class FilmPress
{
    /// <summary>The light is stored at a quarter of the size.</summary>
    public const int GlowScale = 4;

    private const int Samples = 3;

    /// <summary>Sizes of the narrow and the wide halo in game units, and where the wide one has faded.</summary>
    private const float NarrowHalo = .09f, WideHalo = .24f, HaloReach = .6f;

    private readonly Film _film;
    private readonly int _width;
    private readonly int _height;
    private readonly SKPointI _anchor;

    private FilmPress(Film film)
    {
        _film = film;
        _width = (int)((film.Right - film.Left) * film.PixelsPerUnit);
        _height = (int)((film.Top - film.Bottom) * film.PixelsPerUnit);
        _anchor = new((int)MathF.Round(-film.Left * film.PixelsPerUnit), (int)MathF.Round((film.Top + film.Lift) * film.PixelsPerUnit));
    }

    public static PressedFilm Press(Film film)
    {
        var press = new FilmPress(film);
        var frames = new byte[film.Frames][];
        Cores.For(0, film.Frames, i => frames[i] = press.Paint(i));
        if (!film.Loops) frames = WithoutScraps(frames);
        var box = press.CommonBox(frames);
        Sprite[] pictures = [.. frames.Select(frame => press.Crop(frame, box))];
        return new(film with { Frames = frames.Length }, pictures, Cores.Map(pictures, press.Glow));
    }

    private byte[] Paint(int number)
    {
        var frame = new FilmFrame();
        _film.Paint(frame, number / (float)_film.Frames, number);
        var layers = frame.Layers.Reverse().ToArray();
        var pixels = new byte[_width * _height * 4];
        Sampling.EachRow(new(0, 0, _width, _height), (x, y) => At(layers, x, y), Samples, thin: false, (y, colours) =>
        {
            for (int x = 0; x < _width; x++)
                for (int i = 0; i < 4 && colours[x].W > 0; i++)
                    pixels[(y * _width + x) * 4 + i] = (byte)(Math.Clamp(colours[x][i], 0, 1) * 255 + .5f);
        });
        return pixels;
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

    /// <summary>The box of all frames together, with room for the light. The anchor lies on a whole pixel of the light, too.</summary>
    private SKRectI CommonBox(byte[][] frames)
    {
        var box = frames.Select(f => Trim(f, _width, _height)).Where(b => !b.IsEmpty).Aggregate(SKRectI.Empty, (all, one) => all.IsEmpty
            ? one : SKRectI.Union(all, one));
        if (box.IsEmpty) throw new InvalidDataException($"film '{_film.Name}' is empty");
        int pad = (int)(_film.PixelsPerUnit * HaloReach);
        return new(_anchor.X - UpToWhole(_anchor.X - box.Left + pad), _anchor.Y - UpToWhole(_anchor.Y - box.Top + pad),
            _anchor.X + UpToWhole(box.Right + pad - _anchor.X), _anchor.Y + UpToWhole(box.Bottom + pad - _anchor.Y));
    }

    private static int UpToWhole(int size) => (int)MathF.Ceiling(size / (float)GlowScale) * GlowScale;

    private static SKRectI Trim(ReadOnlySpan<byte> pixels, int width, int height)
    {
        int left = width, top = height, right = 0, bottom = 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (pixels[(y * width + x) * 4 + 3] != 0)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        return left < right ? new(left, top, right, bottom) : SKRectI.Empty;
    }

    private Sprite Crop(byte[] pixels, SKRectI box)
    {
        var picture = new Sprite(box.Width, box.Height, new(_anchor.X - box.Left, _anchor.Y - box.Top));
        int from = Math.Max(0, box.Left), to = Math.Min(_width, box.Right);
        for (int y = Math.Max(0, box.Top); y < Math.Min(_height, box.Bottom); y++)
            pixels.AsSpan((y * _width + from) * 4, (to - from) * 4)
                .CopyTo(picture.Pixels.AsSpan(((y - box.Top) * box.Width + from - box.Left) * 4));
        return picture;
    }

    /// <summary>Only what is bright glows, in a narrow and in a wide halo. Light without cover is added to what lies behind.</summary>
    private Sprite Glow(Sprite picture)
    {
        var glow = new Sprite(picture.Width / GlowScale, picture.Height / GlowScale, picture.Foot / GlowScale);
        using var bitmap = Pictures.New(glow.Width, glow.Height);
        using var canvas = new SKCanvas(bitmap);
        using var image = SKImage.FromBitmap(Pictures.From(picture));
        using var bright = SKColorFilter.CreateColorMatrix([1.5f, 0, 0, 0, -.45f, 0, 1.5f, 0, 0, -.45f, 0, 0, 1.5f, 0, -.45f, 0, 0, 0, 1, 0]);
        using var onlyBright = SKImageFilter.CreateColorFilter(bright, null);
        foreach (var (halo, strength) in new[] { (NarrowHalo, .16f), (WideHalo, .34f) })
        {
            float size = _film.PixelsPerUnit / GlowScale * halo;
            using var blur = SKImageFilter.CreateBlur(size, size);
            using var both = SKImageFilter.CreateCompose(blur, onlyBright);
            using var paint = new SKPaint { ImageFilter = both, BlendMode = SKBlendMode.Plus,
                Color = new(255, 255, 255, (byte)(255 * strength * _film.Glow)) };
            canvas.DrawImage(image, SKRect.Create(picture.Width, picture.Height), SKRect.Create(glow.Width, glow.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        }
        bitmap.GetPixelSpan().CopyTo(glow.Pixels);
        for (int at = 3; at < glow.Pixels.Length; at += 4) glow.Pixels[at] = 0;
        return glow;
    }
}
