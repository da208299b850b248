using Yearlight.Player.Ads.Adapters;

namespace Yearlight.Player.Ads;

/// <summary>The one way to ads. What they answer reaches the caller on the main thread.</summary>
public sealed class AdsService : IRewardVideos
{
    private const string NoAds = "ad is null", RoomRefused = "广告播放失败：通信错误";

    private AdsService() { }

    public static AdsService I => GameHost.I.Own(static () => new AdsService());

    /// <summary>What shows the ads; none until <see cref="Init"/>.</summary>
    public IAd? ad { get; set; }

    /// <summary>When a video has paid last.</summary>
    public DateTime LastPaid { get; set; }

    /// <summary>Starts the ads. The answer always comes, in a later frame.</summary>
    public void Init(AdEvents.InitCallBack callBack)
    {
        AdsListener listener = AdsListener.I ?? throw new InvalidOperationException("The ads need their listener: add an AdsListener to the managers.");
        listener.initCallBack = callBack;
        ad = new AdSetAd();
        ad.Init(listener.onInit);
    }

    public bool IsActive() => ad != null;

    public void LoadRewardVideo() => ad?.LoadRewardVideo();

    public void Show(Action<bool> onEnd) => ShowRewardVideo(result => onEnd(result.IsEarned));

    /// <summary>Shows a video that pays. In an online room its host is asked first.</summary>
    public void ShowRewardVideo(AdEvents.RewardVideoCallBack callBack)
    {
        if (ad == null)
        {
            Log.Warning(NoAds);
            callBack(new RewardVideoResultDto(RewardVideoEventType.SHOW, false, "终端不支持展示广告"));
        }
        else if (AdsListener.I == null)
        {
            Log.Error("The ads have no listener.");
            callBack(new RewardVideoResultDto(RewardVideoEventType.ERROR, false, "AdsListener not initialized"));
        }
        else if (GameHost.I.Find<IAdRoom>() is { IsRoomGaming: true } room)
        {
            room.AskForAd(yes =>
            {
                if (yes) Play(callBack);
                else Refuse(callBack);
            });
        }
        else
        {
            Play(callBack);
        }
    }

    /// <summary>Without a listener, the result goes into the log.</summary>
    public void ShowOpenScreen() => ad?.ShowOpenScreen(static result => Log.Info($"ShowOpenScreen Finish : {result.success}/{result.message}"));

    public void ShowOpenScreen(AdEvents.OpenScreenCallBack callBack)
    {
        if (ad == null || AdsListener.I is not { } listener)
        {
            callBack(new BaseAdResultDto(false, NoAds));
            return;
        }
        listener.openScreenCallBack = callBack;
        ad.ShowOpenScreen(listener.onOpenScreen);
    }

    public void ShowExpressFeed(AdEvents.ExpressFeedCallBack callBack)
    {
        if (ad == null) callBack(new BaseAdResultDto(false, NoAds));
        else ad.ShowExpressFeed(callBack);
    }

    public void CloseExpressFeed() => ad?.CloseExpressFeed();

    public void ShowInterstitial()
    {
        if (AdsListener.I is { } listener) ad?.ShowInterstitial(listener.onShowInterstitial);
    }

    public void ShowInterstitial(AdEvents.InterstitialCallBack callBack)
    {
        if (ad == null || AdsListener.I is not { } listener)
        {
            callBack(new InterstitialResultDto(InterstitialEventType.ERROR, false, NoAds));
            return;
        }
        listener.interstitialCallBack = callBack;
        ad.ShowInterstitial(listener.onShowInterstitial);
    }

    private void Play(AdEvents.RewardVideoCallBack callBack)
    {
        AdsListener listener = AdsListener.I!;
        listener.rewardVideoCallBack = callBack;
        ad!.ShowRewardVideo(listener.onRewardVideo);
    }

    private static void Refuse(AdEvents.RewardVideoCallBack callBack)
    {
        Log.Warning(RoomRefused);
        callBack(new RewardVideoResultDto(RewardVideoEventType.SHOW, false, RoomRefused));
    }
}
