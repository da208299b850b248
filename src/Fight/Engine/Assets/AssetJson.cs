using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Engine.Assets;

/// <summary>Pictures, sounds and templates in data files: their names.</summary>
internal sealed class AssetJson<T>(Func<T, string> name) : JsonConverter<T> where T : class
{
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.String) throw new JsonException($"the name of a {typeof(T).Name} is needed here");
        return reader.GetString() is { Length: > 0 } id ? AssetIds.Find<T>(id) : null;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteStringValue(name(value));
}
