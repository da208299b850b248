using System.Text.Json;
using System.Text.Json.Serialization;

namespace Yearlight.Platform.Drawing;

/// <summary>Colours in data files: a list of three or four numbers, or the text "#rrggbbaa".</summary>
public sealed class ColourJson : JsonConverter<Colour>
{
    public override Colour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return Colour.Parse(reader.GetString()!);
        if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException("A colour is [r, g, b, a] or \"#rrggbbaa\".");
        Span<float> parts = [0, 0, 0, 1];
        int count = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            if (count == parts.Length) throw new JsonException("A colour has four numbers at most.");
            parts[count++] = reader.GetSingle();
        }
        return new Colour(parts[0], parts[1], parts[2], parts[3]);
    }

    public override void Write(Utf8JsonWriter writer, Colour value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(value.R);
        writer.WriteNumberValue(value.G);
        writer.WriteNumberValue(value.B);
        writer.WriteNumberValue(value.A);
        writer.WriteEndArray();
    }
}
