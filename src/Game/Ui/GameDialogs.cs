using Yearlight.App.Kit.Dialogs;
using Yearlight.Ui.Account;
using Yearlight.Ui.Bindings;
using Yearlight.Ui.Challenge;
using Yearlight.Ui.Pause;
using Yearlight.Ui.Settings;

namespace Yearlight.Ui;

/// <summary>The dialogs that screens open by their ids.</summary>
public static class GameDialogs
{
    public static void Register(DialogManager manager)
    {
        manager.Register("pause", static () => new PauseDialog());
        manager.Register("movelist", static () => new MoveListDialog());
        manager.Register("setting", static () => new SettingDialog());
        manager.Register("keyset", static () => new KeySetDialog());
        manager.Register("joyset", static () => new JoySetDialog());
        manager.Register("player", static () => new PlayerDialog());
        manager.Register("login", static () => new LoginDialog());
        manager.Register("unlockFighter", static () => new UnLockFighterDialog());
        manager.Register("challengeBuffSelect", static () => new ChallengeBuffSelectUI());
        manager.Register("challengeResult", static () => new ChallengeResultUI());
    }
}
