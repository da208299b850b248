using System.Runtime.InteropServices;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Bitmaps of premultiplied colour.</summary>
public static class Pictures
{
    public static SKBitmap New(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    public static SKBitmap From(int width, int height, byte[] pixels)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Marshal.Copy(pixels, 0, bitmap.GetPixels(), pixels.Length);
        return bitmap;
    }

    /// <summary>A sprite with its light on top.</summary>
    public static SKBitmap From(Sprite sprite)
    {
        if (sprite.Light == null) return From(sprite.Width, sprite.Height, sprite.Pixels);
        var (pixels, light) = ((byte[])sprite.Pixels.Clone(), sprite.Light.Pixels);
        for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)Math.Min(255, light[i] + pixels[i] * (255 - light[i | 3]) / 255);
        return From(sprite.Width, sprite.Height, pixels);
    }

    /// <summary>Writes a picture for looking at; see <see cref="Packing.PngFile"/> for those that a game loads.</summary>
    public static void Save(SKBitmap bitmap, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
