namespace Yearlight.Player.Ads.Adapters;

/// <summary>Hears of one video that pays.</summary>
public interface IRewardedAdListener
{
    void OnShow(string key) { }

    void OnError(string errorCode, string errorMessage);

    void OnClick() { }

    void OnClose(string key);

    void OnVideoEnd(string key) { }

    void OnVideoStart() { }

    void OnReward(string key, int arg);

    void OnServiceResponse(int code) { }
}
