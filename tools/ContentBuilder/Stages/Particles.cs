using System.Numerics;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Rain, snow, dust, embers, petals, feathers or leaves in the air of a stage. Sizes and speeds in units (a second).</summary>
public sealed record Particles(string Kind, int Count, string Colour)
{
    public Extent Size { get; init; }
    public Vector2 Speed { get; init; }

    /// <summary>How far they sway aside.</summary>
    public float Sway { get; init; }
    public float Depth { get; init; } = 1;

    /// <summary>Added to what lies behind, as light.</summary>
    public bool Adds { get; init; }

    /// <summary>Heights between which they are found.</summary>
    public Extent Heights { get; init; } = (-1, 8);
}
