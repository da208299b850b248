using Yearlight.ContentBuilder.Bundles;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Everything that data can name: sounds, music, effects, preset events and fighters.</summary>
public sealed class KnownNames
{
    public KnownNames(IEnumerable<string> fighters)
    {
        Fighters = [.. fighters];
        Sounds = [.. Names("*.wav", "effects"), .. Names("*.wav", "voices")];
        Music = [.. Names("*.ogg", "music")];
        Effects = [.. JsonText.Read("data", "effects.json").Select(e => e.Key)];
        Presets = [.. JsonText.Read("data", "presets.json").Select(e => e.Key)];
    }

    public HashSet<string> Fighters { get; }
    public HashSet<string> Sounds { get; }
    public HashSet<string> Music { get; }
    public HashSet<string> Effects { get; }
    public HashSet<string> Presets { get; }

    private static IEnumerable<string> Names(string pattern, string folder) =>
        Directory.GetFiles(ContentFolder.In("sounds", "rendered", folder), pattern).Select(f => Path.GetFileNameWithoutExtension(f)!);
}
