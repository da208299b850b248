using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Engine.Assets;

/// <summary>Small groups of numbers in data files: [x, y].</summary>
internal sealed class FloatsJson<T>(int count, Func<float[], T> make, Func<T, float[]> take) : JsonConverter<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        float[] values = new float[count];
        int read = 0;
        if (reader.TokenType == JsonTokenType.StartArray)
            while (reader.Read() && reader.TokenType == JsonTokenType.Number)
            {
                if (read < count) values[read] = reader.GetSingle();
                read++;
            }
        if (read != count || reader.TokenType != JsonTokenType.EndArray) throw new JsonException($"a list of {count} numbers is needed here");
        return make(values);
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        foreach (float number in take(value)) writer.WriteNumberValue(number);
        writer.WriteEndArray();
    }
}
