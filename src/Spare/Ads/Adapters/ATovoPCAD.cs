namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The edition inside a web page, which shows ads by itself and hands in their end with <see cref="Yearlight.Player.Ads.AdsListener.onRewardVideo"/>.</summary>
public sealed class ATovoPCAD : StubAd
{
    /// <summary>The page hands over a save.</summary>
    public delegate void LoadSaveBack(string data);
}
