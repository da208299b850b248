using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Tests hits, areas, cool-downs, helpers and special states.</summary>
public sealed class CheckConditionParam : BaseConditionParam
{
    public HitTargetChecker HitTargetCheck { get; set; }
    public CustomChecker IsTargetInCheckArea { get; set; }
    public CheckHitTargetBeHitType CheckTargetBeHitType { get; set; }
    public CustomChecker IsOwnerInCheckArea { get; set; }

    /// <summary>Above 0 it always passes.</summary>
    public float randomPercent { get; set; }

    public CustomChecker CheckCDOK { get; set; }
    public List<FighterActionType> ActionCD { get; set; } = [];

    /// <summary>One of these helpers is out; the two below narrow it down.</summary>
    public List<FighterEffectParam> HasFighterEffect { get; set; } = [];
    public string checkFighterEffectCurAction { get; set; } = "";
    public List<PropertyConditionVO> checkFighterCustomParam { get; set; } = [];

    public CustomChecker HasSpState { get; set; }
    public SpStateTag CheckSpStateTag { get; set; }
}
