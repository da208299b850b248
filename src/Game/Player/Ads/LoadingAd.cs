using Yearlight.Battle.Scenes;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Player.Ads;

/// <summary>An ad over a loading screen, now and then. Whoever is shown one has time to look at it, however fast the game loads.</summary>
/// <param name="percent">How likely it is.</param>
/// <param name="playMinutes">Who has played less is spared.</param>
/// <param name="restMinutes">How long no other comes after it.</param>
/// <param name="eventId">What a shown one is counted as.</param>
public sealed class LoadingAd(float percent, int playMinutes, float restMinutes, string eventId)
{
    private const float LeastSeconds = 8;

    /// <summary>While the game starts.</summary>
    public static LoadingAd AtStart { get; } = new(100, playMinutes: 5, restMinutes: 0, AnalyticsEvent.AD_OPEN_SCREEN);

    public static LoadingAd BeforeFight { get; } = new(70, playMinutes: 0, restMinutes: 2, AnalyticsEvent.AD_LOADING);

    private bool IsDue => (restMinutes == 0 || AdsCDUtils.isOK(AdsCDTag.LOADING, isShowAlert: false)) && AdsUtils.WillShowAutoAd(percent, playMinutes);

    /// <param name="load">What is loaded meanwhile.</param>
    public async Task Accompany(Func<Task> load)
    {
        bool isShown = IsDue && await Show();
        AdsUtils.StartTiming();
        if (isShown)
        {
            GameHost.I.Find<IAnalytics>()?.OnEvent(eventId);
            if (restMinutes > 0) AdsCDUtils.setCD(AdsCDTag.LOADING, restMinutes);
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
