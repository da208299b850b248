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
            return (film.Name, Entry: new
            {
                film.Loops,
                film.Place,
                film.PixelsPerUnit,
                Pictures = PatchSheet.Write(Path.Combine(folder, film.Name + ".png"), pressed.Pictures),
                Lights = PatchSheet.Write(Path.Combine(folder, film.Name + ".glow.png"), pressed.Lights),
            });
        });
        JsonFile.Write(Path.Combine(folder, IndexFile), entries.ToDictionary(e => e.Name, e => e.Entry));
    }

    /// <summary>A fighter may have had other films the last time.</summary>
    private static void DeleteFilms(string folder)
    {
        foreach (string film in JsonFile.Read<Dictionary<string, object>>(Path.Combine(folder, IndexFile))?.Keys ?? Enumerable.Empty<string>())
            foreach (string ending in new[] { ".png", ".glow.png" }) File.Delete(Path.Combine(folder, film + ending));
    }
}
