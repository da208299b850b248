using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Activities.Idle;
using Yearlight.Ui.Account;
using Yearlight.Ui.Activities;
using Yearlight.Ui.Activities.Ads;
using Yearlight.Ui.Activities.Gifts;
using Yearlight.Ui.Activities.Missions;
using Yearlight.Ui.Activities.OnlineBuffs;
using Yearlight.Ui.Activities.SignIn;
using Yearlight.Ui.Activities.Vip;
using Yearlight.Ui.Bindings;
using Yearlight.Ui.Credits;
using Yearlight.Ui.Online;
using Yearlight.Ui.Pause;
using Yearlight.Ui.Settings;

namespace Yearlight.Ui;

/// <summary>The dialogs that screens open by their ids.</summary>
public static class GameDialogs
{
    public static void Register(DialogManager manager)
    {
        manager.Register("pause", static () => new PauseDialog());
        manager.Register("movelist", static () => new MovelistDialog());
        manager.Register("setting", static () => new SettingDialog());
        manager.Register("keyset", static () => new KeySetDialog());
        manager.Register("joyset", static () => new JoySetDialog());
        manager.Register("player", static () => new PlayerDialog());
        manager.Register("login", static () => new LoginDialog());
        manager.Register("unlockFighter", static () => new UnLockFighterDialog());
        manager.Register(OLRoomNameDialog.Id, static () => new OLRoomNameDialog());
        manager.Register("day7Sign", static () => new Day7SignUI());
        manager.Register("daySign", static () => new DaySignUI());
        manager.Register("redeem", static () => new RedeemUI());
        manager.Register("dailyMission", static () => new DailyMissionUI());
        manager.Register("vip", static () => new VIPUI());
        manager.Register("gifts", static () => new GiftsUI());
        manager.Register(HookRewardService.ChoiceDialog, static () => new HookRewardUI());
        manager.Register("olReward", static () => new OLRewardUI());
        manager.Register("olRewardAfter", static () => new OLRewardAfterUI());
        manager.Register(LanternAds.Dialog, static () => new LanternDialog());
        manager.Register("credits", static () => new CreditsUI());
        manager.Register("adsTest", static () => new AdsTestCtrl());
    }
}
