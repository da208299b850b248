using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Films;

/// <summary>The films of a bundle by their names.</summary>
public sealed class FilmSheet
{
    private readonly Dictionary<string, Film> _films;

    private FilmSheet(Dictionary<string, Film> films) => _films = films;

    public IReadOnlyDictionary<string, Film> Films => _films;

    /// <summary>The film of this name, or nothing.</summary>
    public Film? this[string name] => _films.GetValueOrDefault(name);

    /// <summary>Reads a bundle's films; one without any gives an empty sheet.</summary>
    public static FilmSheet Load(Bundle bundle)
    {
        Dictionary<string, FilmIndex> index = DrawingData.Read<Dictionary<string, FilmIndex>>(bundle, "effects") ?? [];
        return new FilmSheet(index.ToDictionary(entry => entry.Key, entry => new Film(entry.Key, entry.Value,
            Flat(DrawingData.NeedPicture(bundle, entry.Key)), DrawingData.NeedPicture(bundle, entry.Key + ".glow"))));
    }

    private static Picture Flat(Picture picture)
    {
        picture.IsFlat = true;
        return picture;
    }
}
