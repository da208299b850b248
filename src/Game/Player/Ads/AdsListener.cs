using Yearlight.Battle.Scenes;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.Vip;

namespace Yearlight.Player.Ads;

/// <summary>
/// Takes what ads report, on whatever thread that is, and hands it to who waits once a frame on the main thread.
/// Each kind of ad has room for one who waits; a new one takes the place of the old one.
/// </summary>
public sealed class AdsListener : OrvoSingletom<AdsListener>
{
    private readonly Lock _lock = new();
    private List<(EventType Type, BaseAdResultDto Result)> _arrived = [];

    public enum EventType
    {
        INIT = 0,
        OPEN_SCREEN = 1,
        REWARD_VIDEO = 2,
        INTERSTITIAL = 3,
    }

    public AdEvents.InitCallBack? initCallBack { get; set; }
    public AdEvents.RewardVideoCallBack? rewardVideoCallBack { get; set; }
    public AdEvents.OpenScreenCallBack? openScreenCallBack { get; set; }
    public AdEvents.InterstitialCallBack? interstitialCallBack { get; set; }

    public void onInit(BaseAdResultDto result) => addEvent(EventType.INIT, result);

    public void onOpenScreen(BaseAdResultDto result) => addEvent(EventType.OPEN_SCREEN, result);

    public void onRewardVideo(RewardVideoResultDto result) => addEvent(EventType.REWARD_VIDEO, result);

    public void onShowInterstitial(InterstitialResultDto result) => addEvent(EventType.INTERSTITIAL, result);

    /// <summary>From any thread.</summary>
    public void addEvent(EventType type, BaseAdResultDto val)
    {
        lock (_lock) _arrived.Add((type, val));
    }

    protected override void Installed()
    {
        base.Installed();
        if (GlobalCtrl.I is { } scenes) scenes.onAppFocus += CloseFeed;
    }

    protected override void DisplayFrame()
    {
        List<(EventType Type, BaseAdResultDto Result)> arrived;
        lock (_lock)
        {
            if (_arrived.Count == 0) return;
            (arrived, _arrived) = (_arrived, []);
        }
        foreach ((_, BaseAdResultDto result) in arrived)
            if (result is RewardVideoResultDto video) OnVideoEnd(video);
        foreach (IGrouping<EventType, BaseAdResultDto> kind in arrived.GroupBy(static one => one.Type, static one => one.Result))
            Deliver(kind.Key, Decisive([.. kind]));
    }

    protected override void Removed()
    {
        if (GlobalCtrl.I is { } scenes) scenes.onAppFocus -= CloseFeed;
    }

    private static void CloseFeed(bool hasFocus)
    {
        if (hasFocus) AdsService.I.CloseExpressFeed();
    }

    private static void OnVideoEnd(RewardVideoResultDto video)
    {
        if (!video.success || video.IsEarned) GameHost.I.Find<IAdRoom>()?.EndAd();
        if (!video.IsEarned) return;
        AdsUtils.RecordAdShowTime();
        DailyMissionService.I.OnAdWatched();
        VIPService.I.OnAdWatched();
    }

    /// <summary>The last word of a frame counts, but nothing takes back a reward that was earned in it.</summary>
    private static BaseAdResultDto Decisive(List<BaseAdResultDto> results) =>
        results.Find(static result => result is RewardVideoResultDto { IsEarned: true }) ?? results[^1];

    /// <summary>Whoever waits is forgotten before he is told: he may ask for the next ad at once.</summary>
    private void Deliver(EventType type, BaseAdResultDto result)
    {
        switch (type)
        {
            case EventType.INIT:
                (AdEvents.InitCallBack? init, initCallBack) = (initCallBack, null);
                init?.Invoke(result);
                break;
            case EventType.OPEN_SCREEN:
                (AdEvents.OpenScreenCallBack? openScreen, openScreenCallBack) = (openScreenCallBack, null);
                openScreen?.Invoke(result);
                break;
            case EventType.REWARD_VIDEO:
                (AdEvents.RewardVideoCallBack? video, rewardVideoCallBack) = (rewardVideoCallBack, null);
                video?.Invoke((RewardVideoResultDto)result);
                break;
            case EventType.INTERSTITIAL:
                (AdEvents.InterstitialCallBack? interstitial, interstitialCallBack) = (interstitialCallBack, null);
                interstitial?.Invoke((InterstitialResultDto)result);
                break;
        }
    }
}
