using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Tests the fighter's target. Ranges are lower and upper bound.</summary>
public sealed class TargetConditionParam : BaseConditionParam
{
    public List<FighterStatusType> status { get; set; } = [];
    public AllowBeHitType allowBeHitType { get; set; }
    public Vector2 hpRange { get; set; }
    public Vector2 qiRange { get; set; }
    public Vector2 energyRange { get; set; }
    public CustomChecker isSameDirect { get; set; }

    /// <summary>How far away the target is, ahead and above.</summary>
    public Vector2 posRangeX { get; set; }
    public Vector2 posRangeY { get; set; }

    public bool checkBuff { get; set; }
    public BuffType checkBuffType { get; set; }
    public string checkBuffParam { get; set; } = "";
}
