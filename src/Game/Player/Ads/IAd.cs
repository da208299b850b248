namespace Yearlight.Player.Ads;

/// <summary>One way to show ads. Each operation with a callback answers it once.</summary>
public interface IAd
{
    void Init(AdEvents.InitCallBack? callBack);

    /// <summary>Fetches ads so that the next one starts at once.</summary>
    void LoadRewardVideo();

    void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack);

    void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack);

    void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack);

    void CloseExpressFeed();

    void ShowInterstitial(AdEvents.InterstitialCallBack? callBack);
}
