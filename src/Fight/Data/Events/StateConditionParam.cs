using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Tests the fighter's own state. Ranges are lower and upper bound.</summary>
public sealed class StateConditionParam : BaseConditionParam
{
    public List<FighterStatusType> status { get; set; } = [];
    public AllowBeHitType allowBeHitType { get; set; }
    public Vector2 hpRange { get; set; }
    public Vector2 qiRange { get; set; }
    public Vector2 energyRange { get; set; }
    public CustomChecker isEnergyOver { get; set; }
}
