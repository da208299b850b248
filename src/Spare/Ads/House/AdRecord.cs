namespace Yearlight.Spare.Ads.House;

/// <summary>An ad on this machine.</summary>
public sealed class AdRecord
{
    public string adId { get; set; } = "";

    /// <summary>Unix seconds.</summary>
    public long downloadTimestamp { get; set; }

    public List<AdAssetRecord> assets { get; set => field = value ?? []; } = [];
}
