using Yearlight.Data.Fighters;

namespace Yearlight.Data.Effects;

/// <summary>The effects of a kind of hit.</summary>
public sealed class HitEffectParamVO
{
    public HitType hitType { get; set; }
    public EffectParam? param { get; set; }
    public EffectParam? buff { get; set; }
}
