using System.Collections;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Engine.Run;
using Yearlight.Platform.Loop;

namespace Yearlight.Player;

/// <summary>
/// What the player is told about his saves and his account. A fight does not stop for a message, and its next blow would answer it:
/// so the newest one waits until he is back in the menus.
/// </summary>
public sealed class PlayerNews
{
    private Action<DialogManager>? _newest;

    private PlayerNews() { }

    public static PlayerNews I => GameHost.I.Own(static () => new PlayerNews());

    /// <summary>The player fights, or is on the way into a fight.</summary>
    private static bool IsFighting => GameCtrl.I != null || GameHost.I.Scenes.Active == SceneNames.Order
        || (GlobalUI.I is { } screen && (screen.Loader.IsActive || screen.transUI.IsCovering));

    public void Tell(Action<DialogManager> show)
    {
        bool isOneWaiting = _newest != null;
        _newest = show;
        if (!isOneWaiting) GameHost.I.Routines.Start(null, TellBetweenFights());
    }

    private IEnumerator TellBetweenFights()
    {
        yield return Wait.For(static () => !IsFighting);
        Action<DialogManager> show = _newest!;
        _newest = null;
        if (DialogManager.I is { } dialogs) show(dialogs);
    }
}
