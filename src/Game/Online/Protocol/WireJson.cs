using System.Text.Encodings.Web;
using System.Text.Json;

namespace Yearlight.Online.Protocol;

/// <summary>How records travel as JSON: compact, every property in the order of its declaration, Chinese letters as they are.</summary>
internal static class WireJson
{
    private static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(ReadOnlySpan<byte> text) => JsonSerializer.Deserialize<T>(text, Options);
}
