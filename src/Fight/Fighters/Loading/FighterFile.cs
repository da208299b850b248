using Yearlight.Data.Fighters;
using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.Fighters.Loading;

/// <summary>What a bundle's `definition` says about the objects of a fighter; its records are read elsewhere.</summary>
internal sealed class FighterFile
{
    public FighterKind kind { get; set; }

    /// <summary>The boxes as they stand before a clip moves them, by name.</summary>
    public Dictionary<string, BoxFile> areas { get; set; } = [];

    /// <summary>How close others come before they are pushed away.</summary>
    public float pushWidth { get; set; } = 1;

    /// <summary>The boxes through which the computer sees.</summary>
    public List<SensingFile> aiGroup { get; set; } = [];

    /// <summary>What is particular about its shots, by the film that shows them.</summary>
    public Dictionary<string, ShotFile> bullets { get; set; } = [];

    /// <summary>What drifts about it for the whole fight.</summary>
    public List<DriftFile> drifts { get; set; } = [];

    internal enum FighterKind
    {
        fighter,
        assist,
        effect,
    }

    internal class BoxFile
    {
        public Vector2 pos { get; set; }
        public Vector2 scale { get; set; } = Vector2.One;
        public float rotation { get; set; }
    }

    internal sealed class SensingFile : BoxFile
    {
        public FighterActionType type { get; set; }
    }

    internal sealed class ShotFile : BoxFile
    {
        /// <summary>Seconds that the shot needs to fade.</summary>
        public float removeHold { get; set; } = 0.3f;
    }

    internal sealed class DriftFile
    {
        /// <summary>The middle of where the particles are born.</summary>
        public Vector2 pos { get; set; }

        public ParticleLook look { get; set; } = new();
    }
}
