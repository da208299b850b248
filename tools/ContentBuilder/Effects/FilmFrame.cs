namespace Yearlight.ContentBuilder.Effects;

/// <summary>One frame of a film while it is built: formulas on top of each other, each with its colours.</summary>
public sealed class FilmFrame
{
    private readonly List<(Heat Heat, Field Field)> _layers = [];

    public IReadOnlyList<(Heat Heat, Field Field)> Layers => _layers;

    /// <summary>Lays a formula over those before it.</summary>
    public void Add(Heat heat, Field field) => _layers.Add((heat, field));
}
