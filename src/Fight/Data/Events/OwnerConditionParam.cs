using System.Drawing;
using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Tests a helper's owner; the gauges are the helper's own.</summary>
public sealed class OwnerConditionParam : BaseConditionParam
{
    public List<FighterStatusType> status { get; set; } = [];
    public AllowBeHitType allowBeHitType { get; set; }
    public Vector2 hpRange { get; set; }
    public Vector2 qiRange { get; set; }
    public Vector2 energyRange { get; set; }
    public CustomChecker isSameDirect { get; set; }

    /// <summary>For tools: no fight asks for it.</summary>
    public RectangleF positionRange { get; set; }
}
