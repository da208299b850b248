using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Platform.Assets;

namespace Yearlight.Fixtures;

/// <summary>The game's own fighters, out of the built content.</summary>
public static class ContentFighters
{
    public static readonly string[] Everybody = ["raskel", "borum", "ysra", "nerin", "tavo", "morv", "sellum", "tikka"];

    /// <summary>Two of them on a bare stage, tuned as the game is.</summary>
    public static HeadlessFight Fight(string left, string right)
    {
        GameAssets.Install();
        GameConfigModel? tuning = Bundles.Find("gamedata")?.Has<TextAsset>("GameConfigModel") == true
            ? Bundles.Find("gamedata")!.Get<GameConfigModel>("GameConfigModel")
            : null;
        EffectCtrl.DEFINE = Bundles.Find("gamedata")?.Has<TextAsset>("effectDefine") == true ? AssetIds.Find<EffectDefine>("effectDefine") : null;
        return new HeadlessFight(Find(left), Find(right), tuning);
    }

    private static FighterAssetParam Find(string id) => AssetIds.Find<FighterAssetParam>(id)
        ?? throw new InvalidOperationException($"There is no fighter \"{id}\" in the built content. Build it first: see content/README.md.");
}
