using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Yearlight.Spare.Utils;

/// <summary>Writes all that can be read and written of an object: numbers of the fight to the last bit, and derived records as what they are.</summary>
internal static class ObjectFormat
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IgnoreReadOnlyProperties = true,
        IncludeFields = true,
        Converters = { new RawFix64() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameKinds } },
    };

    /// <summary>What of the game may stand where a type is asked for.</summary>
    public static IEnumerable<Type> KindsOf(Type type) =>
        AppDomain.CurrentDomain.GetAssemblies().Where(static part => part.FullName!.StartsWith("Yearlight", StringComparison.Ordinal))
            .SelectMany(static part => part.GetTypes())
            .Where(kind => kind is { IsAbstract: false, ContainsGenericParameters: false } && kind.IsAssignableTo(type));

    private static void NameKinds(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || info.Type.IsSealed || info.Type.Assembly == typeof(object).Assembly) return;
        foreach (Type kind in KindsOf(info.Type).Where(kind => kind.Assembly == info.Type.Assembly))
            (info.PolymorphismOptions ??= new()).DerivedTypes.Add(new JsonDerivedType(kind, kind.ToString()));
    }

    private sealed class RawFix64 : JsonConverter<Fix64>
    {
        public override Fix64 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Fix64.FromRaw(reader.GetInt64());

        public override void Write(Utf8JsonWriter writer, Fix64 value, JsonSerializerOptions options) => writer.WriteNumberValue(value.RawValue);
    }
}
