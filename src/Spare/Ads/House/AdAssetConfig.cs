namespace Yearlight.Spare.Ads.House;

/// <summary>One file of an ad: where it lies, and where its MD5 can be read. Without that it is not checked.</summary>
public sealed class AdAssetConfig
{
    public string assetId { get; set; } = "";
    public string assetUrl { get; set; } = "";
    public string assetMD5 { get; set; } = "";
}
