namespace Yearlight.Spare.Ads.House;

/// <summary>A file of an ad as it was when it came.</summary>
public sealed class AdAssetRecord
{
    public string assetId { get; set; } = "";
    public string localPath { get; set; } = "";
    public long fileSize { get; set; }

    /// <summary>Lower-case hexadecimal digits.</summary>
    public string md5 { get; set; } = "";
}
