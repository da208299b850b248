using System.Drawing;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Utils;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter can be hit.</summary>
public sealed class FighterBodyLogicArea() : BaseLogicArea(mostTouching: 64)
{
    protected override string LayerName => "body_area";

    public override void ResetArea() => IsVUVActive = true;

    /// <summary>Hands a hit to the fighter; false when it accepts none of this kind now.</summary>
    public bool beHit(HitVO hitVO, RectangleF hitRect)
    {
        if (!Accepts(hitVO)) return false;
        owner!.beHit(hitVO, CommonUtil.GetRectCoincide(hitRect, GetWorldBounds().ToRect()));
        return true;
    }

    public bool Accepts(HitVO hitVO) => owner?.allowBeHit() switch
    {
        null or AllowBeHitType.NEVER => false,
        AllowBeHitType.ONLY_CATCH => hitVO.HitType is HitType.Catch or HitType.Catch2,
        _ => true,
    };
}
