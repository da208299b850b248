using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes a film in the way of a fighter's drawings, so that a helper can be a film and the game sees no difference.</summary>
public static class FilmFigurePacker
{
    public static void Write(FilmHelper helper, string folder)
    {
        var film = FilmPress.Press(helper.Film);
        int frames = film.Frames.Length;
        var pictures = film.Frames.Select(f => new[] { new[] { f.Box.Left, f.Box.Top, f.Box.Width, f.Box.Height, -f.Anchor.X, -f.Anchor.Y } });
        int width = film.Cell.Width / FighterPacker.LightScale, height = film.Cell.Height / FighterPacker.LightScale;
        var lights = Enumerable.Range(0, frames).Select(i => new[] { new[]
        {
            i % film.Columns * width, i / film.Columns * height, width, height, -film.Anchor.X, -film.Anchor.Y,
        } });
        int[] shown = [.. Enumerable.Range(0, helper.Film.Frames).Select(i => Math.Min(i, frames - 1))];
        float[][] middle = [.. shown.Select(_ => new[] { 0f, 1f })];
        var clip = new ClipIndex(shown.Length, helper.Film.Loops, [-.3f, 0, .3f, 1], shown, shown, middle, middle, middle, middle, null, null);
        JsonFile.Write(Path.Combine(folder, FighterPacker.IndexFile), new FighterIndex(helper.Id, helper.Id, "", film.Film.PixelsPerUnit,
            false, [.. pictures], [.. lights], new() { [FilmHelper.Clip] = clip }));
        PngFile.Write(Path.Combine(folder, FighterPacker.FigureFile), film.Sheet);
        PngFile.Write(Path.Combine(folder, FighterPacker.LightFile), Light(film.Glow));
    }

    /// <summary>Light on black becomes light without cover, which is added to what lies behind.</summary>
    private static SKBitmap Light(SKBitmap glow)
    {
        int times = FilmPress.GlowScale / FighterPacker.LightScale;
        using var large = glow.Resize(new SKImageInfo(glow.Width * times, glow.Height * times, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear));
        byte[] pixels = large.GetPixelSpan().ToArray();
        for (int at = 3; at < pixels.Length; at += 4) pixels[at] = 0;
        return Pictures.From(large.Width, large.Height, pixels);
    }
}
