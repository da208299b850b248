using System.Diagnostics;
using System.IO.Hashing;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Checks;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Screens;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes everything that a game loads, and only what has changed since the last time.</summary>
public sealed class Builder(FighterLibrary fighters, string output)
{
    private const string MemoryFile = "built.json", LockFile = "building";

    /// <summary>A fighter's moves are kept in memory until their sheet is cut, so only a few parts are drawn side by side.</summary>
    private const int PartsAtOnce = 2;

    /// <summary>With what the names of parts begin.</summary>
    private static readonly string[] Kinds = ["stages", "fighters", "effects", "backdrops", "screens", "icon"];

    /// <summary>Pictures as single files; the game reads the bundles that are packed from them.</summary>
    private readonly string _parts = Path.Combine(output, "parts");
    private readonly string _bundles = Path.Combine(output, "packageAB");
    private readonly string _memoryPath = Path.Combine(output, "parts", MemoryFile);
    private readonly Lock _lock = new();

    /// <summary>What the data has to mend; fighters with problems were not packed again.</summary>
    public IReadOnlyList<Problem> Problems { get; private set; } = [];

    /// <summary>Whether a word names parts, and no folder to write to.</summary>
    public static bool IsPart(string word) => Kinds.Contains(word.Split('/')[0]);

    /// <param name="wanted">Beginnings of names, such as "fighters/ras"; none for everything.</param>
    public void Build(IReadOnlyList<string> wanted)
    {
        using var alone = WaitForOthers();
        var watch = Stopwatch.StartNew();
        var memory = JsonFile.Read<Dictionary<string, string>>(_memoryPath) ?? [];
        var products = Wanted(wanted);
        var changed = products.Where(p => memory.GetValueOrDefault(p.Name) != p.Key || !Directory.Exists(FolderOf(p))).ToArray();
        var progress = new Progress(changed.Length);
        Forget(changed, memory);
        Cores.ForEach(changed, PartsAtOnce, product => Draw(product, memory, progress));
        int packed = Pack(memory);
        Remember(memory);
        progress.Close($"{changed.Length} of {products.Length} parts drawn, {packed} bundles packed in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    private Product[] Wanted(IReadOnlyList<string> beginnings)
    {
        Product[] all = [.. Products()];
        if (beginnings.Count == 0) return all;
        Product[] wanted = [.. all.Where(product => beginnings.Any(word => product.Name.StartsWith(word, StringComparison.Ordinal)))];
        return wanted.Length > 0 ? wanted
            : throw new ArgumentException("nothing begins like that; there are " + string.Join(", ", all.Select(product => product.Folder).Distinct()));
    }

    private string FolderOf(Product product) => Path.Combine(_parts, product.Folder);

    /// <summary>A folder that holds some of its files must not pass for a whole one when the build is broken off.</summary>
    private void Forget(Product[] changed, Dictionary<string, string> memory)
    {
        if (changed.Count(product => memory.Remove(product.Name)) > 0) Remember(memory);
    }

    /// <summary>Replaces the whole file at once: half a memory, as on a full disk, would break every later build.</summary>
    private void Remember(Dictionary<string, string> memory)
    {
        string fresh = _memoryPath + ".new";
        JsonFile.Write(fresh, memory);
        File.Move(fresh, _memoryPath, overwrite: true);
    }

    /// <summary>What is finished counts as finished, even if the build is broken off later.</summary>
    private void Draw(Product product, Dictionary<string, string> memory, Progress progress)
    {
        progress.Begin(product.Name);
        var begin = DateTime.UtcNow;
        product.Write(FolderOf(product));
        if (product.OwnsFolder) DeleteOlder(FolderOf(product), begin);
        lock (_lock)
        {
            memory[product.Name] = product.Key;
            Remember(memory);
            progress.End(product.Name);
        }
    }

    /// <summary>What was not written again belongs to something that is no longer drawn.</summary>
    private static void DeleteOlder(string folder, DateTime begin)
    {
        foreach (string file in Directory.GetFiles(folder).Where(f => File.GetLastWriteTimeUtc(f) < begin)) File.Delete(file);
    }

    /// <summary>Writes the bundles whose contents have changed, and copies the music.</summary>
    private int Pack(Dictionary<string, string> memory)
    {
        CopyMusic();
        int packed = 0;
        var fights = FightDataSet.Read(fighters);
        Bundle[] bundles = [.. new GameBundles(fighters, fights.All, _parts).All()];
        DeleteOthers(bundles);
        Cores.ForEach(bundles, bundle =>
        {
            string path = Path.Combine(_bundles, bundle.Name + Bundle.Ending), entry = "packageAB/" + bundle.Name;
            // A fighter that could hang a match stays as it was when it was last in order.
            if (fights.IsRefused(bundle.Name) && File.Exists(path)) return;
            byte[][] contents = bundle.Read();
            string key = bundle.Key(contents), found = Seal(key, path);
            lock (_lock)
                if (memory.GetValueOrDefault(entry) == found) return;
            bundle.Write(path, contents);
            string written = Seal(key, path);
            lock (_lock) memory[entry] = written;
            Interlocked.Increment(ref packed);
        });
        Problems = fights.Problems;
        return packed;
    }

    /// <summary>What is gone from the sources must not be published, nor count when two machines compare their data.</summary>
    private void DeleteOthers(Bundle[] bundles)
    {
        foreach (string path in Directory.GetFiles(_bundles, "*" + Bundle.Ending))
            if (!bundles.Any(bundle => bundle.Name + Bundle.Ending == Path.GetFileName(path))) File.Delete(path);
    }

    /// <summary>Of what a bundle was made, and what its file holds: one that was damaged since is packed again.</summary>
    private static string Seal(string key, string path) => key + (File.Exists(path) ? $" {Crc32.HashToUInt32(File.ReadAllBytes(path)):x8}" : " missing");

    private void CopyMusic()
    {
        string folder = Path.Combine(_bundles, "music");
        Directory.CreateDirectory(folder);
        foreach (string piece in GameBundles.Music())
        {
            string copy = Path.Combine(folder, Path.GetFileName(piece));
            if (!File.Exists(copy) || !File.ReadAllBytes(copy).AsSpan().SequenceEqual(File.ReadAllBytes(piece))) File.Copy(piece, copy, true);
        }
    }

    /// <summary>Two builds into one folder take turns.</summary>
    private FileStream WaitForOthers()
    {
        Directory.CreateDirectory(_parts);
        string path = Path.Combine(_parts, LockFile);
        for (bool told = false; ; told = true)
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (!told) Console.WriteLine("another build is writing there; waiting for it");
                Thread.Sleep(300);
            }
    }

    private IEnumerable<Product> Products()
    {
        string drawing = SourceText.Key("Drawing", "Packing/PngFile.cs", "Packing/JsonFile.cs");
        string patches = SourceText.Key("Packing/PatchCutter.cs", "Packing/PatchSheet.cs");
        string effects = SourceText.Hash(drawing, patches, SourceText.Key("Effects", "Packing/EffectPacker.cs"));
        string backdrops = SourceText.Hash(drawing, SourceText.Key("Effects/Backdrops.cs", "Packing/BackdropPacker.cs"));
        string stages = SourceText.Hash(drawing, patches, SourceText.Key("Stages", "Effects/Heat.cs", "Packing/StagePacker.cs"));
        string screens = SourceText.Hash(drawing, SourceText.Key("Screens", "Packing/PiecePacker.cs"),
            File.ReadAllText(ContentFolder.In("screens", "theme.json")));
        foreach (string id in StageLibrary.Ids)
            yield return new($"stages/{id}", $"stages/{id}", stages, folder => StagePacker.Write(StageLibrary.Paint(id), folder));
        foreach (string id in fighters.Ids)
            foreach (var product in new FighterProducts(fighters, id).All()) yield return product;
        foreach (string id in FilmHelper.Ids)
            yield return new($"fighters/{id}", $"fighters/{id}", SourceText.Hash(effects, SourceText.Key("Packing/FilmFigurePacker.cs")),
                folder => FilmFigurePacker.Write(new(id), folder));
        yield return new("effects", "effects", effects, folder => EffectPacker.Write(FilmLibrary.All, folder));
        yield return new("backdrops", "backdrops", backdrops, BackdropPacker.Write);
        yield return new("screens", "screens", screens, PiecePacker.Write);
        yield return new("icon", "icon", screens, ProgramIcon.Write);
    }
}
