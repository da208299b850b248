using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>One event of a clip.</summary>
/// <param name="Group">The id of the group that holds it.</param>
/// <param name="Data">The event's own fields.</param>
public sealed record ClipEvent(int Frame, string Group, JsonObject Data)
{
    public string? Text(string field) => Data[field] is JsonValue value ? value.ToString() : null;

    public bool IsSet(string field) => Text(field) is "Yes" or "true" or "1";

    public float Number(string field) => Data[field] is JsonValue value && value.TryGetValue(out float number) ? number : 0;

    /// <summary>The clip that a field such as `touchFloorAction` starts.</summary>
    public string? Action(string field) => (string?)Data[field]?["action"];
}
