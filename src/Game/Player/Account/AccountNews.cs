using System.Collections;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Platform.Loop;

namespace Yearlight.Player.Account;

/// <summary>
/// What the player is told about his account. A fight does not stop for a message, and its next blow would answer it:
/// so the newest one waits until nobody fights.
/// </summary>
public sealed class AccountNews
{
    private Action<DialogManager>? _newest;

    private AccountNews() { }

    public static AccountNews I => GameHost.I.Own(static () => new AccountNews());

    /// <summary>A fight runs, or is being loaded.</summary>
    private static bool IsFighting => GameCtrl.I != null || GlobalUI.I?.Loader.IsActive == true;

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
