using System.Drawing;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Utils;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Bullets;

/// <summary>Where a bullet hits. It strikes one body in a frame, and measures its strength with other attacks.</summary>
public sealed class BulletArea : BaseHitLogicArea
{
    private BulletMain? Bullet => owner as BulletMain;

    public bool IsAlived() => IsActiveAndEnabled && Bullet?.IsAlived() == true;

    /// <summary>Something has met the bullet.</summary>
    public bool beHit(HitVO hitVO, RectangleF hitRect)
    {
        if (Bullet is not { } bullet || bullet.allowBeHit() != AllowBeHitType.ANY) return false;
        bullet.beHit(hitVO, CommonUtil.GetRectCoincide(hitRect, GetWorldBounds().ToRect()));
        return true;
    }

    protected override bool onHitArea(BaseLogicArea area)
    {
        if (Bullet is not { } bullet || !IsHitArea(area)) return false;
        return area switch
        {
            BulletArea other => MeetBullet(bullet, other),
            FighterHitLogicArea attack => MeetAttack(bullet, attack),
            FighterBodyLogicArea body => MeetBody(bullet, body),
            _ => false,
        };
    }

    /// <summary>Each loses the other's whole strength.</summary>
    private bool MeetBullet(BulletMain bullet, BulletArea other)
    {
        if (!other.IsAlived() || other.Bullet is not { } opposing || !hitOtherHitArea(other, 0)) return false;
        if (opposing.allowBeHit() == AllowBeHitType.ANY) opposing.LoseStrength(bullet.lifeMax);
        if (bullet.allowBeHit() == AllowBeHitType.ANY) bullet.LoseStrength(opposing.lifeMax);
        return true;
    }

    /// <summary>A fighter can strike a bullet down from the front, with an attack that is strong enough.</summary>
    private bool MeetAttack(BulletMain bullet, FighterHitLogicArea attack)
    {
        if (attack.HitVO is not { } blow || blow.Damage < bullet.Life || attack.owner?.getDirect() == bullet.getDirect()
            || !hitOtherHitArea(attack, 0)) return false;
        beHit(blow, attack.GetWorldBounds().ToRect());
        if (HitVO != null) SetHitGap(attack);
        return true;
    }

    private bool MeetBody(BulletMain bullet, FighterBodyLogicArea body)
    {
        if (body.owner is not { } target || !hitOtherBodyArea(body)) return false;
        HitArea(body);
        if (GetHitVO(target) is { } hit) bullet.hit(hit, target);
        return true;
    }
}
