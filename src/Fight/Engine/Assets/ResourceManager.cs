using Yearlight.Data.Fighters;
using Yearlight.Platform.Scenes;

namespace Yearlight.Engine.Assets;

/// <summary>
/// Opens bundles, keeps what was taken from them, and loads scenes that wait until they are shown.
/// Nothing here blocks the window: long work goes on between display frames and reports how far it is.
/// </summary>
public static partial class ResourceManager
{
    /// <summary>How the large portraits of those begin who have lost. No menu keeps them at hand.</summary>
    public const string BeatenPrefix = "beaten_";

    private const string AvatarPrefix = "AVR_";

    private static readonly Dictionary<string, ResourceCacheVO> _assetCache = [];

    /// <summary>What the present fight has asked for. <see cref="AssetIds"/> keeps it.</summary>
    private static readonly HashSet<(Type, string)> _currentCacheGameAssets = [];
    private static readonly HashSet<Bundle> _fightBundles = [];

    private static SceneLoad? _sceneAsync;
    private static int _avatarClears;

    public delegate void LoadProgressHandler(float progress);

    public delegate void LoadCompleteHandler();

    public delegate void ErrorHandler(string msg);

    /// <summary>A bundle did not open.</summary>
    public static event ErrorHandler? onError;

    /// <summary>The kinds of caches.</summary>
    public enum CacheType
    {
        DEFAULT = 0,
    }

    private static ResourceCacheVO? Pictures => _assetCache.GetValueOrDefault(Key("pictures"));

    public static string? getCacheKey(CacheType t, string path) => t == CacheType.DEFAULT ? "default_" + path : null;

    /// <summary>Whether the bundle of this name was opened.</summary>
    public static bool IsOpen(string bundle) => _assetCache.ContainsKey(Key(bundle));

    /// <summary>Whether "gamedata" holds a file of this name.</summary>
    public static bool HasGameData(string name) => _assetCache.GetValueOrDefault(Key("gamedata"))?.isCachedAsset<object>(name) == true;

    /// <summary>Opens bundles one after the other; with <paramref name="loadAllAssets"/> each is read whole and closed again. What fails is reported and passed over.</summary>
    public static async Task LoadAndCacheAB(CacheType type, string[] paths, bool loadAllAssets,
        LoadProgressHandler? progressHandler = null, LoadCompleteHandler? completeHandler = null)
    {
        for (int i = 0; i < paths.Length; i++)
        {
            string path = paths[i], key = getCacheKey(type, path) ?? path;
            if (_assetCache.ContainsKey(key))
            {
                Log.Warning($"[重复加载] {key} 已经加载并缓存，跳过加载！");
                continue;
            }
            progressHandler?.Invoke(((loadAllAssets ? 0.5f : 1) + i) / paths.Length);
            if (await Task.Run(() => Bundles.At(path)) is not { } bundle)
            {
                string failure = "加载AB包失败：" + path;
                Log.Error(failure);
                onError?.Invoke(failure);
                continue;
            }
            var entry = _assetCache[key] = new ResourceCacheVO(bundle);
            if (!loadAllAssets) continue;
            await TakeAll(bundle, entry);
            progressHandler?.Invoke((i + 1f) / paths.Length);
            entry.UnloadAB(false);
        }
        completeHandler?.Invoke();
    }

    /// <summary>Reads what a fight needs, so that nothing is read while it runs.</summary>
    public static async Task CacheGameAssets(CacheGameAssetsVO cacheGameAssetsVO,
        LoadProgressHandler? progressHandler = null, LoadCompleteHandler? completeHandler = null)
    {
        var wanted = cacheGameAssetsVO.getAllAssets();
        for (int s = 0; s < wanted.Count; s++)
        {
            (Type type, List<string> names) = wanted.GetAt(s);
            for (int k = 0; k < names.Count; k++)
            {
                string name = names[k];
                if (_currentCacheGameAssets.Contains((type, name))) Log.Info("already cached! " + name);
                else if (await Task.Run(() => AssetIds.Find(type, name)) is { } asset)
                {
                    _currentCacheGameAssets.Add((type, name));
                    TakeBundle(name);
                    if (asset is FighterAssetParam fighter)
                        foreach (FighterAssetParam form in fighter.Forms) TakeBundle(form.id);
                }
                progressHandler?.Invoke(((k + 1f) / names.Count + s) / wanted.Count);
            }
        }
        completeHandler?.Invoke();
    }

    /// <summary>Lets go of what the last fight had loaded; its pictures leave the drawing device.</summary>
    public static void ClearGameAssets()
    {
        _currentCacheGameAssets.Clear();
        foreach (Bundle bundle in _fightBundles) bundle.Unload();
        _fightBundles.Clear();
    }

    public static T? getGameDataFromAB<T>(string name) where T : class => getAssetsFromAB<T>(CacheType.DEFAULT, ResUtils.getABUrl("gamedata"), name);

    public static T? getPictureFromAB<T>(string name) where T : class => getAssetsFromAB<T>(CacheType.DEFAULT, ResUtils.getABUrl("pictures"), name);

    public static T? getAudioFromAB<T>(string name) where T : class => getAssetsFromAB<T>(CacheType.DEFAULT, ResUtils.getABUrl("audios"), name);

    /// <summary>An asset by name: what was kept, else straight from the open bundle. Nothing, with a line in the log, when there is none.</summary>
    public static T? getAssetsFromAB<T>(CacheType type, string path, string name) where T : class
    {
        string? key = getCacheKey(type, path);
        if (key == null || !_assetCache.TryGetValue(key, out ResourceCacheVO? entry)) return Missing<T>("getAssetsFromAB 尚未加载AB包：" + key);
        try
        {
            if (entry.getAsset<T>(name) is { } kept) return kept;
            if (ReadKeptText<T>(entry, name) is { } record) return record;
            if (entry.assetBundle == null) return Missing<T>($"AB包 [{key}] 已销毁，未找到资源：{name}");
            if (entry.assetBundle.Get<T>(name) is not { } asset) return Missing<T>($"在AB包 [{key}] 中未找到资源：{name}");
            Log.Warning($"在AB包 [{key}] 中未缓存资源：{name}");
            return asset;
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException)
        {
            return Missing<T>($"getAssetsFromAB({type}, {path}, {name}) : {failure.Message}");
        }
    }

    /// <summary>A large portrait. It stays in memory until <see cref="ClearAvatarCache"/>.</summary>
    public static Picture? GetAvatar(string? assetName)
    {
        if (string.IsNullOrEmpty(assetName) || Pictures is not { } entry) return null;
        if (entry.getAsset<Picture>(assetName) is { } kept) return kept;
        if (entry.assetBundle?.Get<Picture>(assetName) is not { } avatar) return null;
        entry.addAsset(assetName, avatar);
        return avatar;
    }

    /// <summary>Brings all large portraits into memory, one in each display frame, until somebody clears them.</summary>
    public static async Task CacheAllAvatars()
    {
        int clears = _avatarClears;
        foreach (AssetEntry avatar in Pictures?.assetBundle?.Entries ?? [])
        {
            if (clears != _avatarClears) return;
            if (!avatar.Name.StartsWith(AvatarPrefix, StringComparison.Ordinal)) continue;
            if (GetAvatar(avatar.Name) is { } portrait) GameHost.I.Find<IPictureStore>()?.Load(portrait);
            await Task.Yield();
        }
    }

    /// <summary>Lets go of all portraits but the excepted ones.</summary>
    public static void ClearAvatarCache(Func<Picture, bool>? except = null)
    {
        _avatarClears++;
        if (Pictures is not { } entry) return;
        List<Picture> gone = entry.getAllAssets<Picture>(avatar =>
            (avatar.Name.StartsWith(AvatarPrefix, StringComparison.Ordinal) || avatar.Name.StartsWith(BeatenPrefix, StringComparison.Ordinal))
            && except?.Invoke(avatar) != true);
        entry.removeAssets(gone);
        gone.ForEach(avatar => avatar.Release());
    }

    /// <summary>Forgets every bundle, scene and asset.</summary>
    public static void Reset()
    {
        _assetCache.Clear();
        _fightBundles.Clear();
        _currentCacheGameAssets.Clear();
        _sceneAsync = null;
        Bundles.Clear();
    }

    private static string Key(string bundle) => getCacheKey(CacheType.DEFAULT, ResUtils.getABUrl(bundle))!;

    private static async Task TakeAll(Bundle bundle, ResourceCacheVO entry)
    {
        IReadOnlyList<object> assets = await bundle.LoadAllAsync();
        for (int i = 0; i < assets.Count; i++) entry.addAsset(bundle.Entries[i].Name, assets[i]);
    }

    /// <summary>Data files are kept as text; the first question for a record reads it.</summary>
    private static T? ReadKeptText<T>(ResourceCacheVO entry, string name) where T : class
    {
        if (entry.getAsset<TextAsset>(name) is not { } text) return null;
        T record = RecordReader.Read<T>(new RecordText(name, text.Bytes));
        entry.addAsset(name, record);
        return record;
    }

    /// <summary>The pictures of this bundle leave the drawing device after the fight.</summary>
    private static void TakeBundle(string name)
    {
        if (Bundles.Exists(name) && Bundles.Find(name) is { } bundle) _fightBundles.Add(bundle);
    }

    private static T? Missing<T>(string text) where T : class
    {
        Log.Error(text);
        return null;
    }
}
