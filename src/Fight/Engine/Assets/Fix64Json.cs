using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Engine.Assets;

/// <summary>Fixed-point numbers in data files go through a float: 0.1 must give the same bits here as everywhere in the game.</summary>
internal sealed class Fix64Json : JsonConverter<Fix64>
{
    public override Fix64 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetSingle());

    public override void Write(Utf8JsonWriter writer, Fix64 value, JsonSerializerOptions options) => writer.WriteNumberValue((float)value);
}
