using System.Drawing;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Areas;

/// <summary>
/// Where a fighter hits. It strikes every body that it touches, and clashes with attacks from the front. Two fighters who strike
/// each other's bodies in the same frame are both hurt, whoever's turn comes first.
/// </summary>
public sealed class FighterHitLogicArea : BaseHitLogicArea
{
    /// <summary>Attacks clash when their damage differs by no more.</summary>
    private const int ClashLimit = 100;

    protected override bool onHitArea(BaseLogicArea area)
    {
        if (!IsHitArea(area)) return false;
        if (area is FighterHitLogicArea attack) return Clash(attack);
        if (area is FighterBodyLogicArea { owner: { } target } body) Strike(body, target);
        return false;
    }

    private bool Clash(FighterHitLogicArea attack)
    {
        if (owner != null && attack.owner != null && owner.GetDir() == attack.owner.GetDir()) return false;
        if (!hitOtherHitArea(attack, ClashLimit)) return false;
        HitArea(attack);
        attack.HitArea(this);
        return true;
    }

    private void Strike(FighterBodyLogicArea body, IGameSprite target)
    {
        IGameSprite? striker = owner;
        FighterHitLogicArea? theirs = (target as BaseFighter)?.assetSprite?.runHitArea;
        FighterBodyLogicArea? own = (striker as BaseFighter)?.assetSprite?.runBodyArea;
        HitVO? answer = own == null ? null : theirs?.BlowAgainst(own);      // being struck will take it from them
        if (answer != null && IsGrip(GetHitVO(target))) return;             // nobody holds on to a blow or to another grip
        RectangleF answerRect = answer == null ? default : theirs!.GetWorldBounds().ToRect();

        if (!hitOtherBodyArea(body)) return;
        if (HitVO != null)                                                  // the defender's answer may have disarmed this attack
        {
            HitArea(body);
            striker?.hit(GetHitVO(target)!, target);
        }
        if (answer == null || IsGrip(answer) || !own!.beHit(answer, answerRect)) return;
        theirs!.HitArea(own);
        target.hit(answer, striker!);
    }

    /// <summary>The hit that this area will deal to a body in the present frame.</summary>
    private HitVO? BlowAgainst(FighterBodyLogicArea body) =>
        IsActiveAndEnabled && Touches(body) && IsHitArea(body) && GetHitVO(body.owner) is { } hit && body.Accepts(hit) ? hit : null;

    private static bool IsGrip(HitVO? hit) => hit?.HitType is HitType.Catch or HitType.Catch2;
}
