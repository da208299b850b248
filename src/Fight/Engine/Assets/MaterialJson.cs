using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Engine.Assets;

/// <summary>Materials in data files: the name of a shader, or { "shader": …, parameter: number or [x, y, z, w] }.</summary>
internal sealed class MaterialJson : JsonConverter<Material>
{
    private const string Shader = "shader";

    public override Material? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return reader.GetString() is { Length: > 0 } name ? Materials.Named(name) : null;
        using JsonDocument text = JsonDocument.ParseValue(ref reader);
        if (text.RootElement.ValueKind != JsonValueKind.Object || !text.RootElement.TryGetProperty(Shader, out JsonElement shader))
            throw new JsonException($"a material is the name of a shader or {{ \"{Shader}\": … }}");
        Material material = Materials.Named(shader.GetString() ?? "");
        foreach (JsonProperty parameter in text.RootElement.EnumerateObject())
            if (parameter.Name != Shader) material[parameter.Name] = Value(parameter.Value);
        return material;
    }

    public override void Write(Utf8JsonWriter writer, Material value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteString(Shader, value.Shader);
        foreach ((string name, Vector4 parameter) in value.Parameters)
        {
            writer.WriteStartArray(name);
            for (int i = 0; i < 4; i++) writer.WriteNumberValue(parameter[i]);
            writer.WriteEndArray();
        }
        writer.WriteEndObject();
    }

    private static Vector4 Value(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Number) return new Vector4(value.GetSingle(), 0, 0, 0);
        if (value.ValueKind != JsonValueKind.Array || value.GetArrayLength() > 4)
            throw new JsonException("a material's parameter is a number or a list of up to four");
        Vector4 all = default;
        int i = 0;
        foreach (JsonElement one in value.EnumerateArray()) all[i++] = one.GetSingle();
        return all;
    }
}
