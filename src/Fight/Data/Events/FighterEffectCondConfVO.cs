using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>What is asked of the helpers of one definition.</summary>
public sealed class FighterEffectCondConfVO
{
    public FighterEffectParam? fighterEffectParam { get; set; }
    public bool checkAlive { get; set; } = true;
    public bool checkAmount { get; set; }
    public PropertyMatchType amountMatchType { get; set; } = PropertyMatchType.GreaterOrEqual;
    public int amount { get; set; } = 1;
    public string curAction { get; set; } = "";
    public List<PropertyConditionVO> customParams { get; set; } = [];
}
