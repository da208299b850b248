using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>Puts the designers' data together the way the game reads it: defaults filled in, lists of all fighters and stages.</summary>
public sealed class GameData(FighterLibrary fighters)
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    private static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Face(string id) => "face_" + id;

    public static string FightFace(string id) => "bar_" + id;

    public static string Avatar(string id) => "AVR_" + id;

    public static string Thumb(string id) => "stage_" + id;

    /// <summary>Every file of `content/data`, and the lists of fighters, assists and stages.</summary>
    public IEnumerable<Asset> All() =>
    [
        .. Directory.GetFiles(ContentFolder.In("data"), "*.json").Order(StringComparer.Ordinal)
            .Select(path => Asset.Json(Path.GetFileNameWithoutExtension(path), () => Bytes(Read(path)))),
        Asset.Json("FighterModel", () => Bytes(new JsonObject { ["_fighterParams"] = Bases("fighter") })),
        Asset.Json("FZModel", () => Bytes(new JsonObject { ["_fighters"] = Bases("assist") })),
        Asset.Json("MapModel", () => Bytes(new JsonObject { ["_maps"] = new JsonArray([.. StageLibrary.Ids.Select(Stage)]) })),
    ];

    /// <summary>What a fight needs to know of one fighter, besides its pictures.</summary>
    public IEnumerable<Asset> Fighter(string id) => [Asset.Json("definition", () => Bytes(Definition(id)))];

    private JsonArray Bases(string kind) => new([.. fighters.Ids.Select(Definition).Where(d => (string)d["kind"]! == kind)
        .Select(d => d["base"]!.DeepClone()).OrderBy(b => (int?)b["sort"] ?? 0)]);

    /// <summary>`definition.json` over what follows from the fighter's figure and its id.</summary>
    private JsonObject Definition(string id)
    {
        var fighter = fighters.Fighter(id);
        var definition = new JsonObject
        {
            ["kind"] = "fighter",
            ["base"] = new JsonObject
            {
                ["id"] = id,
                ["isInSelectList"] = true,
                ["fighterName"] = fighter.Name,
                ["seriesType"] = fighter.People,
                ["face"] = Face(id),
                ["faceFight"] = FightFace(id),
                ["avatar"] = Avatar(id),
            },
            ["asset"] = new JsonObject { ["prefab"] = id, ["BaseData"] = id },
        };
        string own = ContentFolder.In("fighters", id, "definition.json");
        if (File.Exists(own)) Merge(definition, Read(own).AsObject());
        return definition;
    }

    private static JsonObject Stage(string id, int number)
    {
        var stage = new JsonObject
        {
            ["id"] = id, ["isInSelectList"] = true, ["sort"] = number, ["thumb"] = Thumb(id),
        };
        string own = ContentFolder.In("stages", id, "map.json");
        if (File.Exists(own) && Read(own)["base"] is JsonObject written) Merge(stage, written);
        return stage;
    }

    private static JsonNode Read(string path)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(path), documentOptions: Reading)!;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{Path.GetRelativePath(ContentFolder.Path, path)}: {error.Message}");
        }
    }

    /// <summary>Objects are merged field by field; everything else replaces what was there.</summary>
    private static void Merge(JsonObject into, JsonObject from)
    {
        foreach (var (name, value) in from)
            if (value is JsonObject inner && into[name] is JsonObject known) Merge(known, inner);
            else into[name] = value?.DeepClone();
    }

    private static byte[] Bytes(JsonNode node) => JsonSerializer.SerializeToUtf8Bytes(node, Writing);
}
