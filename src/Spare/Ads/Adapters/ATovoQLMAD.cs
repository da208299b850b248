namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The web portal's edition for phones.</summary>
public sealed class ATovoQLMAD : StubAd;
