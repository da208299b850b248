using Yearlight.Data.Effects;
using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.Battle.Templates;

/// <summary>What an effect shows when one film is not enough, as a data file describes it. Parts that are left out are not there.</summary>
public sealed class ComposedEffect
{
    /// <summary>A film by its name.</summary>
    public string? Film { get; set; }

    public List<ParticleLook> Particles { get; set; } = [];

    /// <summary>Small lights that circle whoever wears the effect.</summary>
    public Ring? Orbs { get; set; }

    /// <summary>A ring of light that spreads once, in the fight's time.</summary>
    public Spread? Wave { get; set; }

    /// <summary>Lies over the stage, and not over the fighters, for as long as the effect plays.</summary>
    public VolumeEffectType Picture { get; set; }

    /// <summary>Makes it a flash: a light that comes and goes, whatever the fight does.</summary>
    public Flash? Lamp { get; set; }

    public sealed class Ring
    {
        public int Count { get; set; } = 3;
        public Vector2 Radius { get; set; } = new(0.9f, 0.25f);
        public float Height { get; set; } = 1;

        /// <summary>Radians a second.</summary>
        public float Speed { get; set; } = 4;

        public ParticleLook Look { get; set; } = new();
    }

    public sealed class Spread
    {
        public float Radius { get; set; } = 3;
        public float Seconds { get; set; } = 0.3f;
        public Colour Colour { get; set; } = Colour.White;
    }

    public sealed class Flash
    {
        public float Radius { get; set; } = 4;
        public float Intensity { get; set; } = 0.4f;
        public float Seconds { get; set; } = 0.3f;

        /// <summary>Takes light away instead.</summary>
        public bool Darkens { get; set; }
    }
}
