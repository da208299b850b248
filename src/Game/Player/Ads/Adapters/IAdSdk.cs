namespace Yearlight.Player.Ads.Adapters;

/// <summary>What really puts ads on the screen. It reports to the listeners, on any thread.</summary>
public interface IAdSdk
{
    void Start(string userId, string appKey, IAdStartListener listener);

    void PreloadRewarded(string userId, string positionId);

    void ShowRewarded(string userId, IRewardedAdListener listener);

    void PreloadInsert(string userId, string positionId);

    void ShowInsert(IInsertAdListener listener);
}
