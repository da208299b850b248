using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;

namespace Yearlight.Spare.Fighters;

/// <summary>Shots in the search for endless combos.</summary>
public static class CheckInfiniteLogicExtras
{
    extension(CheckInfiniteLogic)
    {
        /// <summary>A shot is never part of one, however often it strikes.</summary>
        public static bool checkBulletInfinite(BulletMain bullet, HitVO hitVO, GameMap<IGameSprite, HurtHistoryVO> hurtHistory) => false;
    }
}
