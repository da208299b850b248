using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Online;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Ui.Online;

/// <summary>
/// Says that the other side can't be heard. A guest's fight stands still meanwhile, wherever he is: he gets a box with the way out.
/// A host's fight goes on, so for him it is a line at the edge.
/// </summary>
public sealed class SilenceNotice : Component
{
    private const string HostIsSilent = "与主机的连接中断，正在重新连接…", GuestIsSilent = "与对手的连接中断，正在等待对手…";

    private Canvas? _shown;
    private string? _told;

    private static string? News
    {
        get
        {
            if (OLManager.I is not { isExitOLIng: false } manager || !manager.isRoomGaming()) return null;
            if (ClientKCPNetCtrl.I?.service?.IsHostSilent == true) return HostIsSilent;
            return IsFighting && ServerKCPNetCtrl.I?.serverService?.GetLogic<ServerRoomLogic>()?.IsPlayerSilent == true ? GuestIsSilent : null;
        }
    }

    private static bool IsFighting => ClientKCPNetCtrl.I?.gameState > NetGameState.PREPAIR;

    protected override void DisplayFrame()
    {
        if (News != _told) Tell(News);
    }

    private void Tell(string? news)
    {
        _told = news;
        _shown?.Owner.Destroy();
        _shown = news == null ? null : Canvas.Show(news == HostIsSilent ? Box(news) : Line(news), UiOrder.TopBar + 1, survivesSceneChange: true);
    }

    private static UiNode Line(string news)
    {
        UiNode content = new() { Size = Canvas.Standard };
        content.Add(new Image("choice").At(460, 656, 360, 38));                // bright floors leave nothing of the words
        content.Add(new Text(news, "label", "lamp", 0.5f).At(640, 675));
        return content;
    }

    private static UiNode Box(string news)
    {
        UiNode content = new() { Size = Canvas.Standard };
        content.Add(new Image("dialog").At(390, 236, 500, 128));
        content.Add(new Text(news, "button", "lamp", 0.5f).At(640, 276));
        content.Add(new Button("离开", "s", align: 0.5f).At(560, 308, 160, 40).OnClick(AskToLeave));
        content.Add(new KeyBar((IsFighting ? MenuKey.GiveUp : MenuKey.Exit, "离开")) { CoversAnother = true });       // a pad's button for going back dashes in a fight
        return content;
    }

    private static void AskToLeave() => DialogManager.I?.Confirm("确定离开联机对战？", static () =>
    {
        if (OLManager.I?.isRoomGaming() == true) MainMenu.Return();
    }, defaultSelectYes: false);
}
