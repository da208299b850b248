using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Loop;

namespace Yearlight.App.Selection;

/// <summary>Reads who was picked while the player goes on choosing, so that the fight follows at once.</summary>
internal static class FetchAhead
{
    public static void Fighter(string id) => Read<FighterAssetParam>(id, static asset => asset.prefab).Report($"Reading {id} ahead");

    public static void Stage(string id) => Read<MapAssetParam>(id, static asset => asset.prefab).Report($"Reading {id} ahead");

    private static async Task Read<T>(string id, Func<T, Template?> look) where T : class
    {
        T? asset = await Task.Run(() => AssetIds.Find<T>(id));
        if (asset != null && look(asset) is { } template && GameHost.I.Find<IPictureStore>() is { } pictures) await pictures.Load(template.Build());
    }
}
