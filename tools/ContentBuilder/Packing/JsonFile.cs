using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Index files: compact, but with a line of its own for every entry, so that people and diffs can read them.</summary>
public static class JsonFile
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase), new RoundingConverter() },
        IncludeFields = true,       // pairs of numbers and vectors
    };

    public static void Write(string path, object content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var document = JsonSerializer.SerializeToDocument(content, Options);
        using var file = new StreamWriter(path);
        WriteLines(file, document.RootElement, depth: 0);
        file.WriteLine();
    }

    public static T? Read<T>(string path) => File.Exists(path) ? JsonSerializer.Deserialize<T>(File.ReadAllText(path), Options) : default;

    /// <summary>The two outer levels get lines of their own.</summary>
    private static void WriteLines(StreamWriter file, JsonElement element, int depth)
    {
        bool isObject = element.ValueKind == JsonValueKind.Object;
        if (depth == 2 || !isObject && element.ValueKind != JsonValueKind.Array)
        {
            file.Write(JsonSerializer.Serialize(element, Options));
            return;
        }
        file.Write(isObject ? '{' : '[');
        string line = "\n" + new string(' ', depth + 1);
        bool first = true;
        void Begin(string name)
        {
            file.Write(first ? line : "," + line);
            file.Write(name);
            first = false;
        }
        if (isObject)
            foreach (var property in element.EnumerateObject())
            {
                Begin(JsonSerializer.Serialize(property.Name, Options) + ": ");
                WriteLines(file, property.Value, depth + 1);
            }
        else
            foreach (var item in element.EnumerateArray())
            {
                Begin("");
                WriteLines(file, item, depth + 1);
            }
        file.Write(isObject ? '}' : ']');
    }

    /// <summary>Three decimals are enough for every length and time.</summary>
    private sealed class RoundingConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(MathF.Round(value, 3));
    }
}
