using Yearlight.App.Kit.Dialogs;
using Yearlight.Online;
using Yearlight.Player;
using Yearlight.Player.Account;

namespace Yearlight.Ui.Online;

/// <summary>Who may go online.</summary>
public static class OnlineGate
{
    public const int FirstLevel = 10;

    /// <summary>The player has played enough for it.</summary>
    public static bool IsOpen => PlayerCtrl.I.playerModel.level >= FirstLevel;

    /// <summary>Asks for what is missing. An account is needed only where there is a service to have it with.</summary>
    public static bool beforeOL()
    {
        OLGameService account = OLGameService.I;
        if (account.Requests.requestUtil.HasAddress && !account.checkAndShowLoginUI()) return false;
        if (!IsOpen)
        {
            DialogManager.I?.Alert("提示", $"等级达到{FirstLevel}级后解锁联机模式", null);
            return false;
        }
        return OLManager.I is not { isExitOLIng: true };            // still saying goodbye
    }
}
