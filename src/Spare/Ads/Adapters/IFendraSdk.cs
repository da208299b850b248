namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The maker's own way to ads on a phone.</summary>
public interface IFendraSdk
{
    void init(string appId, FendraAdListener listener, bool isDebug);

    void initRewardVideo(string id);

    void initOpenScreen(string id, int seconds, int orientation);

    void loadRewardVideo();

    void showRewardVideo();

    void showOpenScreen();
}
