using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Stages;
using Yearlight.Engine.Assets;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>The tables of the whole game, and the lists of everything that can be chosen.</summary>
public sealed class GameData(IReadOnlyList<FightData> fighters)
{
    /// <summary>Every file of `content/data`, and the lists of fighters, assists and stages.</summary>
    public IEnumerable<Asset> All() =>
    [
        .. Directory.GetFiles(ContentFolder.In("data"), "*.json").Order(StringComparer.Ordinal).Select(path => Path.GetFileName(path))
            .Select(file => Asset.Json(Path.GetFileNameWithoutExtension(file), () => JsonText.Bytes(JsonText.Read("data", file)))),
        Asset.Json(ContentFormat.Asset, static () => JsonText.Bytes(ContentFormat.Number)),
        Asset.Json("FighterModel", () => JsonText.Bytes(new JsonObject { ["_fighterParams"] = Bases("fighter") })),
        Asset.Json("FZModel", () => JsonText.Bytes(new JsonObject { ["_fighters"] = Bases("assist") })),
        Asset.Json("MapModel", () => JsonText.Bytes(new JsonObject { ["_maps"] = new JsonArray([.. StageLibrary.Ids.Select(id => Map(id)["base"]!.DeepClone())]) })),
    ];

    private JsonArray Bases(string kind) => new([.. fighters.Where(f => f.Kind == kind).Select(f => f.Definition["base"]!)
        .OrderBy(b => (int?)b["sort"] ?? 0).Select(b => b.DeepClone())]);

    /// <summary>A stage's `map.json`, with what the menus and the fight want to know of it filled in.</summary>
    public static JsonObject Map(string id)
    {
        var map = JsonText.Read("stages", id, "map.json");
        var shown = new JsonObject { ["id"] = id, ["isInSelectList"] = true, ["thumb"] = AssetNames.Thumb(id) };
        if (map["base"] is JsonObject written) JsonText.Merge(shown, written);
        map["base"] = shown;
        map["asset"] = new JsonObject { ["mapName"] = shown["mapName"]?.DeepClone(), ["prefab"] = id, ["BGM"] = map["music"]?.DeepClone() };
        return map;
    }
}
