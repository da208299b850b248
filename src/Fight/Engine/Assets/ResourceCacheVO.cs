namespace Yearlight.Engine.Assets;

/// <summary>One opened bundle with the assets that were taken from it. Several assets may share a name.</summary>
public sealed class ResourceCacheVO(Bundle bundle)
{
    private GameMap<string, List<object>> _assets = new();

    /// <summary>Nothing once the bundle was closed.</summary>
    public Bundle? assetBundle { get; private set; } = bundle;

    public void addAsset(string name, object asset)
    {
        if (!_assets.ContainsKey(name)) _assets.Add(name, []);
        List<object> ofName = _assets.Get(name);
        if (!ofName.Contains(asset)) ofName.Add(asset);
    }

    /// <summary>The first asset of exactly this type.</summary>
    public object? getAsset(string name, Type type) => _assets.TryGet(name)?.Find(asset => asset.GetType() == type);

    /// <summary>The first asset of this type or one derived from it.</summary>
    public T? getAsset<T>(string name) where T : class => _assets.TryGet(name)?.OfType<T>().FirstOrDefault();

    public bool isCachedAsset<T>(string name) where T : class => getAsset<T>(name) != null;

    public List<T> getAllAssets<T>(Func<T, bool>? filter = null) where T : class =>
        [.. _assets.Values.SelectMany(ofName => ofName).OfType<T>().Where(asset => filter?.Invoke(asset) ?? true)];

    public void removeAssets(IReadOnlyCollection<object> assets)
    {
        foreach (string name in _assets.Keys)
        {
            List<object> ofName = _assets.Get(name);
            ofName.RemoveAll(assets.Contains);
            if (ofName.Count == 0) _assets.SetRemove(name);
        }
        _assets.RemoveSetted();
    }

    public void removeAllAssets() => _assets = new GameMap<string, List<object>>();

    /// <summary>Closes the bundle, on request with all that was taken from it.</summary>
    public void UnloadAB(bool unloadAssets)
    {
        if (unloadAssets)
        {
            assetBundle?.Unload();
            removeAllAssets();
        }
        assetBundle = null;
    }
}
