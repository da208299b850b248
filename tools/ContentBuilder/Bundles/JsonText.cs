using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>JSON as designers write it: comments and trailing commas allowed, defaults left out, one file laid over another.</summary>
public static class JsonText
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    private static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>The object in a file below the content folder; an empty one when there is no such file.</summary>
    public static JsonObject Read(params string[] file)
    {
        string path = ContentFolder.In(file);
        if (!File.Exists(path)) return [];
        try
        {
            return JsonNode.Parse(File.ReadAllText(path), documentOptions: Reading)!.AsObject();
        }
        catch (JsonException error)
        {
            // Its own text counts lines from 0.
            throw new InvalidDataException($"{string.Join('/', file)}:{error.LineNumber + 1}: {error.Message.Split(" LineNumber:")[0]}");
        }
        catch (InvalidOperationException error)
        {
            throw new InvalidDataException($"{string.Join('/', file)}: {error.Message}");
        }
    }

    public static byte[] Bytes(JsonNode node) => JsonSerializer.SerializeToUtf8Bytes(node, Writing);

    /// <summary>
    /// Lays one object over another, field by field. Lists of objects are laid over each other entry by entry; everything else
    /// replaces what was there, and null takes it away.
    /// </summary>
    public static void Merge(JsonObject into, JsonObject from)
    {
        foreach (var (name, value) in from)
            switch (value, into[name])
            {
                case (null, _): into.Remove(name); break;
                case (JsonObject inner, JsonObject known): Merge(known, inner); break;
                case (JsonArray inner, JsonArray known) when IsOfObjects(inner) && IsOfObjects(known): Merge(known, inner); break;
                default: into[name] = value.DeepClone(); break;
            }
    }

    private static void Merge(JsonArray into, JsonArray from)
    {
        for (int i = 0; i < from.Count; i++)
            if (i < into.Count) Merge(into[i]!.AsObject(), from[i]!.AsObject());
            else into.Add(from[i]!.DeepClone());
    }

    private static bool IsOfObjects(JsonArray list) => list.Count > 0 && list.All(item => item is JsonObject);
}
