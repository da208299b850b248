using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Screens;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>What every bundle of the game holds.</summary>
/// <param name="parts">The folder in which the drawn pictures lie.</param>
public sealed class GameBundles(FighterLibrary fighters, IReadOnlyList<FightData> fights, string parts)
{
    private static readonly string[] Portraits = ["face", "bar", "half", "beaten"];

    public IEnumerable<Bundle> All() =>
    [
        .. fights.Select(Fighter),
        .. StageLibrary.Ids.Select(Stage),
        new("gamedata", [.. new GameData(fights).All()]),
        new("pictures", [.. fighters.Ids.SelectMany(PortraitsOf), .. StageLibrary.Ids.SelectMany(Thumb)]),
        new("effects", Drawn("effects")),
        new("backdrops", Drawn("backdrops")),
        new("screens", [.. Drawn("screens"), .. Own("screens")]),
        new("sounds", [.. Own("sounds/rendered/effects"), .. Own("sounds/rendered/voices")]),
        new("fonts", [.. Fonts()]),
    ];

    /// <summary>Music is long, so each piece stays a file of its own that can be read while it plays.</summary>
    public static IEnumerable<string> Music() => Files(ContentFolder.In("sounds", "rendered", "music"), "*.ogg");

    private Bundle Fighter(FightData fight) => new(fight.Id,
    [
        .. fight.Assets(),
        .. Drawn($"fighters/{fight.Id}").Where(a => !Portraits.Contains(a.Name) && a.Name != "drawn"),
    ]);

    private Bundle Stage(string id) => new(id, [.. Drawn($"stages/{id}").Where(a => a.Name != "thumb"),
        Asset.Json("map", () => JsonText.Bytes(GameData.Map(id)))]);

    private IEnumerable<Asset> PortraitsOf(string id) =>
    [
        .. Picture($"fighters/{id}/face.png", AssetNames.Face(id)),
        .. Picture($"fighters/{id}/bar.png", AssetNames.FightFace(id)),
        .. Picture($"fighters/{id}/half.png", AssetNames.Avatar(id)),
        .. fights.Any(fight => fight.Id == id && fight.Kind == "fighter") ? Picture($"fighters/{id}/beaten.png", AssetNames.Beaten(id)) : [],
    ];

    private IEnumerable<Asset> Thumb(string id) => Picture($"stages/{id}/thumb.png", AssetNames.Thumb(id));

    /// <summary>Nothing while only some of the pictures have been drawn.</summary>
    private IEnumerable<Asset> Picture(string file, string name)
    {
        string path = Path.Combine(parts, file);
        return File.Exists(path) ? [Asset.Of(path, name)] : [];
    }

    private Asset[] Drawn(string folder) => [.. Files(Path.Combine(parts, folder), "*.*").Select(f => Asset.Of(f))];

    private static IEnumerable<Asset> Own(string folder) => Files(ContentFolder.In(folder), "*.*")
        .Where(f => !f.EndsWith(".md", StringComparison.Ordinal)).Select(f =>
            f.EndsWith(".json", StringComparison.Ordinal) ? Asset.Json(Path.GetFileNameWithoutExtension(f),
                () => JsonText.Bytes(JsonText.Read(folder, Path.GetFileName(f)))) : Asset.Of(f));

    private static IEnumerable<string> Files(string folder, string pattern) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, pattern).Order(StringComparer.Ordinal) : [];

    /// <summary>The faces that texts are written in; big words are pictures.</summary>
    private static IEnumerable<Asset> Fonts() => Theme.Fonts.Where(font => font.Name != "word").Select(font =>
        new Asset(font.Name, "font", font.Name + (font.Face > 0 ? ".otf" : ".ttf"), () => FontFace.Cut(File.ReadAllBytes(font.Path), font.Face)));
}
