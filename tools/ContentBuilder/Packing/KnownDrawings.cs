namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// The drawings of an earlier build, taken back from its sheets. A drawing's key names its figure, its move and its frame, so
/// only what changed has to be drawn again.
/// </summary>
public sealed class KnownDrawings
{
    private const string KeyFile = "drawn.json";

    private readonly Dictionary<string, Patch[]> _figures = [];
    private readonly Dictionary<string, Patch[]> _lights = [];

    public static KnownDrawings Read(string folder)
    {
        var known = new KnownDrawings();
        if (JsonFile.Read<Keys>(Path.Combine(folder, KeyFile)) is not { } keys) return known;
        if (JsonFile.Read<FighterIndex>(Path.Combine(folder, FighterPacker.IndexFile)) is not { } index) return known;
        Take(Path.Combine(folder, FighterPacker.FigureFile), index.Pictures, 1, keys.Figures, known._figures);
        Take(Path.Combine(folder, FighterPacker.LightFile), index.Lights, FighterPacker.LightScale, keys.Lights, known._lights);
        return known;
    }

    public static void Write(string folder, Dictionary<string, int> figures, Dictionary<string, int> lights) =>
        JsonFile.Write(Path.Combine(folder, KeyFile), new Keys(figures, lights));

    public Patch[]? Figure(string key) => _figures.GetValueOrDefault(key);

    public Patch[]? Light(string key) => _lights.GetValueOrDefault(key);

    private static void Take(string file, int[][][] pictures, int scale, Dictionary<string, int> keys, Dictionary<string, Patch[]> known)
    {
        if (!File.Exists(file) || keys.Count == 0) return;
        var (width, _, pixels) = PngFile.Read(file);
        var patches = PatchSheet.Unpack(width, pixels, pictures, scale);
        foreach (var (key, picture) in keys) known[key] = patches[picture];
    }

    private sealed record Keys(Dictionary<string, int> Figures, Dictionary<string, int> Lights);
}
