using System.Collections;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Yearlight.Platform.Drawing;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Holds data against the record that the game reads it into: misspelt fields and values would be lost without a word.</summary>
public static class Shape
{
    /// <summary>What does not fit, each with the way to it.</summary>
    public static IEnumerable<string> Misfits(JsonNode? node, Type type, string way = "")
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (node == null) return [];
        if (type.IsEnum) return IsMember(node, type) ? [] : [$"{way} is {node}; there are {string.Join(", ", Enum.GetNames(type))}"];
        if (type == typeof(Vector2)) return IsNumbers(node, 2) ? [] : [$"{way} has to be [x, y]"];
        if (type == typeof(Vector3)) return IsNumbers(node, 2, 3) ? [] : [$"{way} has to be [x, y, z]"];
        if (type == typeof(Colour)) return IsColour(node) || IsNumbers(node, 3, 4) ? [] : [$"{way} has to be \"#rrggbb\" or [r, g, b, a]"];
        if (type == typeof(Material)) return Shader(node) is { } shader && File.Exists(ContentFolder.In("shaders", shader + ".frag")) ? []
            : [$"{way} has to name a shader of content/shaders, or be {{ \"shader\": … }} with its parameters"];
        if (type.IsPrimitive || type == typeof(string)) return Value(node, type, way);
        if (type.IsGenericType && typeof(IList).IsAssignableFrom(type)) return node is JsonArray list
            ? list.SelectMany((item, i) => Misfits(item, type.GetGenericArguments()[0], $"{way}[{i}]")) : [$"{way} has to be a list"];
        // Whatever is stored elsewhere is named by its id.
        return node is JsonObject fields ? Fields(fields, type, way) : node is JsonValue ? [] : [$"{way} has to be an object"];
    }

    private static bool IsColour(JsonNode node) =>
        node is JsonValue && node.ToString() is ['#', .. var digits] && digits.Length is 6 or 8 && digits.All(char.IsAsciiHexDigit);

    private static string? Shader(JsonNode material) => (string?)(material is JsonObject fields ? fields["shader"] : material);

    private static IEnumerable<string> Fields(JsonObject fields, Type type, string way)
    {
        foreach (var (name, value) in fields)
        {
            string inner = way == "" ? name : $"{way}.{name}";
            if (type.GetProperty(name) is { } property) foreach (string misfit in Misfits(value, property.PropertyType, inner)) yield return misfit;
            else yield return $"{inner} is no field of {type.Name}" + (Similar(type, name) is { } near ? $" (is '{near}' meant?)" : "");
        }
    }

    private static string? Similar(Type type, string name) => type.GetProperties().Where(p => p.CanWrite).Select(p => p.Name)
        .Select(known => (known, Distance: Distance(known.ToLowerInvariant(), name.ToLowerInvariant()))).Where(p => p.Distance <= 3)
        .OrderBy(p => p.Distance).FirstOrDefault().known;

    /// <summary>How many letters have to be changed, added or taken out.</summary>
    private static int Distance(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }
        return row[^1];
    }

    private static bool IsMember(JsonNode node, Type type) => node.GetValueKind() switch
    {
        JsonValueKind.Number => true,
        JsonValueKind.String => ((string)node!).Split(',').All(word => Enum.GetNames(type).Contains(word.Trim())),
        _ => false,
    };

    private static IEnumerable<string> Value(JsonNode node, Type type, string way)
    {
        bool fits = node.GetValueKind() switch
        {
            JsonValueKind.True or JsonValueKind.False => type == typeof(bool),
            JsonValueKind.String => type == typeof(string),
            JsonValueKind.Number => type == typeof(int) ? (float)node == MathF.Floor((float)node) : type != typeof(bool) && type != typeof(string),
            _ => false,
        };
        return fits ? [] : [$"{way} is {node.ToJsonString()}, but {(type == typeof(int) ? "whole numbers" : type.Name)} belong there"];
    }

    private static bool IsNumbers(JsonNode node, params int[] counts) =>
        node is JsonArray list && counts.Contains(list.Count) && list.All(item => item?.GetValueKind() == JsonValueKind.Number);
}
