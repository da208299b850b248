using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Activities;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Activities.SignIn;

namespace Yearlight.Ui.Activities;

/// <summary>The way to what every day brings, from whichever screen.</summary>
public sealed class ActivityUI
{
    private bool _wasGreeted;

    private ActivityUI() { }

    public static ActivityUI I => field ??= new ActivityUI();

    /// <summary>The first time the menu comes on, the lamps open by themselves if none was lit today.</summary>
    /// <param name="menu">Waits for them.</param>
    public void Greet(UiNode menu)
    {
        if (!_wasGreeted && !ActivityService.I.TodayIsSigned()) menu.Delay(1, () => showSign(isAutoShow: true));
        _wasGreeted = true;
    }

    /// <param name="isAutoShow">The game opens it, not the player: never within 24 hours of the last time, nor over something else.</param>
    public void showSign(bool isAutoShow)
    {
        bool isSigned = Day7Track.SinceLastSign < 1;
        if (isAutoShow && (isSigned || DialogManager.I?.IsShowingDialog() == true)) return;
        if (!Day7Track.IsFinished) Show("day7Sign");
        else if (isSigned) DialogManager.I?.Alert("今天已经签到过了");
        else Show("daySign");
    }

    public void showRedeem() => Show("redeem");

    public void showMissions() => Show("dailyMission");

    public void showGifts() => Show("gifts");

    /// <summary>Offers today's buffs for online play, unless they are taken.</summary>
    public void showOLRewardAuto()
    {
        OLRewardService.Instance.InitTodayReward();
        if (!OLRewardService.IsClaimed) Show("olReward");
    }

    /// <summary>Today's buffs, or the way to more of them.</summary>
    public void showOLReward()
    {
        OLRewardService.Instance.InitTodayReward();
        Show(OLRewardService.IsClaimed ? "olRewardAfter" : "olReward");
    }

    private static void Show(string id) => DialogManager.I?.ShowDialog(id);
}
