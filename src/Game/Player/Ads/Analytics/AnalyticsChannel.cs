namespace Yearlight.Player.Ads.Analytics;

/// <summary>How this copy of the game reached the player.</summary>
public enum AnalyticsChannel
{
    Default = 0,
    Master = 1,
    RavenQuay = 2,
    Tolmi = 3,
    A5518 = 4,
    A611 = 5,
    DorvaDorva = 6,
    MINI_TOVO = 7,
}
