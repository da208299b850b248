namespace Yearlight.Player.Ads.Analytics;

/// <summary>Counts what is used in the game. Its failures never reach the player.</summary>
public sealed class AnalyticsService : IAnalytics
{
    /// <summary>Names the game's key where events are collected, in the environment.</summary>
    public const string KeyVariable = "YEARLIGHT_ANALYTICS_KEY";

    private const string Master = "master";

    private AnalyticsChannel _channel;

    private AnalyticsService() { }

    public static AnalyticsService I => GameHost.I.Own(static () => new AnalyticsService());

    private static IAnalyticsSdk? Sdk => GameHost.I.Find<IAnalyticsSdk>();

    public void Init(AnalyticsChannel channel)
    {
        _channel = channel;
        Log.Info("AnalyticsService.Init :: " + getChannelName());
        Try(() => Sdk?.Start(Environment.GetEnvironmentVariable(KeyVariable) ?? "", getChannelName()), "初始化统计失败！");
    }

    public AnalyticsChannel GetChannel() => _channel;

    public string getChannelName() => _channel switch
    {
        AnalyticsChannel.RavenQuay => "ravenquay",
        AnalyticsChannel.Tolmi => "tolmi",
        AnalyticsChannel.A5518 => "5518",
        AnalyticsChannel.A611 => "611",
        AnalyticsChannel.DorvaDorva => "dorvadorva",
        AnalyticsChannel.MINI_TOVO => "mini_tovo",
        _ => Master,
    };

    /// <param name="eventId">One of <see cref="AnalyticsEvent"/>.</param>
    public void OnEvent(string eventId)
    {
        Log.Info("Event: " + eventId);
        Try(() => Sdk?.Record(eventId), "统计事件 Error！");
    }

    private static void Try(Action call, string complaint)
    {
        try
        {
            call();
        }
        catch (Exception failure)
        {
            Log.Warning($"{complaint} {failure.Message}");
        }
    }
}
