namespace Yearlight.Spare.Ads.House;

/// <summary>One ad of the house, as the game service lists it.</summary>
public sealed class AdConfig
{
    public const int Pictures = 1;

    public string adId { get; set; } = "";
    public string fallbackFilePath { get; set; } = "";

    /// <summary><see cref="Pictures"/>, or else a video.</summary>
    public int adType { get; set; }

    public string linkUrl { get; set; } = "";
    public string title { get; set; } = "";
    public string content { get; set; } = "";
    public List<AdAssetConfig> assetConfigs { get; set => field = value ?? []; } = [];
}
