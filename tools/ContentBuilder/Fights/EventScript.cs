using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>
/// What a fighter's clips do, read from its `events.json`: patterns are filled in, and every clip names its groups by frame.
/// </summary>
public sealed partial class EventScript
{
    private const string Use = "use", Like = "like";

    private static readonly string[] Parts = [Like, "clips", "labels", "groups"];

    /// <summary>The lists of events, in the order in which the game goes through them.</summary>
    public static readonly string[] Lists =
    [
        "actionList", "moveList", "propertyList", "targetList", "effectList", "audioList", "playList", "inputList", "hitList",
        "bulletList", "fighterEffectList", "ownerList", "seniorList",
    ];

    private static readonly string[] OtherFields = ["conditionParamList", "elseParamList", "conditionLogicType", "advanceSet"];

    private readonly string _file;
    private readonly IReadOnlyDictionary<string, Move> _clips;
    private readonly JsonObject _patterns;
    private readonly JsonObject _own;
    private readonly Dictionary<string, JsonObject> _groups = [];
    private readonly List<Marker> _markers = [];

    /// <param name="clips">Tell when the fighter's clips strike.</param>
    /// <param name="text">The fighter's `events.json`.</param>
    /// <param name="patterns">The groups that all fighters share.</param>
    public EventScript(string fighter, IReadOnlyDictionary<string, Move> clips, JsonObject text, JsonObject patterns)
    {
        _clips = clips;
        _file = $"fighters/{fighter}/events.json";
        _patterns = patterns;
        if (text.Select(part => part.Key).Except(Parts).FirstOrDefault() is { } unknown)
            throw Error(unknown, $"there is no such part; there are {string.Join(", ", Parts)}");
        _own = Part(text, "groups");
        foreach (var (clip, frames) in Part(text, "clips"))
            foreach (var (frame, content) in frames as JsonObject ?? throw Error(clip, "has to be an object with frames"))
                ReadFrame(clip, Frame(clip, frame), content);
        foreach (var (clip, labels) in Part(text, "labels"))
            foreach (var (label, frame) in labels!.AsObject()) Labels.Add(new(clip, Frame(clip, frame!.ToString()), label));
    }

    /// <summary>All groups that something names, by their ids.</summary>
    public IReadOnlyDictionary<string, JsonObject> Groups => _groups;

    /// <summary>Which group goes off in which frame, in the order written.</summary>
    public IReadOnlyList<Marker> Markers => _markers;

    /// <summary>Names of frames.</summary>
    public List<Marker> Labels { get; } = [];

    public static EventScript Read(string fighter, IReadOnlyDictionary<string, Move> clips) =>
        new(fighter, clips, ReadText(fighter, clips, []), Part(JsonText.Read("fighters", "shared", "events.json"), "groups"));

    public InvalidDataException Error(string place, string what) => new($"{_file}: {place}: {what}");

    /// <summary>The file over the one it is like; a clip written again replaces the other's, and moves that only the other has are left out.</summary>
    private static JsonObject ReadText(string fighter, IReadOnlyDictionary<string, Move> clips, string[] above)
    {
        var own = JsonText.Read("fighters", fighter, "events.json");
        if ((string?)own[Like] is not { } model) return own;
        if (above.Contains(model)) throw new InvalidDataException($"fighters/{fighter}/events.json: is like itself");
        if (!File.Exists(ContentFolder.In("fighters", model, "events.json")))
            throw new InvalidDataException($"fighters/{fighter}/events.json: is like '{model}', who has no events.json");
        var text = ReadText(model, clips, [.. above, fighter]);
        foreach (string foreign in Part(text, "clips").Select(clip => clip.Key).Where(clip => !clips.ContainsKey(clip)).ToList()) Part(text, "clips").Remove(foreign);
        foreach (string part in own.Select(part => part.Key).Where(part => part != Like))
        {
            if (text[part] is not JsonObject known) text[part] = known = [];
            foreach (var (name, value) in Part(own, part)) known[name] = value?.DeepClone();
        }
        return text;
    }

    private static JsonObject Part(JsonObject text, string name) => text[name] as JsonObject ?? [];

    /// <summary>A number, or a moment of the drawn move: "strike", "strike2+3", "end-1".</summary>
    private int Frame(string clip, string text)
    {
        if (int.TryParse(text, out int frame)) return frame;
        var moment = MomentForm().Match(text);
        if (!moment.Success) throw Error(clip, $"'{text}' is no frame: write a number, \"strike\", \"strike2+3\" or \"end-1\"");
        int shift = moment.Groups["shift"] is { Success: true } written ? int.Parse(written.Value) : 0;
        var move = _clips.GetValueOrDefault(clip) ?? throw Error(clip, "there is no such move");
        if (moment.Groups["end"].Success) return move.Frames + shift;
        int number = moment.Groups["number"] is { Length: > 0 } given ? int.Parse(given.Value) : 1;
        int[] strikes = [.. move.Hits.Select(hit => hit.From).Distinct().Order()];
        return number <= strikes.Length ? strikes[number - 1] + shift
            : throw Error(clip, $"'{text}': the move strikes {strikes.Length} times; its `hit` lines in moves.txt say when");
    }

    [GeneratedRegex(@"^(?:(?<end>end)|strike(?<number>\d*))(?<shift>[+-]\d+)?$")]
    private static partial Regex MomentForm();

    private void ReadFrame(string clip, int frame, JsonNode? content)
    {
        var entries = content is JsonArray list ? list.ToArray() : [content];
        for (int i = 0; i < entries.Length; i++)
        {
            string id = i == 0 ? $"{clip}@{frame}" : $"{clip}@{frame}.{i + 1}";
            if (entries[i] is JsonObject written) Add(id, written);
            else id = Named(id, (string?)entries[i] ?? throw Error(id, "is empty"));
            _markers.Add(new(clip, frame, id));
        }
    }

    /// <summary>Makes sure that the named group is there.</summary>
    private string Named(string place, string name)
    {
        if (!_groups.ContainsKey(name)) Add(name, Pattern(place, name));
        return name;
    }

    private void Add(string id, JsonObject written)
    {
        var flat = Fill(id, written, []);
        var actions = new JsonObject();
        var group = new JsonObject { ["id"] = id, ["paramList"] = actions };
        foreach (var (name, value) in flat)
            if (Lists.Contains(name)) actions[name] = value?.DeepClone();
            else if (OtherFields.Contains(name)) group[name] = value?.DeepClone();
            else throw Error(id, $"'{name}' is no list of events; there are {string.Join(", ", Lists)}");
        LeaveGaugesOut(group["conditionParamList"]);
        _groups[id] = group;
        foreach (var nested in NestedIds(group).Where(n => !n.Contains('@'))) Named(id, nested);
    }

    /// <summary>A range that nobody has written would ask for a gauge of exactly 0.</summary>
    private static void LeaveGaugesOut(JsonNode? conditions)
    {
        foreach (string list in new[] { "stateList", "targetList", "ownerList" })
            foreach (var condition in (conditions?[list] as JsonArray ?? []).OfType<JsonObject>())
                foreach (string range in new[] { "hpRange", "qiRange", "energyRange" }) condition[range] ??= new JsonArray(-1, -1);
    }

    /// <summary>A group and all groups that it runs, each once.</summary>
    public IReadOnlyList<string> WithNested(string id)
    {
        var ids = new List<string> { id };
        for (int i = 0; i < ids.Count; i++)
            ids.AddRange(NestedIds(_groups[ids[i]]).Where(next => !ids.Contains(next) && _groups.ContainsKey(next)));
        return ids;
    }

    /// <summary>The enabled events of one list, also those that come when the conditions fail.</summary>
    public static IEnumerable<JsonObject> Events(JsonObject group, string list) =>
        new[] { group["paramList"], group["elseParamList"] }.OfType<JsonObject>()
            .SelectMany(lists => lists[list] as JsonArray ?? []).OfType<JsonObject>().Where(e => (bool?)e["Enable"] != false);

    /// <summary>The ids that `seniorList` entries run.</summary>
    public static IEnumerable<string> NestedIds(JsonObject group) =>
        Events(group, "seniorList").SelectMany(senior => senior["eventParamGroups"] as JsonArray ?? []).OfType<JsonObject>()
            .Select(nested => (string?)nested["id"] ?? "");

    private JsonObject Fill(string place, JsonObject written, string[] above)
    {
        if ((string?)written[Use] is not { } name) return written;
        bool changesShared = written == _own[name] && _patterns[name] is JsonObject;
        if (above.Contains(name) && !changesShared) throw Error(place, $"the pattern '{name}' uses itself");
        var pattern = changesShared ? _patterns[name]!.AsObject() : Pattern(place, name);
        var filled = Fill(place, pattern, [.. above, name]).DeepClone().AsObject();
        var own = written.DeepClone().AsObject();
        own.Remove(Use);
        JsonText.Merge(filled, own);
        return filled;
    }

    private JsonObject Pattern(string place, string name) => _own[name] as JsonObject ?? _patterns[name] as JsonObject
        ?? throw Error(place, $"there is no group '{name}', neither in this file nor in fighters/shared/events.json");

    /// <param name="Name">A group's id, or a label.</param>
    public readonly record struct Marker(string Clip, int Frame, string Name);
}
