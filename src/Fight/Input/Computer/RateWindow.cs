using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Input.Computer;

/// <summary>A range that a number must lie in, both ends included; in data files [0, 40].</summary>
[JsonConverter(typeof(Json))]
public readonly record struct RateWindow(float From, float To)
{
    /// <summary>Everything that a draw of a usual level can give.</summary>
    public static readonly RateWindow Whole = new(0, 100);

    public bool Holds(float value) => From <= value && value <= To;

    private sealed class Json : JsonConverter<RateWindow>
    {
        public override RateWindow Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader) is [var from, var to] ? new RateWindow(from, to) : throw new JsonException("a range is written [from, to]");

        public override void Write(Utf8JsonWriter writer, RateWindow value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new[] { value.From, value.To });
    }
}
