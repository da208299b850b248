using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The ids of ads that are bought elsewhere: each way to the player has its own set, written where the game is published.</summary>
public static class TPAAdDefine
{
    /// <summary>The set in force.</summary>
    public static ITPAAdDefine Current { get; private set; } = new TPAAdDefineDefault();

    public static void InitCurrent()
    {
        Current = createCurrent();
        Log.Info("TPAAdDefine.InitCurrent -> " + Current.GetType().FullName);
    }

    public static ITPAAdDefine createCurrent() =>
        AnalyticsService.I.GetChannel() == AnalyticsChannel.A5518 ? new TPAAdDefine5518() : new TPAAdDefineDefault();
}
