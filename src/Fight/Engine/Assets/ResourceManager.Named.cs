namespace Yearlight.Engine.Assets;

/// <content>Single assets of several bundles at once.</content>
public static partial class ResourceManager
{
    /// <summary>Keeps the named assets of opened bundles in memory, and on request closes the bundles after it.</summary>
    public static async Task cacheABAssets<T>(CacheType type, string[] paths, string[]? cacheNames, bool unloadABAfterLoad,
        LoadProgressHandler? progressHandler = null, LoadCompleteHandler? completeHandler = null) where T : class
    {
        string[] names = cacheNames ?? [];
        for (int i = 0; i < paths.Length; i++)
        {
            string key = getCacheKey(type, paths[i]) ?? paths[i];
            if (!_assetCache.TryGetValue(key, out ResourceCacheVO? entry))
            {
                Log.Error("cacheABAssets 尚未加载AB包：" + key);
                continue;
            }
            for (int j = 0; j < names.Length; j++)
            {
                string name = names[j];
                T? asset = await Task.Run(() => entry.assetBundle?.Get<T>(name));
                progressHandler?.Invoke((i + (j + 1f) / names.Length) / paths.Length);
                if (asset != null) entry.addAsset(name, asset);
                else Log.Warning($"缓存失败，在AB包 [{key}] 中未找到资源：{name}");
            }
            if (unloadABAfterLoad) entry.UnloadAB(false);
        }
        completeHandler?.Invoke();
    }

    /// <summary>Closes a bundle, on request with all that was taken from it.</summary>
    public static void unloadABAssets(CacheType type, string path, bool unloadAssets)
    {
        if (getCacheKey(type, path) is not { } key || !_assetCache.TryGetValue(key, out ResourceCacheVO? entry)) return;
        entry.UnloadAB(unloadAssets);
        if (unloadAssets) _assetCache.Remove(key);
    }
}
