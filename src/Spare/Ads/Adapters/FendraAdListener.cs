/*
 * Translates the SDK's event words into result objects by table lookup and passes them to the
 * callback waiting for that kind of ad. FendraAd stores a callback here before it starts the
 * matching action, and eventCallback takes it out again on the first word it knows. Each kind has
 * one slot, so storing a new callback replaces one still waiting.
 */
using Yearlight.Player.Ads;

namespace Yearlight.Spare.Ads.Adapters;

/// <summary>Puts the news of the maker's ads, which are words, into the game's own. Each who waits hears once.</summary>
public sealed class FendraAdListener
{
    private const string LoadFailed = "广告加载出错";

    private static readonly Dictionary<string, BaseAdResultDto> Starts = new()
    {
        ["success"] = new(true, "succ"),
        ["fail"] = new(false, "fail"),
    };

    /// <summary>
    /// Several words share one outcome: "complete", "click" and "reward" all report a successful
    /// REWARD. Keys match exactly, including case, as in "unLoaded".
    /// </summary>
    private static readonly Dictionary<string, RewardVideoResultDto> Videos = new()
    {
        ["loadError"] = new(RewardVideoEventType.ERROR, false, LoadFailed),
        ["error"] = new(RewardVideoEventType.ERROR, false, LoadFailed),
        ["showError"] = new(RewardVideoEventType.ERROR, false, LoadFailed),
        ["close"] = new(RewardVideoEventType.CLOSE, false),
        ["complete"] = new(RewardVideoEventType.REWARD, true),
        ["click"] = new(RewardVideoEventType.REWARD, true),
        ["reward"] = new(RewardVideoEventType.REWARD, true),
        ["cached"] = new(RewardVideoEventType.LOAD, true, "广告加载完成"),
        ["loaded"] = new(RewardVideoEventType.LOAD, true, "广告加载完成"),
        ["unLoaded"] = new(RewardVideoEventType.SHOW, false, "广告加载中..."),
    };

    private static readonly Dictionary<string, BaseAdResultDto> Splashes = new()
    {
        ["error"] = new(false, LoadFailed),
        ["loadTimeout"] = new(false, "广告加载超时"),
        ["closed"] = new(true),
    };

    private AdEvents.InitCallBack? _init;
    private AdEvents.RewardVideoCallBack? _video;
    private AdEvents.OpenScreenCallBack? _splash;

    public AdEvents.InitCallBack? initCallBack { set => _init = value; }
    public AdEvents.RewardVideoCallBack? rewardVideoCallBack { set => _video = value; }
    public AdEvents.OpenScreenCallBack? openScreenCallBack { set => _splash = value; }

    /// <param name="type">"Init", "RewardVideo" or "OpenScreen".</param>
    /// <param name="param">What happened.</param>
    public void eventCallback(string type, string param)
    {
        if (type == "Init" && Starts.TryGetValue(param, out BaseAdResultDto? start)) Interlocked.Exchange(ref _init, null)?.Invoke(start);
        // The exchange empties the slot before the callback runs, so the callback may store a
        // successor without losing it. After "reward" has been delivered, a following "close"
        // finds null and is dropped. An unknown word fails the lookup first and leaves the
        // callback waiting.
        if (type == "RewardVideo" && Videos.TryGetValue(param, out RewardVideoResultDto? video)) Interlocked.Exchange(ref _video, null)?.Invoke(video);
        if (type == "OpenScreen" && Splashes.TryGetValue(param, out BaseAdResultDto? splash)) Interlocked.Exchange(ref _splash, null)?.Invoke(splash);
    }
}
