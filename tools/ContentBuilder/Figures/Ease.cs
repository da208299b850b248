namespace Yearlight.ContentBuilder.Figures;

/// <summary>How a figure arrives at a key.</summary>
public enum Ease
{
    /// <summary>Starts and ends softly.</summary>
    Both,

    /// <summary>Gathers speed: into a blow.</summary>
    In,

    /// <summary>Comes to rest: out of a blow.</summary>
    Out,

    /// <summary>Evenly.</summary>
    Line,
}
