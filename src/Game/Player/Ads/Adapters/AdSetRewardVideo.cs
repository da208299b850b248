namespace Yearlight.Player.Ads.Adapters;

/// <summary>The video that is being shown, and who waits for its end. Only the first news of it counts.</summary>
public sealed class AdSetRewardVideo : IRewardedAdListener
{
    private AdEvents.RewardVideoCallBack? _callBack;

    public void Load() => AdSetAd.Sdk?.PreloadRewarded(AdSetConfig.userId, AdSetConfig.POS_ID_RewardVideo);

    public void Show(AdEvents.RewardVideoCallBack? callBack)
    {
        _callBack = callBack;
        if (AdSetAd.Sdk is { } sdk) sdk.ShowRewarded(AdSetConfig.userId, this);
        else OnError("", "The game offers no ads.");
    }

    public void OnReward(string key, int arg) => Report(new RewardVideoResultDto(RewardVideoEventType.REWARD, true));

    public void OnError(string errorCode, string errorMessage) => Report(new RewardVideoResultDto(RewardVideoEventType.ERROR, false, errorMessage));

    public void OnClose(string key) => Load();

    private void Report(RewardVideoResultDto result) => Interlocked.Exchange(ref _callBack, null)?.Invoke(result);
}
