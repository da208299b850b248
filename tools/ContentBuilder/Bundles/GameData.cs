using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>The tables of the whole game, and the lists of everything that can be chosen.</summary>
public sealed class GameData(IReadOnlyList<FightData> fighters)
{
    /// <summary>Every file of `content/data`, and the lists of fighters, assists and stages.</summary>
    public IEnumerable<Asset> All() =>
    [
        .. Directory.GetFiles(ContentFolder.In("data"), "*.json").Order(StringComparer.Ordinal).Select(path => Path.GetFileName(path))
            .Select(file => Asset.Json(Path.GetFileNameWithoutExtension(file), () => JsonText.Bytes(JsonText.Read("data", file)))),
        Asset.Json("FighterModel", () => JsonText.Bytes(new JsonObject { ["_fighterParams"] = Bases("fighter") })),
        Asset.Json("FZModel", () => JsonText.Bytes(new JsonObject { ["_fighters"] = Bases("assist") })),
        Asset.Json("MapModel", () => JsonText.Bytes(new JsonObject { ["_maps"] = new JsonArray([.. StageLibrary.Ids.Select(Stage)]) })),
    ];

    private JsonArray Bases(string kind) => new([.. fighters.Where(f => f.Kind == kind).Select(f => f.Definition["base"]!)
        .OrderBy(b => (int?)b["sort"] ?? 0).Select(b => b.DeepClone())]);

    private static JsonObject Stage(string id, int number)
    {
        var stage = new JsonObject
        {
            ["id"] = id, ["isInSelectList"] = true, ["sort"] = number, ["thumb"] = AssetNames.Thumb(id),
        };
        if (JsonText.Read("stages", id, "map.json")["base"] is JsonObject written) JsonText.Merge(stage, written);
        return stage;
    }
}
