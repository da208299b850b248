using Yearlight.App.Kit.TopBar;
using Yearlight.App.Selection;
using Yearlight.Player.Locks;
using Yearlight.Player.Profile;
using Yearlight.Ui.Settings;

namespace Yearlight.Player;

/// <summary>What the player's side offers to the rest of the game.</summary>
public static class PlayerServices
{
    public static void Install(GameHost host)
    {
        var player = new PlayerCard();
        host.Provide<IPlayerCard>(player).Provide<IPlayerSaver>(player).Provide<IFighterLocks>(LockFighterService.I);
    }
}
