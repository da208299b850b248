using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Tests that the conditions on a fighter, its target and its owner share.</summary>
internal static class CommonTests
{
    /// <summary>Both bounds are part of the range.</summary>
    public static bool IsWithin(Fix64 value, Vector2 range) => value >= new Fix64(range.X) && value <= new Fix64(range.Y);

    /// <summary>Whether any gauge lies in its range; only player fighters have them.</summary>
    public static bool AnyGaugeWithin(BaseFighter fighter, Vector2 hpRange, Vector2 qiRange, Vector2 energyRange) =>
        fighter is FighterMain { runData: var run }
        && (IsWithin(run.hp, hpRange) || IsWithin(run.qi, qiRange) || IsWithin(run.energy, energyRange));

    public static bool Accepts(BaseFighter fighter, AllowBeHitType type) => type != AllowBeHitType.UNSET && type == fighter.allowBeHit();
}
