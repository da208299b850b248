using static Yearlight.Engine.FighterSelectConst;

namespace Yearlight.Player.Locks;

/// <summary>Everybody is free.</summary>
internal sealed class NoLocks : IFighterLocks
{
    private static readonly NoLocks None = new();

    /// <summary>The locks of the running game.</summary>
    public static IFighterLocks Current => GameHost.I.Find<IFighterLocks>() ?? None;

    public bool IsFighterLock(string id, FighterType type, bool includeTemp) => false;

    public void TryUnlockFighter(string id, FighterType type, Action<FighterSelectResult> callback) => callback(new(select: true, unlock: false));
}
