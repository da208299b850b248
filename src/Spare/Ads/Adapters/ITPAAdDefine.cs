namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The ids under which one edition buys its ads.</summary>
public interface ITPAAdDefine
{
    string AppId { get; }
    string AppName { get; }
    string SplashAdId { get; }
    string ExpressFeedAdId { get; }
    string RewardVideoId { get; }
    string FullScreenAdId { get; }
}
