namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The web portal's edition for phones.</summary>
public sealed class ATovoQLMAD : StubAd
{
    public bool isDebug { get; set; }

    /// <summary>This portal shows no short messages.</summary>
    public void debugToast(string msg) { }
}
