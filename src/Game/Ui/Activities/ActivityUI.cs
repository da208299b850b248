using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Activities;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Activities.SignIn;

namespace Yearlight.Ui.Activities;

/// <summary>The way to what every day brings, from whichever screen.</summary>
public sealed class ActivityUI
{
    private bool _wasGreeted;

    private ActivityUI() { }

    public static ActivityUI I => GameHost.I.Own(static () => new ActivityUI());

    /// <summary>The first time the menu comes on, the lamps open by themselves if none was lit today.</summary>
    public void Greet(UiNode menu)
    {
        if (!_wasGreeted && !ActivityService.I.TodayIsSigned()) menu.Run(OpenLamps(menu));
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

    /// <summary>Whatever the player is told first, he reads in peace; and who is on his way out is let go.</summary>
    private System.Collections.IEnumerator OpenLamps(UiNode menu)
    {
        yield return Wait.Seconds(1);
        yield return Wait.For(static () => DialogManager.I?.IsShowingDialog() != true);
        if (menu is { IsActive: true, InputEnabled: true }) showSign(isAutoShow: true);
    }

    private static void Show(string id) => DialogManager.I?.ShowDialog(id);
}
