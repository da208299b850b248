using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>
/// Builds trees out of text: {"selector": [ ... ]}, {"sequence": [ ... ]} or {"task": "Name", "field": value}.
/// The outermost node may bring "branches", a map of trees; a name in place of a node stands for a copy of that branch.
/// {"not": node} turns an answer round. {"bothSides": node} is the node or else its mirror image, in which left is right.
/// Each call makes new tasks; an unknown task, field or branch is an error here, never in the fight.
/// </summary>
public sealed class TreeLoader
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly Dictionary<string, Type> _tasks = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> _mirrored = new(StringComparer.Ordinal);

    private readonly JsonSerializerOptions _fields = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>Makes a task known under its type's name.</summary>
    public TreeLoader Register<T>() where T : TreeTask, new()
    {
        _tasks.Add(typeof(T).Name, typeof(T));
        return this;
    }

    /// <summary>Two words that change places in a mirror image, wherever a task's field has one of them as its value.</summary>
    public TreeLoader Mirror(string word, string other)
    {
        _mirrored.Add(word, other);
        _mirrored.Add(other, word);
        return this;
    }

    /// <exception cref="FormatException">The text is no tree; the message names the place.</exception>
    public TreeTask Load(string name, string text)
    {
        try
        {
            JsonNode? tree = JsonNode.Parse(text, documentOptions: Reading);
            var branches = new JsonObject();
            if (tree is JsonObject whole && whole["branches"] is JsonObject named)
            {
                whole.Remove("branches");
                branches = named;
            }
            return new Builder(this, branches).Build(tree);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            throw new FormatException($"Behaviour tree \"{name}\": {failure.Message}", failure);
        }
    }

    private static string Place(JsonNode? node) => node == null ? "an empty place" : node.GetPath();

    /// <summary>Builds one tree.</summary>
    private sealed class Builder(TreeLoader words, JsonObject branches)
    {
        private readonly Stack<string> _inside = new();
        private bool _isMirrored;

        public TreeTask Build(JsonNode? node) => node switch
        {
            JsonObject { Count: 1 } tree when tree["selector"] is JsonArray children => new Selector(BuildAll(children)),
            JsonObject { Count: 1 } tree when tree["sequence"] is JsonArray children => new Sequence(BuildAll(children)),
            JsonObject { Count: 1 } tree when tree["not"] is { } child => new Inverter(Build(child)),
            JsonObject { Count: 1 } tree when tree["bothSides"] is { } side => new Selector([Build(side), BuildMirrored(side)]),
            JsonObject leaf when leaf["task"] is JsonValue => BuildTask(leaf),
            JsonValue name when name.GetValueKind() == JsonValueKind.String => BuildBranch(name),
            _ => throw new JsonException($"{Place(node)} is neither a selector, a sequence, a task nor a branch."),
        };

        private TreeTask[] BuildAll(JsonArray children) => [.. children.Select(Build)];

        private TreeTask BuildMirrored(JsonNode side)
        {
            _isMirrored = !_isMirrored;
            TreeTask tree = Build(side);
            _isMirrored = !_isMirrored;
            return tree;
        }

        private TreeTask BuildBranch(JsonValue place)
        {
            var name = place.GetValue<string>();
            if (branches[name] is not { } branch) throw new JsonException($"{Place(place)} names an unknown branch \"{name}\".");
            if (_inside.Contains(name)) throw new JsonException($"Branch \"{name}\" contains itself.");
            _inside.Push(name);
            TreeTask tree = Build(branch);
            _inside.Pop();
            return tree;
        }

        private TreeTask BuildTask(JsonObject leaf)
        {
            var name = leaf["task"]!.GetValue<string>();
            if (!words._tasks.TryGetValue(name, out Type? type)) throw new JsonException($"{Place(leaf)} names an unknown task \"{name}\".");
            var fields = new JsonObject(leaf.Where(static field => field.Key != "task").Select(field => KeyValuePair.Create(field.Key, Seen(field.Value))));
            try
            {
                return (TreeTask)fields.Deserialize(type, words._fields)!;
            }
            catch (JsonException failure)
            {
                throw new JsonException($"{Place(leaf)}, task {name}: {failure.Message}", failure);
            }
        }

        private JsonNode? Seen(JsonNode? value) =>
            _isMirrored && value?.GetValueKind() == JsonValueKind.String && words._mirrored.TryGetValue(value.GetValue<string>(), out string? other) ? other : value?.DeepClone();
    }
}
