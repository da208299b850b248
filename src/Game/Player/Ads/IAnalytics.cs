namespace Yearlight.Player.Ads;

/// <summary>Counts what is used in the game.</summary>
public interface IAnalytics
{
    void OnEvent(string eventId);
}
