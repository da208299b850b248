using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online;

/// <summary>
/// Says that the other side can't be heard, wherever the player is: a guest's fight stands still meanwhile, and a host's waits for
/// his guest between the rounds. Keys leave as they always do there; the pointer has a button for it.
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
            bool isFighting = ClientKCPNetCtrl.I?.gameState > NetGameState.PREPAIR;
            return isFighting && ServerKCPNetCtrl.I?.serverService?.IsPlayerSilent == true ? GuestIsSilent : null;
        }
    }

    protected override void DisplayFrame()
    {
        if (News != _told) Tell(News);
    }

    private void Tell(string? news)
    {
        _told = news;
        _shown?.Owner.Destroy();
        _shown = null;
        if (news == null) return;
        UiNode content = new() { Size = Canvas.Standard };
        content.Add(new Image("dialog").At(390, 236, 500, 128));
        content.Add(new Text(news, "button", "lamp", 0.5f).At(640, 276));
        content.Add(new Button("离开", "s", align: 0.5f).At(560, 308, 160, 40).OnClick(AskToLeave));
        _shown = Canvas.Show(content, UiOrder.TopBar + 1, survivesSceneChange: true);
    }

    private static void AskToLeave() => DialogManager.I?.Confirm("确定离开联机对战？", static () =>
    {
        if (OLManager.I?.isRoomGaming() == true) MainMenu.Return();
    }, defaultSelectYes: false);
}
