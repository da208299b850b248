namespace Yearlight.Fighters.Areas;

/// <summary>Where a fighter hits. It strikes every body that it touches, and clashes with attacks from the front.</summary>
public sealed class FighterHitLogicArea : BaseHitLogicArea
{
    /// <summary>Attacks clash when their damage differs by no more.</summary>
    private const int ClashLimit = 100;

    protected override bool onHitArea(BaseLogicArea area)
    {
        if (!IsHitArea(area)) return false;
        if (area is FighterHitLogicArea attack) return Clash(attack);
        if (area is not FighterBodyLogicArea body || body.owner is not { } target || !hitOtherBodyArea(body)) return false;
        if (HitVO == null) return false;      // the defender's answer has disarmed this attack
        HitArea(body);
        owner?.hit(GetHitVO(target)!, target);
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
}
