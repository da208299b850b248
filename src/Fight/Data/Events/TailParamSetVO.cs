using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>A new usual trail of the fighter.</summary>
public sealed class TailParamSetVO
{
    public bool setDefaitTail { get; set; }
    public Colour defaultTrailColor { get; set; }
    public ShadowTailType defaultTailType { get; set; }
}
