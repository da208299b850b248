using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;

namespace Yearlight.Engine.Assets;

/// <summary>Where bundles lie, and what a fight needs of a chosen fighter, assist or stage.</summary>
public static class ResUtils
{
    private const string PACKAGE_AB_SUFFIX = Bundle.Extension;

    private static string? _packFloder;

    public static string getPackageABFloder() => _packFloder ??= Path.Combine(ContentFolder.Find() ?? "content", "packageAB");

    public static string getABUrl(string fileName) => getPackageABFloder() + "/" + fileName + PACKAGE_AB_SUFFIX;

    /// <summary>Takes the bundles from another folder; none goes back to the usual one.</summary>
    public static void SetPackFloder(string? v) => _packFloder = v;

    /// <summary>Shared by everybody who chose the fighter: the last caller's definition is the one it carries.</summary>
    public static FighterAssetParam? GetFighterAsset(FighterBaseParam param)
    {
        FighterAssetParam? asset = AssetIds.Find<FighterAssetParam>(param.id);
        if (asset != null) asset.BaseData = param;
        return asset;
    }

    public static FZAssetParam? GetFZAsset(FZBaseParam param)
    {
        FZAssetParam? asset = AssetIds.Find<FZAssetParam>(param.id);
        if (asset != null) asset.BaseData = param;
        return asset;
    }

    public static MapAssetParam? GetMapAsset(MapBaseParam param)
    {
        MapAssetParam? asset = AssetIds.Find<MapAssetParam>(param.id);
        if (asset != null) asset.BaseData = param.CloneRunVO();
        return asset;
    }

    public static BGMAssetParam? GetBGMAsset(string bgmId) => ResourceManager.getAudioFromAB<BGMAssetParam>(bgmId);
}
