using System.Text.Json;
using System.Text.Json.Serialization;
using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing;

/// <summary>Reads the index files that lie beside drawn pictures.</summary>
internal static class DrawingData
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
        IncludeFields = true,
    };

    /// <summary>Nothing when the bundle has no such file; an error that names the file when it is broken.</summary>
    public static T? Read<T>(Bundle bundle, string name) where T : class
    {
        if (bundle.Get<TextAsset>(name) is not { } text) return null;
        try
        {
            return JsonSerializer.Deserialize<T>(text.Bytes.Span, Options);
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException($"{bundle.Name}/{name}.json is broken ({failure.Message}). Build the content again.", failure);
        }
    }

    public static T Need<T>(Bundle bundle, string name) where T : class =>
        Read<T>(bundle, name) ?? throw new InvalidDataException($"The bundle {bundle.Name} lacks {name}.json. Build the content again.");

    public static Picture NeedPicture(Bundle bundle, string name) => bundle.Get<Picture>(name)
        ?? throw new InvalidDataException($"The bundle {bundle.Name} lacks the picture {name}.png. Build the content again.");
}
