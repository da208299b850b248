using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Yearlight.Core.Numerics;

namespace Yearlight.Core.Files;

/// <summary>How an object is written with all that can be read and written of it: numbers of the fight to the last bit, and everything in it as what it is.</summary>
internal static class ObjectFormat
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IgnoreReadOnlyProperties = true,
        IncludeFields = true,
        Converters = { new RawFix64() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameDerivedTypes } },
    };

    private static void NameDerivedTypes(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || info.Type.IsSealed || info.Type.Assembly == typeof(object).Assembly) return;
        info.PolymorphismOptions = new();
        foreach (Type type in info.Type.Assembly.GetTypes())
            if (type is { IsAbstract: false, ContainsGenericParameters: false } && info.Type.IsAssignableFrom(type))
                info.PolymorphismOptions.DerivedTypes.Add(new JsonDerivedType(type, type.ToString()));
    }

    private sealed class RawFix64 : JsonConverter<Fix64>
    {
        public override Fix64 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Fix64.FromRaw(reader.GetInt64());

        public override void Write(Utf8JsonWriter writer, Fix64 value, JsonSerializerOptions options) => writer.WriteNumberValue(value.RawValue);
    }
}
