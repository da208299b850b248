using System.Drawing;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Yearlight.Engine.Assets;

/// <summary>
/// Reads data records from JSON text with comments and trailing commas. What a file leaves out keeps its default,
/// in nested records too; assets and other records are named by their ids.
/// </summary>
public static class RecordReader
{
    /// <summary>Reading and writing, for records that a program also stores.</summary>
    public static JsonSerializerOptions Options { get; } = MakeOptions(JsonUnmappedMemberHandling.Skip);

    /// <summary>Refuses fields that a record does not have: for checking what people write.</summary>
    public static JsonSerializerOptions StrictOptions { get; } = MakeOptions(JsonUnmappedMemberHandling.Disallow);

    [ThreadStatic] private static string? _reading;
    [ThreadStatic] private static object? _toFill;

    /// <summary>The file that is being read, for error texts.</summary>
    internal static string Reading => _reading == null ? "" : $", which {_reading} names";

    /// <summary>Makes this the reader of all bundles.</summary>
    public static void Install() => AssetReaders.Record = (type, name, json) => Read(type, new RecordText(name, json));

    public static T Read<T>(RecordText text, bool strict = false) where T : class => (T)Read(typeof(T), text, strict);

    /// <exception cref="InvalidDataException">The text is broken; the message names the file, the place and the mend.</exception>
    public static object Read(Type type, RecordText text, bool strict = false)
    {
        string? outer = _reading;
        _reading = text.Name;
        try
        {
            return JsonSerializer.Deserialize(text.Json.Span, type, strict ? StrictOptions : Options)
                ?? throw new JsonException("the file holds nothing");
        }
        catch (JsonException broken)
        {
            throw new InvalidDataException(Explain(text.Name, broken), broken);
        }
        finally
        {
            _reading = outer;
        }
    }

    /// <summary>Reads into a record that exists already.</summary>
    public static void Fill(object record, RecordText text, bool strict = false)
    {
        _toFill = record;
        try
        {
            Read(record.GetType(), text, strict);
        }
        finally
        {
            _toFill = null;
        }
    }

    private static string Explain(string name, JsonException broken)
    {
        string reason = broken.Message.Split(" Path: ")[0].TrimEnd('.');
        string place = broken.LineNumber is { } line ? $"line {line + 1}" : "its end";
        string field = broken.Path is null or "$" ? "" : $", at {broken.Path.TrimStart('$', '.')}";
        return $"{name} cannot be read: {reason} ({place}{field}). Mend it there and build the content again.";
    }

    private static JsonSerializerOptions MakeOptions(JsonUnmappedMemberHandling unknownFields)
    {
        var options = new JsonSerializerOptions
        {
            ReadCommentHandling = JsonCommentHandling.Skip,
            AllowTrailingCommas = true,
            PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
            UnmappedMemberHandling = unknownFields,
            IgnoreReadOnlyProperties = true,
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FillExisting, ReadIds } },
            Converters =
            {
                new NamedEnumJson(), new FloatsJson<Vector2>(2, v => new(v[0], v[1]), v => [v.X, v.Y]),
                new FloatsJson<Vector3>(3, v => new(v[0], v[1], v[2]), v => [v.X, v.Y, v.Z]),
                new FloatsJson<Fix64Vector2>(2, v => new(v[0], v[1]), v => [(float)v.X, (float)v.Y]),
                new FloatsJson<RectangleF>(4, v => new(v[0], v[1], v[2], v[3]), v => [v.X, v.Y, v.Width, v.Height]),
                new Fix64Json(), new MaterialJson(), new AssetJson<Picture>(asset => asset.Name),
                new AssetJson<SoundClip>(asset => asset.Name), new AssetJson<Template>(asset => asset.Name),
            },
        };
        options.MakeReadOnly();
        return options;
    }

    /// <summary>The first object that is made is the one to fill, if there is one.</summary>
    private static void FillExisting(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || info.CreateObject is not { } create) return;
        info.CreateObject = () =>
        {
            if (_toFill is not { } existing || existing.GetType() != info.Type) return create();
            _toFill = null;
            return existing;
        };
    }

    /// <summary>Fields that hold records with an id of their own take the id instead.</summary>
    private static void ReadIds(JsonTypeInfo info)
    {
        foreach (JsonPropertyInfo field in info.Properties)
        {
            if (RecordIdJson.For(field.PropertyType) is not { } converter) continue;
            field.CustomConverter = converter;
            field.ObjectCreationHandling = JsonObjectCreationHandling.Replace;
        }
    }
}
