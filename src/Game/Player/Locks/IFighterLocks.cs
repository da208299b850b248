using Yearlight.Data.Fighters;

namespace Yearlight.Player.Locks;

/// <summary>Who may be chosen, and how a locked fighter or assist is opened. Without one offered by the game, everybody is free.</summary>
public interface IFighterLocks
{
    /// <summary>The locks of the running game.</summary>
    static IFighterLocks Current => GameHost.I.Find<IFighterLocks>() ?? NoLocks.I;

    /// <param name="includeTemp">Whether somebody opened for one fight counts as free.</param>
    bool IsFighterLock(string id, FighterSelectConst.FighterType type, bool includeTemp);

    /// <summary>Answers at once for somebody free, otherwise when the player has decided.</summary>
    void TryUnlockFighter(string id, FighterSelectConst.FighterType type, Action<FighterSelectResult> callback);
}
