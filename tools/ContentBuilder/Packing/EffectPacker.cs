using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes films: for each a sheet, its light, and an entry in `effects.json`.</summary>
public static class EffectPacker
{
    private const string IndexFile = "effects.json";

    public static void Write(IEnumerable<Film> films, string folder)
    {
        DeleteFilms(folder);
        var entries = Cores.Map([.. films], film =>
        {
            var pressed = FilmPress.Press(film);
            PngFile.Write(Path.Combine(folder, film.Name + ".png"), pressed.Sheet);
            PngFile.Write(Path.Combine(folder, film.Name + ".glow.png"), pressed.Glow);
            return (film.Name, Entry: Entry(pressed));
        });
        JsonFile.Write(Path.Combine(folder, IndexFile), entries.ToDictionary(e => e.Name, e => e.Entry));
    }

    /// <summary>A fighter may have had other films the last time.</summary>
    private static void DeleteFilms(string folder)
    {
        foreach (string film in JsonFile.Read<Dictionary<string, object>>(Path.Combine(folder, IndexFile))?.Keys ?? Enumerable.Empty<string>())
            foreach (string ending in new[] { ".png", ".glow.png" }) File.Delete(Path.Combine(folder, film + ending));
    }

    /// <summary>Frames are x, y, width, height on the sheet and the anchor from there.</summary>
    private static object Entry(PressedFilm pressed) => new
    {
        pressed.Film.Loops,
        pressed.Film.Place,
        pressed.Film.PixelsPerUnit,
        Frames = pressed.Frames.Select(f => new[] { f.Box.Left, f.Box.Top, f.Box.Width, f.Box.Height, f.Anchor.X, f.Anchor.Y }),
        Glow = new
        {
            Scale = FilmPress.GlowScale,
            Width = pressed.Cell.Width / FilmPress.GlowScale,
            Height = pressed.Cell.Height / FilmPress.GlowScale,
            pressed.Columns,
            AnchorX = pressed.Anchor.X / (float)FilmPress.GlowScale,
            AnchorY = pressed.Anchor.Y / (float)FilmPress.GlowScale,
        },
    };
}
