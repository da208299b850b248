using System.Drawing;
using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Utils;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Areas;

/// <summary>What happens to two attackers whose attacks meet.</summary>
internal static class ClashRules
{
    private static readonly Fix64 BrakeFrames = new(30);

    /// <summary>The other attack's push, along the way it was made.</summary>
    public static void PushBack(IGameSprite? attacker, HitVO opposing)
    {
        if (attacker is not BaseFighter fighter || opposing.owner is not { } striker) return;
        Fix64 push = opposing.HitVector.X;
        fighter.Movement.applyForceX(push * striker.GetDir(), push / BrakeFrames);
    }

    public static void PlayEffect(HitVO one, HitVO other, RectangleF oneRect, RectangleF otherRect)
    {
        RectangleF overlap = CommonUtil.GetRectCoincide(oneRect, otherRect);
        EffectCtrl.I?.doEffect(EffectRunType.DEFENSE, EffectCtrl.DEFINE?.getDefenseEffect(EffectType(one.HitType, other.HitType)),
            Middle(overlap), 1, null, -1);
    }

    public static Vector3 Middle(RectangleF rect) => new(rect.X + rect.Width / 2, rect.Y + rect.Height / 2, 0);

    private static HitType EffectType(HitType one, HitType other) =>
        IsSlash(one) && IsSlash(other) ? HitType.SlashMedium
        : IsPunch(one) || IsPunch(other) ? HitType.PunchMedium
        : HitType.MagicMedium;

    private static bool IsSlash(HitType type) => type is >= HitType.Slash and <= HitType.SlashHeady;

    private static bool IsPunch(HitType type) => type is >= HitType.Punch and <= HitType.PunchHeavy;
}
