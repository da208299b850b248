using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Engine.Assets;

/// <summary>Enumerations in data files: a member's name, its label or its number; flags as "A, B".</summary>
internal sealed class NamedEnumJson : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsEnum;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(typeToConvert))!;

    private sealed class Of<T> : JsonConverter<T> where T : struct, Enum
    {
        private static readonly bool IsFlags = typeof(T).IsDefined(typeof(FlagsAttribute));

        private readonly Dictionary<string, int> _byName = new(StringComparer.OrdinalIgnoreCase);

        public Of()
        {
            foreach (FieldInfo member in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static))
            {
                int number = Convert.ToInt32(member.GetRawConstantValue());
                _byName[member.Name] = number;
                if (member.GetCustomAttribute<JsonStringEnumMemberNameAttribute>() is { } label) _byName.TryAdd(label.Name, number);
            }
        }

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.Number => (T)Enum.ToObject(typeof(T), reader.GetInt32()),
            JsonTokenType.String => Parse(reader.GetString()!),
            _ => throw new JsonException($"the name of a {typeof(T).Name} is needed here"),
        };

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString());

        private T Parse(string text)
        {
            int all = 0;
            foreach (string name in IsFlags ? text.Split(',', StringSplitOptions.TrimEntries) : [text])
                all |= _byName.TryGetValue(name, out int number) || int.TryParse(name, out number) ? number
                    : throw new JsonException($"\"{name}\" is no {typeof(T).Name}; there are {string.Join(", ", Enum.GetNames<T>())}");
            return (T)Enum.ToObject(typeof(T), all);
        }
    }
}
