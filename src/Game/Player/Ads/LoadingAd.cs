using Yearlight.Battle.Scenes;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Player.Ads;

/// <summary>An ad over a loading screen, now and then. Whoever is shown one has time to look at it, however fast the game loads.</summary>
public static class LoadingAd
{
    private const float Percent = 70, RestMinutes = 2, LeastSeconds = 8;

    /// <param name="load">What is loaded meanwhile.</param>
    public static async Task Accompany(Func<Task> load)
    {
        bool isShown = AdsCDUtils.isOK(AdsCDTag.LOADING, isShowAlert: false) && AdsUtils.WillShowAutoAd(Percent, 0) && await Show();
        AdsUtils.StartTiming();
        if (isShown)
        {
            GameHost.I.Find<IAnalytics>()?.OnEvent(AnalyticsEvent.AD_LOADING);
            AdsCDUtils.setCD(AdsCDTag.LOADING, RestMinutes);
        }
        await load();
        float seen = AdsUtils.StopTiming();
        if (!isShown) return;
        await Rest(LeastSeconds - seen);
        AdsService.I.CloseExpressFeed();
    }

    private static Task<bool> Show()
    {
        TaskCompletionSource<bool> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
        AdsService.I.ShowExpressFeed(result => answer.TrySetResult(result.success));
        return answer.Task;
    }

    private static Task Rest(float seconds)
    {
        TaskCompletionSource over = new();
        GlobalCtrl.I.DelayCallSimple(seconds, over.SetResult);
        return over.Task;
    }
}
