namespace Yearlight.Player.Ads.Analytics;

/// <summary>Where counted events go. The game offers none, so they stay in its log.</summary>
public interface IAnalyticsSdk
{
    void Start(string appKey, string channel);

    void Record(string eventId);
}
