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
        var pictures = PatchSheet.Write(Path.Combine(folder, FighterPacker.FigureFile), film.Pictures);
        var lights = PatchSheet.Write(Path.Combine(folder, FighterPacker.LightFile), Cores.Map(film.Lights, Enlarge), FighterPacker.LightScale);
        int[] shown = [.. Enumerable.Range(0, helper.Film.Frames).Select(i => Math.Min(i, pictures.Length - 1))];
        float[][] middle = [.. shown.Select(_ => new[] { 0f, 1f })];
        var clip = new ClipIndex(shown.Length, helper.Film.Loops, [-.3f, 0, .3f, 1], shown, shown, middle, middle, middle, middle, null, null);
        JsonFile.Write(Path.Combine(folder, FighterPacker.IndexFile), new FighterIndex(helper.Id, helper.Id, "", film.Film.PixelsPerUnit,
            false, pictures, lights, new() { [FilmHelper.Clip] = clip }));
    }

    /// <summary>A fighter's light is stored at a larger size than a film's.</summary>
    private static Sprite Enlarge(Sprite light)
    {
        const int times = FilmPress.GlowScale / FighterPacker.LightScale;
        var large = new Sprite(light.Width * times, light.Height * times, light.Foot * times);
        using var small = Pictures.From(light);
        using var bitmap = small.Resize(new SKImageInfo(large.Width, large.Height, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear));
        bitmap.GetPixelSpan().CopyTo(large.Pixels);
        return large;
    }
}
