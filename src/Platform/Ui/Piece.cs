using System.Numerics;
using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Ui;

/// <summary>A drawn part of the interface, and how it stretches.</summary>
public sealed record Piece(string Name, Picture? Picture, Vector2 Size)
{
    /// <summary>Pixels of the picture for a unit.</summary>
    public float Density { get; init; } = 1;

    /// <summary>Borders that do not stretch.</summary>
    public Edges Slice { get; init; }

    /// <summary>How far the picture reaches beyond its rectangle.</summary>
    public Edges Bleed { get; init; }

    /// <summary>Keeps its face when its surroundings are mirrored.</summary>
    public bool Upright { get; init; }

    public bool Stretches => Slice != default;
}
