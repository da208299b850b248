using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Online;
using Yearlight.Online.Sessions;

namespace Yearlight.Ui.Online;

/// <summary>
/// Says that the host can't be heard, wherever the player is: an online fight stands still meanwhile. Keys leave as they always do
/// there; the pointer has a button for it.
/// </summary>
public sealed class LostHostNotice : Component
{
    private Canvas? _shown;

    private static bool IsLost => ClientKCPNetCtrl.I?.service?.IsHostSilent == true && OLManager.I is { isExitOLIng: false } manager && manager.isRoomGaming();

    protected override void DisplayFrame()
    {
        if (IsLost != (_shown != null)) Show(_shown == null);
    }

    private void Show(bool isLost)
    {
        _shown?.Owner.Destroy();
        _shown = null;
        if (!isLost) return;
        UiNode content = new() { Size = Canvas.Standard };
        content.Add(new Image("dialog").At(390, 236, 500, 128));
        content.Add(new Text("与主机的连接中断，正在重新连接…", "button", "lamp", 0.5f).At(640, 276));
        content.Add(new Button("离开", "s", align: 0.5f).At(560, 308, 160, 40).OnClick(AskToLeave));
        _shown = Canvas.Show(content, UiOrder.TopBar + 1, survivesSceneChange: true);
    }

    private static void AskToLeave() => DialogManager.I?.Confirm("确定离开联机对战？", static () =>
    {
        if (OLManager.I?.isRoomGaming() == true) UISceneCtrler.ReturnToMenu();
    }, defaultSelectYes: false);
}
