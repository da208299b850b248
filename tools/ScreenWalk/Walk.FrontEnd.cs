using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Stages;
using Yearlight.App.Startup;
using Yearlight.Data.Challenge;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Player.Locks;
using Yearlight.Ui.Account;
using Yearlight.Ui.Challenge;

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
        foreach (string id in new[]
        {
            "setting", "keyset", "joyset", "player", "login", "credits", "roomName", "day7Sign", "daySign", "redeem", "dailyMission", "vip", "gifts",
            "hookReward", "olReward", "olRewardAfter", "lantern", "adsTest", "saveError", "syncSaveError", "movelist",
        }) await LookAtDialog(id);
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

    private async Task LookAndClose(string name)
    {
        await visitor.Wait(0.6);
        await visitor.Look(name);
        await CloseAll();
    }
}
