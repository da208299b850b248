using System.Drawing;
using Yearlight.Core.Numerics;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters;

/// <summary>Hits made by hand.</summary>
internal static class Blow
{
    /// <summary>A hit of 100 that pushes by 5 and holds for half a second.</summary>
    public static HitVO From(FighterMain attacker, Action<HitVO>? change = null)
    {
        var hit = new HitVO
        {
            owner = attacker,
            ownerFighter = attacker,
            fighterState = attacker.state,
            Damage = Fix64.Hundred,
            HitVector = new Fix64Vector2(5, 0),
            HurtTime = Fix64.Half,
            Name = new FrameId("K1A", new Fix64(0.1f)),
        };
        change?.Invoke(hit);
        return hit;
    }

    public static void Hits(this HitVO hit, FighterMain defender) => defender.beHit(hit, new RectangleF(0, 1, 1, 1));
}
