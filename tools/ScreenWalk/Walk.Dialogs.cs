using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Bindings;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Online.Hall;
using Yearlight.Platform.Input;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Activities.Vip;
using Yearlight.Ui.Online;

namespace Yearlight.ScreenWalk;

internal sealed partial class Walk
{
    private async Task Dialogs()
    {
        await Settings();
        await Accounts();
        await Days();
        foreach (string id in new[] { "player", "credits", "redeem", "olReward", "olRewardAfter", "lantern", "adsTest", "movelist" }) await LookAtDialog(id);
        Messages.ShowDialog("gifts");
        await visitor.Wait(0.5);
        await visitor.Look("gifts");
        await visitor.Press(Key.J);
        await LookAndClose("gifts-drifted");
        ((SaveErrDialog)Messages.GetDialog("saveError")!).SetMessage("网络连接失败，请检查网络后重试。");
        await LookAtDialog("saveError");
        ((SyncSaveErrDialog)Messages.GetDialog("syncSaveError")!).SetMessage("线上已有存档，与本地存档不一致。");
        await LookAtDialog("syncSaveError");
        Messages.Alert("教程", "恭喜完成教程！\n奖励已经送到，去看看今天的灯吧。", null);
        await LookAndClose("alert");
        Messages.Confirm("还没有领取任何奖励，确定要继续吗？", null);
        await LookAndClose("confirm");
        Messages.Prompt("给自己取一个名字", null, "改名", "渡客");
        await LookAndClose("prompt");
        Messages.SuccessTip("存档成功", 3);
        await visitor.Wait(0.5);
        await visitor.Look("tip");
    }

    private async Task Settings()
    {
        Messages.ShowDialog("setting");
        await visitor.Wait(0.5);
        foreach (string tab in new[] { "fight", "sound", "picture", "keys" })
        {
            await visitor.Look("setting-" + tab);
            await visitor.Press(Key.I);
        }
        await visitor.Press(Key.U, Key.J);
        await visitor.Wait(0.5);
        await visitor.Look("setting-keyboard");
        await visitor.Press(Key.S, Key.J);
        await visitor.Look("setting-keyboard-waits");
        await visitor.Press(Key.W, Key.K, Key.S, Key.J);
        await visitor.Wait(0.5);
        await visitor.Look("setting-pad");
        await visitor.Press(Key.K, Key.S, Key.J);
        await visitor.Wait(0.3);
        await visitor.Look("setting-touch");
        await visitor.Press(Key.K, Key.J);
        await CloseAll();
    }

    /// <summary>What the screens call the controls of who has changed them, and of who holds a pad.</summary>
    private async Task Controls()
    {
        InputSetVO keys = GlobalModel.I.gameSettingModel.P1Input.keySet, usual = new();
        usual.setFrom(keys);
        (keys.up, keys.down, keys.attack, keys.jump) = ("<Keyboard>/pageUp", "<Keyboard>/pageDown", "<Keyboard>/leftShift", "<Keyboard>/space");
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);
        await visitor.Wait(0.2);
        await visitor.Look("menu-own-keys");
        await LookAtDialog("movelist", "movelist-own-keys");
        await Choose(GameConst.GameMode.SINGLE_VS_2P);
        await visitor.Look("select-own-keys");
        keys.setFrom(usual);
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);
        await ToMenu();
        await visitor.TakePad();
        await visitor.Look("menu-pad");
        await LookAtDialog("movelist", "movelist-pad");
        await LookAtDialog("setting", "setting-pad-in-hand");
        await visitor.Press(Key.W);
    }

    private async Task Accounts()
    {
        Messages.ShowDialog("login");
        await visitor.Wait(0.6);
        await visitor.Look("login");
        await visitor.Click("注册");
        await visitor.Look("register");
        await visitor.Click("一键填写");
        await LookAndClose("register-filled");
        OLRoomNameDialog.Ask(new OLRoomNameParamVO { title = "创建房间", roomName = OLHallCtrl.genRoomName(), needPass = true, roomPass = "0726" });
        await LookAndClose("roomName");
    }

    /// <summary>What each day brings, at first and after some time.</summary>
    private async Task Days()
    {
        foreach (string id in new[] { "day7Sign", "daySign", "dailyMission", "vip" }) await LookAtDialog(id);
        Day7Track.Sign(1, new RewardVO(RewardType.Exp, 1000));
        foreach (DailyMissionData mission in DailyMissionService.I.Missions!.Take(2)) DailyMissionService.I.UpdateMissionProgress(mission.taskId, 100);
        DailyMissionService.I.ClaimMissionReward(DailyMissionService.I.Missions![0].taskId);
        await visitor.Wait(0.5);
        await LookAndClose("reward");
        for (int i = 0; i < 20; i++) VIPService.I.OnAdWatched();
        await visitor.Wait(0.5);
        await CloseAll();
        foreach (string id in new[] { "day7Sign", "dailyMission", "vip" }) await LookAtDialog(id, id + "-later");
    }

    private async Task LookAndClose(string name)
    {
        await visitor.Wait(0.6);
        await visitor.Look(name);
        await CloseAll();
    }
}
