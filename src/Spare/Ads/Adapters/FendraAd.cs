/*
 * Forwards ad requests to an IFendraSdk and gets the outcomes back through one FendraAdListener.
 * Init must come first: only a successful "Init" event leads to OnStarted, which opens the gate
 * that Started checks and registers the ad ids. Until then, show requests are refused at once
 * through their callback and LoadRewardVideo does nothing. Feed and interstitial ads are refused
 * in any state.
 */
using Yearlight.Player.Ads;

namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The maker's own ads. They can be used once they have started.</summary>
/// <param name="getSdk">Finds the way to them; it may fail.</param>
/// <param name="ids">The ids under which the game is known there.</param>
public sealed class FendraAd(Func<IFendraSdk?> getSdk, FendraAd.Ids ids) : IAd
{
    private const int SplashSeconds = 5, Landscape = 1;
    private const string NotStarted = "not init";

    private readonly FendraAdListener _listener = new();
    private bool _initSuccess;

    private IFendraSdk? Started => _initSuccess ? Instance : null;

    /// <summary>
    /// Asks getSdk anew at each use and turns an exception into null, so callers have just one
    /// failure case to handle.
    /// </summary>
    private IFendraSdk? Instance
    {
        get
        {
            try
            {
                return getSdk();
            }
            catch (Exception failure)
            {
                Log.Error(failure.Message);
                return null;
            }
        }
    }

    public void Init(AdEvents.InitCallBack? callBack)
    {
        _initSuccess = false;
        // Set before init is called, so that an answer arriving during that call already finds its
        // receiver.
        _listener.initCallBack = result => OnStarted(result, callBack);
        try
        {
            // Calls getSdk directly instead of Instance, so that the message of a failure reaches
            // the callback too.
            IFendraSdk sdk = getSdk() ?? throw new InvalidOperationException("The maker's ads are not there.");
            sdk.init(ids.App, _listener, isDebug: false);
        }
        catch (Exception failure)
        {
            Log.Error("Starting the maker's ads", failure);
            callBack?.Invoke(new BaseAdResultDto(false, failure.Message));
        }
    }

    public void LoadRewardVideo() => Started?.loadRewardVideo();

    public void ShowRewardVideo(AdEvents.RewardVideoCallBack? callBack)
    {
        if (Started is not { } sdk)
        {
            // Two causes end here: not started yet, or started but the SDK can no longer be had.
            // _initSuccess tells them apart for the message.
            callBack?.Invoke(new RewardVideoResultDto(RewardVideoEventType.SHOW, false, _initSuccess ? "广告状态异常" : NotStarted));
            return;
        }
        _listener.rewardVideoCallBack = callBack;
        sdk.showRewardVideo();
    }

    public void ShowOpenScreen(AdEvents.OpenScreenCallBack? callBack)
    {
        if (Started is not { } sdk)
        {
            callBack?.Invoke(new BaseAdResultDto(false, NotStarted));
            return;
        }
        _listener.openScreenCallBack = callBack;
        sdk.showOpenScreen();
    }

    public void ShowExpressFeed(AdEvents.ExpressFeedCallBack? callBack) => callBack?.Invoke(new BaseAdResultDto(false));

    public void CloseExpressFeed() { }

    public void ShowInterstitial(AdEvents.InterstitialCallBack? callBack) =>
        callBack?.Invoke(new InterstitialResultDto(InterstitialEventType.SHOW, false));

    private void OnStarted(BaseAdResultDto result, AdEvents.InitCallBack? callBack)
    {
        if (result.success && Instance is { } sdk)
        {
            _initSuccess = true;
            sdk.initRewardVideo(ids.RewardVideo);
            sdk.initOpenScreen(ids.Splash, SplashSeconds, Landscape);
        }
        callBack?.Invoke(result);
    }

    public sealed record Ids(string App, string RewardVideo, string Splash);
}
