namespace Yearlight.Player.Ads.Adapters;

/// <summary>Hears whether ads could be started.</summary>
public interface IAdStartListener
{
    void OnError(string message);

    void OnSuccess();
}
