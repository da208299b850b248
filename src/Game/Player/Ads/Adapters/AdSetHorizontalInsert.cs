namespace Yearlight.Player.Ads.Adapters;

/// <summary>The ad between two screens, and who waits for it.</summary>
public sealed class AdSetHorizontalInsert : IInsertAdListener
{
    private AdEvents.InterstitialCallBack? _callBack;

    public void Load() => AdSetAd.Sdk?.PreloadInsert(AdSetConfig.userId, AdSetConfig.POS_ID_Insert_Horizontal);

    public void Show(AdEvents.InterstitialCallBack? callBack)
    {
        _callBack = callBack;
        if (AdSetAd.Sdk is { } sdk) sdk.ShowInsert(this);
        else OnError("", "The game offers no ads.");
    }

    public void OnShow() => Report(new InterstitialResultDto(InterstitialEventType.SHOW, true));

    public void OnError(string errorCode, string errorMessage) => Report(new InterstitialResultDto(InterstitialEventType.ERROR, false, errorMessage));

    public void OnClose() => Load();

    private void Report(InterstitialResultDto result) => Interlocked.Exchange(ref _callBack, null)?.Invoke(result);
}
