using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player.Locks;

/// <summary>Everybody is free.</summary>
internal sealed class NoLocks : IFighterLocks
{
    public static NoLocks I { get; } = new();

    public bool IsFighterLock(string id, FighterType type, bool includeTemp) => false;

    public void TryUnlockFighter(string id, FighterType type, Action<FighterSelectResult> callback) => callback(new(select: true, unlock: false));
}
