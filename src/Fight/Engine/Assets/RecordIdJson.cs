using System.Text.Json;
using System.Text.Json.Serialization;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Engine.Assets;

/// <summary>Records that are shared: a field of such a type, or a list of them, holds ids, or a record written in place.</summary>
internal static class RecordIdJson
{
    private static readonly Dictionary<Type, JsonConverter> Converters = new(
    [
        .. Of<EffectParam>(effect => effect.id), .. Of<FighterEffectParam>(effect => effect.id),
        .. Of<FighterAssetParam>(fighter => fighter.id), .. Of<PresetEventParam>(preset => preset.id),
    ]);

    public static JsonConverter? For(Type type) => Converters.GetValueOrDefault(type);

    private static KeyValuePair<Type, JsonConverter>[] Of<T>(Func<T, string> id) where T : class =>
        [new(typeof(T), new One<T>(id)), new(typeof(List<T>), new Several<T>(id))];

    private static T? Read<T>(ref Utf8JsonReader reader, JsonSerializerOptions options) where T : class => reader.TokenType switch
    {
        JsonTokenType.String when reader.GetString() is { Length: > 0 } id => AssetIds.Find<T>(id),
        JsonTokenType.String => null,
        _ => JsonSerializer.Deserialize<T>(ref reader, options),
    };

    private sealed class One<T>(Func<T, string> id) : JsonConverter<T> where T : class
    {
        public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Read<T>(ref reader, options);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteStringValue(id(value));
    }

    private sealed class Several<T>(Func<T, string> id) : JsonConverter<List<T>> where T : class
    {
        public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException("a list [ … ] is needed here");
            List<T> all = [];
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                if (Read<T>(ref reader, options) is { } one) all.Add(one);
            return all;
        }

        public override void Write(Utf8JsonWriter writer, List<T> value, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            foreach (T one in value) writer.WriteStringValue(id(one));
            writer.WriteEndArray();
        }
    }
}
