using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Input.Menus;
using Yearlight.Online;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Ui;

namespace Yearlight.Ui.Online;

/// <summary>
/// Says that the host can't be heard, wherever the player is, and lets him leave: an online fight stands still meanwhile and can't
/// be paused.
/// </summary>
public sealed class LostHostNotice : Component
{
    private Canvas? _shown;
    private MenuInput? _keys;

    private static bool IsLost => ClientKCPNetCtrl.I?.service?.IsHostSilent == true && OLManager.I is { isExitOLIng: false } manager && manager.isRoomGaming();

    protected override void DisplayFrame()
    {
        if (IsLost != (_shown != null)) Show(_shown == null);
        if (_shown != null && OLStageUI.I == null && DialogManager.I?.IsShowingDialog() != true && _keys!.WantsBack()) AskToLeave();
    }

    protected override void Destroyed() => _keys?.Destroy();

    /// <summary>The room's own screen has its way out already.</summary>
    private void Show(bool isLost)
    {
        _keys?.Destroy();
        _shown?.Owner.Destroy();
        (_keys, _shown) = (null, null);
        if (!isLost) return;
        _keys = new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1);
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
