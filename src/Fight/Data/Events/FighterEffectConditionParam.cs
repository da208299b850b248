namespace Yearlight.Data.Events;

/// <summary>Tests the helpers that are out.</summary>
public sealed class FighterEffectConditionParam : BaseConditionParam
{
    public List<FighterEffectCondConfVO> CheckFighterEffects { get; set; } = [];
}
