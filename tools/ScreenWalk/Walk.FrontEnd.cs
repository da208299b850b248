using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Stages;
using Yearlight.App.Startup;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Ui.Account;

namespace Yearlight.ScreenWalk;

internal sealed partial class Walk
{
    /// <summary>The first start of a new player.</summary>
    private async Task Start()
    {
        await visitor.Until(static () => GameHost.I.Scenes.Active == LoadingState.Name, "the loading screen");
        await visitor.Look("loading");
        await visitor.Until(static () => GameHost.I.Scenes.Active == FrontEndScene.Name, "the logo");
        await visitor.Wait(1.2);
        await visitor.Look("logo");
        await visitor.Wait(3);
        await visitor.Look("title");
        await visitor.Press(Key.J);
        await visitor.Arrive(FightStage.Name);
        await visitor.Wait(4);
        await visitor.Look("tutorial");
        await visitor.Click("跳过教程");
        await visitor.Look("tutorial-skip");
        await visitor.Press(Key.A, Key.J);
        await visitor.Arrive(FrontEndScene.Name);
    }

    private async Task Menu()
    {
        await Choose(GameConst.GameMode.SINGLE_ACRADE);
        MainMenu.Return();
        await visitor.Follow("menu-return", 10);
        await visitor.Arrive(FrontEndScene.Name);
        await visitor.Look("menu");
        await visitor.Press(Key.J);
        await visitor.Wait(0.6);
        await visitor.Look("menu-arcade");
        await visitor.Press(Key.K);
        await visitor.Wait(0.6);
        await visitor.Press(Key.S, Key.J);
        await visitor.Wait(0.6);
        await visitor.Press(Key.D);
        await visitor.Look("menu-versus");
        await visitor.Press(Key.K);
        await visitor.Wait(0.6);
        await visitor.Press(Key.D, Key.D);
        await visitor.Look("menu-small-buttons");
        await visitor.Press(Key.Escape);
        await visitor.Look("menu-quit");
        await visitor.Press(Key.K);
    }

    private async Task Dialogs()
    {
        await Settings();
        foreach (string id in new[]
        {
            "player", "login", "credits", "roomName", "day7Sign", "daySign", "redeem", "dailyMission", "vip", "olReward", "olRewardAfter", "lantern", "adsTest", "movelist",
        }) await LookAtDialog(id);
        Messages.ShowDialog("gifts");
        await visitor.Wait(0.5);
        await visitor.Look("gifts");
        await visitor.Press(Key.J);
        await LookAndClose("gifts-drifted");
        ((SaveErrDialog)Messages.GetDialog("saveError")!).SetMessage("网络连接失败，请检查网络后重试。");
        await LookAtDialog("saveError");
        ((SyncSaveErrDialog)Messages.GetDialog("syncSaveError")!).SetMessage("线上已有存档，与本地存档不一致。");
        await LookAtDialog("syncSaveError");
        LockFighterVO row = GlobalModel.I.lockFighterSetting.Rows(FighterSelectConst.FighterType.FIGHTER)[0];
        ((UnLockFighterDialog)Messages.GetDialog("unlockFighter")!).Ask(row, FighterSelectConst.FighterType.FIGHTER, static _ => { });
        await LookAndClose("unlockFighter");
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
        await visitor.Press(Key.K, Key.S, Key.J);
        await visitor.Wait(0.5);
        await LookAndClose("setting-pad");
    }

    private async Task LookAndClose(string name)
    {
        await visitor.Wait(0.6);
        await visitor.Look(name);
        await CloseAll();
    }
}
