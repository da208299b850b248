using System.IO.Compression;
using System.IO.Hashing;
using System.Text.Json;

namespace Yearlight.Platform.Assets;

/// <summary>
/// A zip file with a manifest. Assets are read when they are first asked for, and shared:
/// everybody gets the same instance, so assets can be compared by identity.
/// </summary>
public sealed class Bundle
{
    public const string Extension = ".orvoweb";

    private static readonly JsonSerializerOptions ManifestFormat = new() { PropertyNameCaseInsensitive = true };

    private readonly string _path;
    private readonly Lock _lock = new();
    private readonly Dictionary<(AssetEntry, Type), object> _loaded = [];
    private readonly ILookup<string, AssetEntry> _byName;

    private Bundle(string path, IReadOnlyList<AssetEntry> entries)
    {
        _path = path;
        Name = Path.GetFileNameWithoutExtension(path);
        Entries = entries;
        _byName = entries.ToLookup(entry => entry.Name);
    }

    public string Name { get; }

    /// <summary>The manifest, in its order.</summary>
    public IReadOnlyList<AssetEntry> Entries { get; }

    /// <summary>Opens a bundle file; the error names the file and what is wrong with it.</summary>
    public static Bundle Open(string path)
    {
        try
        {
            using ZipArchive zip = ZipFile.OpenRead(path);
            ZipArchiveEntry manifest = zip.GetEntry("manifest.json") ?? throw new InvalidDataException("it has no manifest.json");
            using Stream text = manifest.Open();
            return new Bundle(path, JsonSerializer.Deserialize<AssetEntry[]>(text, ManifestFormat) ?? []);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or JsonException or UnauthorizedAccessException)
        {
            throw Broken(path, $"cannot be opened ({failure.Message})", failure);
        }
    }

    public static Task<Bundle> OpenAsync(string path) => Task.Run(() => Open(path));

    public bool Has<T>(string name) => Find(name, typeof(T)) != null;

    /// <summary>The asset of this name and type, or nothing.</summary>
    public T? Get<T>(string name) where T : class => (T?)Get(name, typeof(T));

    public object? Get(string name, Type type) => Find(name, type) is { } entry ? Load(entry, type) : null;

    /// <summary>The checksums of data files; 0 for what is not there. Only the bundle's list of files is read.</summary>
    public uint[] Checksums(params string[] names)
    {
        using ZipArchive zip = ZipFile.OpenRead(_path);
        return Array.ConvertAll(names, name => Find(name, typeof(TextAsset)) is { } entry ? zip.GetEntry(entry.File)?.Crc32 ?? 0 : 0);
    }

    /// <summary>Every asset in manifest order, data files as text.</summary>
    public Task<IReadOnlyList<object>> LoadAllAsync(IProgress<float>? progress = null) => Task.Run(() => LoadAll(progress));

    /// <summary>Forgets what was loaded and frees the devices' copies.</summary>
    public void Unload()
    {
        lock (_lock)
        {
            foreach (object asset in _loaded.Values)
            {
                (asset as Picture)?.Release();
                (asset as SoundClip)?.Release();
            }
            _loaded.Clear();
        }
    }

    private IReadOnlyList<object> LoadAll(IProgress<float>? progress)
    {
        List<object> all = [];
        foreach (AssetEntry entry in Entries)
        {
            all.Add(Load(entry, AssetReaders.TypeOf(entry)));
            progress?.Report(all.Count / (float)Entries.Count);
        }
        return all;
    }

    private static string WithoutNumber(AssetEntry entry) => entry.Name.TrimEnd([.. "0123456789"]);

    private AssetEntry? Find(string name, Type type)
    {
        foreach (AssetEntry entry in _byName[name])
            if (AssetReaders.CanRead(entry, type)) return entry;
        return null;
    }

    private object Load(AssetEntry entry, Type type)
    {
        lock (_lock)
        {
            if (_loaded.TryGetValue((entry, type), out object? known)) return known;
        }
        object asset = AssetReaders.Read(entry, type, () => ReadFile(entry), () => TakesOf(entry));
        lock (_lock)
        {
            return _loaded.TryAdd((entry, type), asset) ? asset : _loaded[(entry, type)];
        }
    }

    /// <summary>Sounds whose names differ only in the last number are the same sound, recorded again.</summary>
    private IReadOnlyList<SoundClip> TakesOf(AssetEntry sound) =>
        [.. Entries.Where(entry => entry.Type == sound.Type && WithoutNumber(entry) == WithoutNumber(sound)).Select(entry => (SoundClip)Load(entry, typeof(SoundClip)))];

    private byte[] ReadFile(AssetEntry entry)
    {
        try
        {
            using ZipArchive zip = ZipFile.OpenRead(_path);
            ZipArchiveEntry file = zip.GetEntry(entry.File) ?? throw Broken(_path, "lacks " + entry.File);
            byte[] bytes = new byte[file.Length];
            using Stream stream = file.Open();
            stream.ReadExactly(bytes);
            // Two machines compare their data by these numbers before they fight: what is read must be what they stand for.
            return Crc32.HashToUInt32(bytes) == file.Crc32 ? bytes : throw Broken(_path, "holds a damaged " + entry.File);
        }
        catch (Exception failure) when (failure is InvalidDataException or EndOfStreamException)
        {
            throw Broken(_path, $"holds a damaged {entry.File} ({failure.Message})", failure);
        }
    }

    private static BrokenBundleException Broken(string path, string how, Exception? cause = null)
    {
        ContentFolder.AskForBuild(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return new BrokenBundleException(Path.GetFileNameWithoutExtension(path), $"The bundle {path} {how}. Build the content again.", cause);
    }
}
