using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>The colour in which everything of a fight stands. With several in a scene, the one switched on last counts.</summary>
public sealed class BaseLight : Component
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>0 is night, 1 the pictures' own light.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>What pictures are multiplied with.</summary>
    public Colour Shade => new(Colour.R * Intensity, Colour.G * Intensity, Colour.B * Intensity);
}
