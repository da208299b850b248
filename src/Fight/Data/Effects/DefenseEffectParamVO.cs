using Yearlight.Data.Fighters;

namespace Yearlight.Data.Effects;

/// <summary>The effect of a guarded hit.</summary>
public sealed class DefenseEffectParamVO
{
    public HitType hitType { get; set; }
    public EffectParam? param { get; set; }
}
