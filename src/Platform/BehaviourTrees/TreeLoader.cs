using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>
/// Builds trees out of text: {"selector": [ ... ]}, {"sequence": [ ... ]} or {"task": "Name", "field": value}.
/// Each call makes new tasks; an unknown task or field is an error here, never in the fight.
/// </summary>
public sealed class TreeLoader
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly Dictionary<string, Type> _tasks = new(StringComparer.Ordinal);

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

    /// <exception cref="FormatException">The text is no tree; the message names the place.</exception>
    public TreeTask Load(string name, string text)
    {
        try
        {
            return Build(JsonNode.Parse(text, documentOptions: Reading));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            throw new FormatException($"Behaviour tree \"{name}\": {failure.Message}", failure);
        }
    }

    private TreeTask Build(JsonNode? node) => node switch
    {
        JsonObject { Count: 1 } tree when tree["selector"] is JsonArray children => new Selector(BuildAll(children)),
        JsonObject { Count: 1 } tree when tree["sequence"] is JsonArray children => new Sequence(BuildAll(children)),
        JsonObject leaf when leaf["task"] is JsonValue => BuildTask(leaf),
        _ => throw new JsonException($"{Place(node)} is neither a selector, a sequence nor a task."),
    };

    private TreeTask[] BuildAll(JsonArray children) => [.. children.Select(Build)];

    private TreeTask BuildTask(JsonObject leaf)
    {
        var name = leaf["task"]!.GetValue<string>();
        if (!_tasks.TryGetValue(name, out Type? type)) throw new JsonException($"{Place(leaf)} names an unknown task \"{name}\".");
        var fields = new JsonObject(leaf.Where(static field => field.Key != "task").Select(static field => KeyValuePair.Create(field.Key, field.Value?.DeepClone())));
        try
        {
            return (TreeTask)fields.Deserialize(type, _fields)!;
        }
        catch (JsonException failure)
        {
            throw new JsonException($"{Place(leaf)}, task {name}: {failure.Message}", failure);
        }
    }

    private static string Place(JsonNode? node) => node == null ? "an empty place" : node.GetPath();
}
