using Yearlight.Platform.Storage;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Ads;

namespace Yearlight.Spare.Ads.House;

/// <summary>Shows ads of the house that the game service lists. Nothing is asked for unless the player has set a server.</summary>
public sealed class PCAdView : UiNode
{
    private readonly AdAssetManager assetManager = new(GameHost.I.Get<DataFolder>());
    private readonly RewardImageAd imageAd;
    private readonly RewardVideoAd videoAd = new();
    private List<AdConfig> adsConfigList = [];
    private AdConfig? _currentAd;

    public PCAdView() => imageAd = Add(new RewardImageAd().Filling());

    /// <summary>Asks for the list.</summary>
    public async Task init(AdEvents.InitCallBack? callBack)
    {
        RequestAnswer<List<AdConfig>> answer = await OLRequest.I.pcAds<AdConfig>();
        adsConfigList = answer.result ?? [];
        callBack?.Invoke(new BaseAdResultDto(adsConfigList.Count > 0));
    }

    /// <summary>Chooses one of them and brings its files.</summary>
    public async Task loadAd()
    {
        if (ListUtils.GetRandomInList(adsConfigList) is not { } ad) return;
        _currentAd = ad;
        assetManager.Initialize(ad);
        await assetManager.DownloadAllAssets();
    }

    public void showAd()
    {
        if (_currentAd == null) return;
        List<string> paths = [.. assetManager.GetAdAssetPaths(_currentAd.adId).Values];
        if (paths.Count == 0) return;
        if (_currentAd.adType == AdConfig.Pictures) imageAd.Show(paths);
        else videoAd.Show(paths[0]);
    }

    protected override void Destroyed() => assetManager.Dispose();
}
