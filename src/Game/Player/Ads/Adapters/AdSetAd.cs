namespace Yearlight.Player.Ads.Adapters;

/// <summary>The ads of this edition: videos that pay, and ads between screens.</summary>
public sealed class AdSetAd : IAd, IAdStartListener
{
    private const string NotSupported = "not support";

    private readonly AdSetRewardVideo rewardVideo = new();
    private readonly AdSetHorizontalInsert horizontalInsert = new();
    private AdEvents.InitCallBack? initCallBack;

    /// <summary>What shows the ads; an edition without any has none.</summary>
    internal static IAdSdk? Sdk => GameHost.I.Find<IAdSdk>();

    public void Init(AdEvents.InitCallBack? callBack)
    {
        initCallBack = callBack;
        if (Sdk is { } sdk) sdk.Start(AdSetConfig.userId, AdSetConfig.AppKey, this);
        else OnError("The game offers no ads.");
    }

    public void LoadRewardVideo()
    {
        rewardVideo.Load();
        horizontalInsert.Load();
    }

    public void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack) => rewardVideo.Show(callBack);

    public void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(false, NotSupported));

    public void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(false, NotSupported));

    public void CloseExpressFeed() { }

    public void ShowInterstitial(AdEvents.InterstitialCallBack? callBack) => horizontalInsert.Show(callBack);

    public void OnError(string message) => Answer(new BaseAdResultDto(false, message));

    public void OnSuccess() => Answer(new BaseAdResultDto(true));

    private void Answer(BaseAdResultDto result) => Interlocked.Exchange(ref initCallBack, null)?.Invoke(result);
}
