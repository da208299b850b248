/*
 * Simulates ad results for testing, steered by two static switches that can be changed at any
 * time. Reward videos answer after a delay when debugEnable is on and otherwise fall back to the
 * refusal of StubAd; the other overridden ads answer at once with debugSucc, whatever debugEnable
 * says.
 */
using Yearlight.Battle.Scenes;
using Yearlight.Player.Ads;

namespace Yearlight.Spare.Ads.Adapters;

/// <summary>Ads that end as a developer wants them to.</summary>
public sealed class DebugAD : StubAd
{
    private const float VideoSeconds = 2;

    /// <summary>Whether there are videos.</summary>
    public static bool debugEnable { get; set; }

    /// <summary>Whether whatever is shown succeeds.</summary>
    public static bool debugSucc { get; set; }

    public override void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack)
    {
        if (!debugEnable)
        {
            base.ShowRewardVideo(callBack);
            return;
        }
        Log.Info("Showing Debug RewardVideo ...");
        // The result is built when the delay ends, so debugSucc counts as it stands then, not as
        // it stood at the call.
        GlobalCtrl.I.DelayCallSimple(VideoSeconds, () =>
        {
            Log.Info("Finish Debug RewardVideo ...");
            callBack?.Invoke(new RewardVideoResultDto(RewardVideoEventType.REWARD, debugSucc));
        });
    }

    public override void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(debugSucc));

    public override void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(debugSucc));

    public override void ShowInterstitial(AdEvents.InterstitialCallBack? callBack) =>
        callBack?.Invoke(new InterstitialResultDto(InterstitialEventType.SHOW, debugSucc));
}
