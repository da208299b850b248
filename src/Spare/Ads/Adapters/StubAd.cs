/*
 * Answers every request synchronously through its callback, if one was given, without contacting
 * an ad service. Init reports success while the show methods report failure; those are virtual, so
 * an edition such as DebugAD can replace single answers and keep the rest.
 */
using Yearlight.Player.Ads;

namespace Yearlight.Spare.Ads.Adapters;

/// <summary>An edition without ads: it starts, and says no to each of them at once.</summary>
public abstract class StubAd : IAd
{
    public void Init(AdEvents.InitCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(true));

    public void LoadRewardVideo() { }

    public virtual void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack) =>
        callBack?.Invoke(new RewardVideoResultDto(RewardVideoEventType.SHOW, false));

    public virtual void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(false));

    public virtual void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(false));

    public void CloseExpressFeed() { }

    public virtual void ShowInterstitial(AdEvents.InterstitialCallBack? callBack) =>
        callBack?.Invoke(new InterstitialResultDto(InterstitialEventType.SHOW, false));
}
