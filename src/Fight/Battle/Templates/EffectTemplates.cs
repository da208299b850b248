using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Lights;
using Yearlight.Platform.Drawing.Films;

namespace Yearlight.Battle.Templates;

/// <summary>
/// The objects that data files of effects name: a film by its own name ("guard"), a full-screen picture as "backdrop/knock-out",
/// a flash as "flash/light", "flash/medium", "flash/heavy", and the same with "dark-" before the strength.
/// </summary>
public sealed class EffectTemplates(FilmSheet? films, Bundle? backdrops)
{
    private const string Backdrop = "backdrop/", Flash = "flash/";

    private readonly Dictionary<string, Template?> _known = [];
    private readonly BackdropIndex? _backdrops = backdrops?.Get<BackdropIndex>("backdrops");

    /// <summary>The template of a name; the same one each time, or nothing.</summary>
    public Template? Find(string name)
    {
        if (!_known.TryGetValue(name, out Template? template)) _known[name] = template = Make(name);
        return template;
    }

    /// <summary>An effect that shows one film.</summary>
    public static Template OfFilm(Film film) => new(film.Name, () => new SceneObject(film.Name, new EffectMain(), new FilmRenderer(film)));

    private Template? Make(string name)
    {
        if (name.StartsWith(Backdrop, StringComparison.Ordinal)) return OfBackdrop(name[Backdrop.Length..]);
        if (name.StartsWith(Flash, StringComparison.Ordinal)) return OfFlash(name[Flash.Length..]);
        return films?[name] is { } film ? OfFilm(film) : null;
    }

    private Template? OfBackdrop(string name)
    {
        if (_backdrops == null || !_backdrops.names.Contains(name)) return null;
        Picture[] frames = [.. Enumerable.Range(0, _backdrops.frames).Select(i => backdrops!.Get<Picture>($"{name}-{i}")).OfType<Picture>()];
        return frames.Length == 0 ? null : new Template(name, () => new SceneObject(name, new EffectMain(), new BackdropRenderer(frames, _backdrops.rate)));
    }

    private static Template? OfFlash(string strength)
    {
        bool isDark = strength.StartsWith("dark-", StringComparison.Ordinal);
        (float radius, float intensity, float seconds) = (isDark ? strength["dark-".Length..] : strength) switch
        {
            "light" => (3.5f, 0.3f, 0.3f),
            "medium" => (5f, 0.45f, 0.35f),
            "heavy" => (9f, 0.6f, 0.45f),
            _ => default,
        };
        if (radius == 0) return null;
        return new Template("flash-" + strength, () => new SceneObject("flash",
            new ShineLight { holdTime = seconds }, new Light { Radius = radius, Intensity = intensity, Darkens = isDark, SortingLayer = SortingLayers.EffectBack }));
    }

    private sealed class BackdropIndex
    {
        public List<string> names { get; set; } = [];
        public int frames { get; set; }
        public float rate { get; set; } = 15;
    }
}
