namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The usual ids; the desktop edition buys no ads.</summary>
public class TPAAdDefineDefault : ITPAAdDefine
{
    public string AppId => "";
    public string AppName => "岁灯";
    public virtual string SplashAdId => "";
    public virtual string ExpressFeedAdId => "";
    public virtual string RewardVideoId => "";
    public virtual string FullScreenAdId => "";
}
