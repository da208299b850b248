using Yearlight.Fighters.Data;

namespace Yearlight.Battle.Effects.Data;

/// <summary>The effect of a guarded hit.</summary>
public sealed class DefenseEffectParamVO
{
    public HitType hitType { get; set; }
    public EffectParam? param { get; set; }
}
