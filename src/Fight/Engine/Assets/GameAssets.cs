using System.Text.Json;
using Yearlight.Battle.Stage;
using Yearlight.Battle.Templates;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Fighters.Loading;

namespace Yearlight.Engine.Assets;

/// <summary>Tells data files where the game keeps what they name.</summary>
public static class GameAssets
{
    private const string MusicFolder = "music", MusicSuffix = ".ogg";

    /// <summary>Called once at start-up, before any data is read.</summary>
    public static void Install()
    {
        AssetIds.Clear();
        RecordReader.Install();
        AssetIds.Provide(static name => Bundles.Find("pictures")?.Get<Picture>(name));
        AssetIds.Provide(static name => Bundles.Find("sounds")?.Get<SoundClip>(name) ?? Music(name));
        AssetIds.ProvideRecords<FighterAssetParam>(static id => Part(id, "definition", "asset"));
        AssetIds.ProvideRecords<FZAssetParam>(static id => Part(id, "definition", "asset"));
        AssetIds.ProvideRecords<FighterEffectParam>(static id => Part(id, "definition", "asset"));
        AssetIds.ProvideRecords<MapAssetParam>(static id => Part(id, "map", "asset"));
        AssetIds.ProvideRecords<EffectParam>(static id => Part("gamedata", "effects", id));
        AssetIds.ProvideRecords<PresetEventParam>(static id => Part("gamedata", "presets", id));
        AssetIds.ProvideRecords<EffectDefine>(static name => Whole("gamedata", name));
        Lazy<EffectTemplates> effects = new(EffectTemplates.OfContent);
        AssetIds.Provide(StageTemplate.Find);
        AssetIds.Provide(name => effects.Value.Find(name));
        AssetIds.Provide(FighterTemplates.Find);
    }

    /// <summary>A piece of music by the name of its file, with or without folder ending; these lie outside the bundles.</summary>
    public static SoundClip? Music(string name)
    {
        string file = name.EndsWith(MusicSuffix, StringComparison.Ordinal) ? name : name + MusicSuffix;
        string path = Path.Combine(ResUtils.getPackageABFloder(), MusicFolder, file);
        return File.Exists(path) ? new SoundClip(name, () => File.ReadAllBytes(path), isMusic: true) : null;
    }

    private static RecordText? Whole(string bundle, string file) =>
        Text(bundle, file) is { } text ? new RecordText($"{bundle}/{file}", text.Bytes) : null;

    /// <summary>One field of a data file as a record of its own, which knows its id.</summary>
    private static RecordText? Part(string bundle, string file, string field)
    {
        if (Text(bundle, file) is not { } text) return null;
        string id = bundle == "gamedata" ? field : bundle;
        try
        {
            using JsonDocument document = JsonDocument.Parse(text.Bytes, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            if (!document.RootElement.TryGetProperty(field, out JsonElement part)) return null;
            return new RecordText($"{bundle}/{file}", WithId(part, id));
        }
        catch (JsonException broken)
        {
            throw new InvalidDataException($"{bundle}/{file} cannot be read: {broken.Message} Mend it there and build the content again.", broken);
        }
    }

    private static byte[] WithId(JsonElement record, string id)
    {
        using var bytes = new MemoryStream();
        using (var writer = new Utf8JsonWriter(bytes))
        {
            writer.WriteStartObject();
            writer.WriteString("id", id);
            foreach (JsonProperty field in record.EnumerateObject())
                if (field.Name != "id") field.WriteTo(writer);
            writer.WriteEndObject();
        }
        return bytes.ToArray();
    }

    private static TextAsset? Text(string bundle, string file) => Bundles.Exists(bundle) ? Bundles.Find(bundle)?.Get<TextAsset>(file) : null;
}
