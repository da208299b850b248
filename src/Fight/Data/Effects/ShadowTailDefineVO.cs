namespace Yearlight.Data.Effects;

/// <summary>The material of a kind of trail.</summary>
public sealed class ShadowTailDefineVO
{
    public ShadowTailType type { get; set; }
    public Material? material { get; set; }
}
