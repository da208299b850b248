using Yearlight.ContentBuilder.Effects.Films;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>All films that every fighter uses.</summary>
public static class FilmLibrary
{
    public static IReadOnlyList<Film> All { get; } =
        [.. Strikes.All(), .. Elements.All(), .. Clinches.All(), .. Footwork.All(), .. GreatMoments.All(), .. Auras.All(), .. Shots.All()];

    public static Film Find(string name) => All.FirstOrDefault(f => f.Name == name)
        ?? throw new ArgumentException($"no effect '{name}'; there are " + string.Join(", ", All.Select(f => f.Name)));
}
