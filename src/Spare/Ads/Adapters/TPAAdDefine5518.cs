namespace Yearlight.Spare.Ads.Adapters;

/// <summary>The ids of the channel 5518.</summary>
public sealed class TPAAdDefine5518 : TPAAdDefineDefault;
