using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>Everything that decides how a fighter fights: its definition, its clips' times and markers, its events and areas.</summary>
public sealed class FightData
{
    public const int FramesPerSecond = 30;

    public FightData(string id, IEnumerable<(Move Move, ClipAreas Areas)> clips, EventScript script, JsonObject definition)
    {
        (Id, Script, Definition) = (id, script, definition);
        Clips = clips.ToDictionary(c => c.Move.Name, c => c.Move);
        Areas = clips.ToDictionary(c => c.Move.Name, c => c.Areas);
    }

    /// <summary>The data of a drawn figure, or of a helper that is only a film.</summary>
    public static FightData Read(FighterLibrary fighters, string id)
    {
        if (FilmHelper.Ids.Contains(id))
        {
            var helper = new FilmHelper(id);
            return new(id, [(helper.Move, helper.Areas)], EventScript.Read(id, new Dictionary<string, Move> { [FilmHelper.Clip] = helper.Move }),
                ReadDefinition(id, id, "SELLUM"));
        }
        var (figure, clips) = (fighters.Fighter(id), fighters.Moves(id).Moves);
        return new(id, [.. clips.Values.Select(m => (m, new ClipAreas(figure, m)))], EventScript.Read(id, clips),
            ReadDefinition(id, figure.Name, figure.People)) { Figure = figure };
    }

    public string Id { get; }

    public EventScript Script { get; }

    /// <summary>"fighter", "assist" or "effect".</summary>
    public string Kind => (string)Definition["kind"]!;

    /// <summary>Nothing for a helper that is only a film.</summary>
    public Fighter? Figure { get; private init; }

    /// <summary>Where each clip hits and can be hit.</summary>
    public IReadOnlyDictionary<string, ClipAreas> Areas { get; }

    public IReadOnlyDictionary<string, Move> Clips { get; }

    /// <summary>`definition.json` over what follows from the fighter's figure and its id.</summary>
    public JsonObject Definition { get; }

    /// <summary>The events of one list in a clip, by frame; also those that come only under conditions or through nested groups.</summary>
    public IEnumerable<ClipEvent> EventsOf(string clip, string list) => Script.Markers.Where(m => m.Clip == clip)
        .OrderBy(m => m.Frame).SelectMany(m => Script.WithNested(m.Name).SelectMany(id =>
            EventScript.Events(Script.Groups[id], list).Select(e => new ClipEvent(m.Frame, id, e))));

    /// <summary>What the game loads for the fight itself; it needs no pictures.</summary>
    public IEnumerable<Asset> Assets() =>
    [
        Asset.Json("definition", () => JsonText.Bytes(WithAreas())),
        Asset.Json("clips", () => JsonText.Bytes(ClipList())),
        Asset.Json("events", () => JsonText.Bytes(Events())),
    ];

    /// <summary>A `FighterEventSysModel`.</summary>
    public JsonObject Events() => new()
    {
        ["eventParams"] = new JsonArray([.. Script.Groups.Values.Select(g => g.DeepClone())]),
        ["frameDefines"] = new JsonArray([.. Script.Labels.Select(l =>
            (JsonNode)new JsonObject { ["id"] = LabelId(l), ["frameLabel"] = l.Name })]),
        ["frameAreas"] = new JsonArray([.. Areas.Values.Select(a => (JsonNode)a.ToJson())]),
    };

    private static string LabelId(EventScript.Marker label) => $"{label.Clip}:{label.Name}";

    /// <summary>
    /// A helper plays the first clip it has and leaves after it, so it gets only those that its definition names; a fighter has all.
    /// </summary>
    private IEnumerable<Move> FightClips => Kind == "fighter" ? Clips.Values
        : (Definition["clips"] as JsonArray)?.Select(name => Clips[(string)name!]) ?? [Clips["call"]];

    private JsonArray ClipList() => new([.. FightClips.Select(move =>
    {
        var clip = new JsonObject
        {
            ["name"] = move.Name, ["fps"] = FramesPerSecond, ["frames"] = move.Frames, ["loops"] = move.Loops,
        };
        var markers = Script.Markers.Where(m => m.Clip == move.Name).Select(m => Marker(m.Frame, "doEvent", m.Name))
            .Concat(Script.Labels.Where(l => l.Clip == move.Name).Select(l => Marker(l.Frame, "doDefine", LabelId(l))));
        clip["markers"] = new JsonArray([.. markers]);
        return (JsonNode)clip;
    })]);

    private static JsonNode Marker(int frame, string function, string parameter) => new JsonObject { ["at"] = frame, [function] = parameter };

    private static JsonObject ReadDefinition(string id, string name, string people)
    {
        var definition = new JsonObject
        {
            ["kind"] = "fighter",
            ["base"] = new JsonObject
            {
                ["id"] = id,
                ["isInSelectList"] = true,
                ["fighterName"] = name,
                ["seriesType"] = people,
                ["face"] = AssetNames.Face(id),
                ["avatar"] = AssetNames.Avatar(id),
            },
            ["asset"] = new JsonObject { ["prefab"] = id },
        };
        JsonText.Merge(definition, JsonText.Read("fighters", id, "definition.json"));
        string kind = (string)definition["kind"]!;
        if (kind == "fighter") definition["base"]!["faceFight"] ??= AssetNames.FightFace(id);
        if (kind == "effect") definition.Remove("base");
        else definition["asset"]!["BaseData"] = id;
        return definition;
    }

    private JsonObject WithAreas()
    {
        var definition = Definition.DeepClone().AsObject();
        definition["areas"] = new UsualAreas(this).ToJson();
        definition["aiGroup"] = new Sensing(this).ToJson();
        return definition;
    }
}
