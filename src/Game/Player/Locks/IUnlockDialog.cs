using Yearlight.Data.Fighters;
using Yearlight.Data.Player;

namespace Yearlight.Player.Locks;

/// <summary>Asks the player how he wants to open somebody.</summary>
public interface IUnlockDialog
{
    /// <param name="callback">Hears of each answer: a try that failed may be followed by another.</param>
    void Ask(LockFighterVO row, FighterSelectConst.FighterType type, Action<FighterSelectResult> callback);
}
