using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Player.Account;
using Yearlight.Player.Activities.Idle;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Activities.Vip;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Locks;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;

namespace Yearlight.Player;

/// <summary>What the player's side offers to the rest of the game.</summary>
public static class PlayerServices
{
    public static void Install(GameHost host)
    {
        host.Provide<ISaveRescue>(OLGameService.I).Provide<IDialogPrice>(new TicketPrice()).Provide<IFighterLocks>(LockFighterService.I);
        host.Provide<IRewardVideos>(AdsService.I).Provide<IAnalytics>(AnalyticsService.I).Provide<IOnlineBuffs>(OLRewardService.Instance);
    }

    /// <summary>The game's data is there: what every day brings can begin.</summary>
    public static void BeginDay()
    {
        DailySetting daily = GlobalModel.I.dailySetting;
        DailyMissionService.I.Init(daily.missions, daily.fullScore);
        VIPService.I.Init(daily.vip);
        HookRewardService.I.configModel = daily.idle;
        SignInCtrl.I.LoadSave();
        OLRewardService.Instance.InitTodayReward();
        AdsService.I.LoadRewardVideo();
    }
}
