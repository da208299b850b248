using System.Diagnostics.CodeAnalysis;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Bullets;

namespace Yearlight.Fighters.Combat;

/// <summary>
/// Finds endless combos: a clip frame that has struck before in the same hurt, by an attacker who has stood idle since.
/// </summary>
public static class CheckInfiniteLogic
{
    public static bool checkInfinite(HitVO hitVO, GameMap<IGameSprite, HurtHistoryVO> hurtHistory)
    {
        if (GameRunModel.I.currentSetting is { infinite: false }) return false;
        if (hitVO.Name == null || hitVO.HurtType == HurtType.HurtFly) return false;
        return hitVO.owner is not (null or BulletMain or FighterEffectMain) && checkCommonInfinite(hitVO, hurtHistory);
    }

    public static bool checkCommonInfinite(HitVO hitVO, GameMap<IGameSprite, HurtHistoryVO> hurtHistory) =>
        hitVO.ownerFighter is { } attacker && Repeats(hitVO, attacker, attacker.runData.idleTimes, hurtHistory);

    /// <summary>The same for an effect fighter; the rules of a fight leave effect fighters alone.</summary>
    public static bool checkFighterEffectInfinite(FighterEffectMain effect, HitVO hitVO, GameMap<IGameSprite, HurtHistoryVO> hurtHistory) =>
        Repeats(hitVO, effect, effect.ownerMainIdleTimes, hurtHistory);

    public static bool tryGetHurtHistory(
        GameMap<IGameSprite, HurtHistoryVO> hurtHistory, IGameSprite owner, [NotNullWhen(true)] out List<HistoryHurtVO>? entries)
    {
        entries = hurtHistory.TryGetValue(owner, out HurtHistoryVO? known) && known.Count > 0 ? known.history : null;
        return entries != null;
    }

    private static bool Repeats(HitVO hitVO, IGameSprite attacker, int idleTimes, GameMap<IGameSprite, HurtHistoryVO> hurtHistory)
    {
        if (idleTimes < 0 || !tryGetHurtHistory(hurtHistory, attacker, out List<HistoryHurtVO>? entries)) return false;
        foreach (HistoryHurtVO entry in entries)
            if (entry.hitVO?.Name is { } name && name == hitVO.Name && entry.idleTimes != idleTimes) return true;
        return false;
    }
}
