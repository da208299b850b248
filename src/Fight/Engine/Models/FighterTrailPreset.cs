using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Engine.Models;

/// <summary>How the afterimages of all fighters look until an effect says otherwise.</summary>
public sealed class FighterTrailPreset
{
    public Colour colour { get; set; } = new(1, 1, 1, 0.4f);

    /// <summary>Seconds that an afterimage lives, and between two of them.</summary>
    public float life { get; set; } = 0.35f;
    public float gap { get; set; } = 0.05f;

    public SpriteTrail ApplyTo(SpriteTrail trail)
    {
        (trail.LifeColour, trail.Life, trail.Gap) = (colour, life, gap);
        return trail;
    }
}
