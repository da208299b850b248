namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The edition for computers whose only ads are the house's own.</summary>
public sealed class PCAd : StubAd;
