using System.Security.Cryptography;
using Yearlight.Platform.Storage;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Spare.Ads.House;

/// <summary>Keeps the files of the house's ads on this machine: fetched once, checked, and fetched again when they do not fit.</summary>
public sealed class AdAssetManager : IDisposable
{
    private const string CacheFolder = "ad_asset_cache", RegistryFile = "ad_registry.json", Extension = ".bin";

    private readonly string _cache, registryPath;
    private readonly AdRegistry adRegistry;
    private readonly Dictionary<string, CancellationTokenSource> _running = [];
    private AdConfig? currentAdConfig;

    public AdAssetManager(DataFolder folder)
    {
        _cache = Path.Combine(folder.Path, CacheFolder) + Path.DirectorySeparatorChar;
        registryPath = folder.File(RegistryFile);
        Directory.CreateDirectory(_cache);
        adRegistry = AdRegistry.Load(registryPath);
    }

    public TimeSpan retryInterval { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>Attempts for each file.</summary>
    public int maxRetryCount { get; init; } = 3;

    /// <summary>Uses files that are here and unchanged.</summary>
    public bool enableCaching { get; init; } = true;

    /// <summary>For one file.</summary>
    public TimeSpan downloadTimeout { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>All files of an ad are being fetched.</summary>
    public bool isDownloading { get; private set; }

    public void Initialize(AdConfig? config)
    {
        if (config == null || !IsPlainName(config.adId))
        {
            Log.Error(config == null ? "广告配置不能为空" : $"\"{config.adId}\" 不能作为文件夹名");
            return;
        }
        CancelAllDownloads();
        currentAdConfig = config;
    }

    /// <summary>Fetches every file of the ad, one after the other.</summary>
    public async Task DownloadAllAssets()
    {
        if (currentAdConfig is not { assetConfigs.Count: > 0 } ad)
        {
            Log.Error(currentAdConfig == null ? "没有有效的广告配置" : "无效的广告配置");
            return;
        }
        if (isDownloading)
        {
            Log.Warning("下载已在进行中");
            return;
        }
        isDownloading = true;
        try
        {
            await DownloadAll(ad);
        }
        finally
        {
            isDownloading = false;
        }
    }

    /// <summary>Fetches one file of the ad; the same one on its way begins anew.</summary>
    public async Task DownloadAsset(string assetId)
    {
        if (currentAdConfig is not { } ad || ad.assetConfigs.Find(asset => asset.assetId == assetId) is not { } wanted)
        {
            Log.Error(currentAdConfig == null ? "没有有效的广告配置" : "找不到资产配置: " + assetId);
            return;
        }
        if (_running.Remove(assetId, out CancellationTokenSource? before)) await before.CancelAsync();
        CancellationTokenSource stop = _running[assetId] = new CancellationTokenSource();
        string? path = await FetchAsset(ad, wanted, stop.Token);
        if (path != null) await UpdateAdRegistry(ad, [(assetId, path)]);
        if (!stop.IsCancellationRequested) Log.Info($"资产 {assetId} {(path == null ? "下载失败" : "下载完成")}");
    }

    /// <summary>Stops the files that are fetched singly.</summary>
    public void CancelAllDownloads()
    {
        foreach (CancellationTokenSource stop in _running.Values) stop.Cancel();
        _running.Clear();
    }

    public string? GetAssetPath(string adId, string assetId) =>
        adRegistry.Find(adId)?.assets.Find(asset => asset.assetId == assetId && IsInCache(asset.localPath))?.localPath;

    /// <summary>The files of an ad in their order, by their ids.</summary>
    public OrderedDictionary<string, string> GetAdAssetPaths(string adId) =>
        new((adRegistry.Find(adId)?.assets ?? []).Where(asset => IsInCache(asset.localPath)).Select(static asset => KeyValuePair.Create(asset.assetId, asset.localPath)));

    public List<string> GetAllDownloadedAdIds() => adRegistry.adRecords.ConvertAll(static record => record.adId);

    public bool IsAdDownloaded(string adId) => adRegistry.Find(adId) != null;

    /// <summary>Every file that came is still there.</summary>
    public bool IsAdAssetsComplete(string adId) => adRegistry.Find(adId)?.assets.TrueForAll(static asset => File.Exists(asset.localPath)) == true;

    public void ClearAllCache()
    {
        if (TryDeleteFolder(_cache, "清除缓存失败: ")) Log.Info("已清除所有广告缓存");
        Directory.CreateDirectory(_cache);
        adRegistry.adRecords.Clear();
        adRegistry.Save(registryPath);
    }

    public void ClearAdCache(string adId)
    {
        adRegistry.adRecords.RemoveAll(record => record.adId == adId);
        if (IsPlainName(adId) && TryDeleteFolder(_cache + adId, "清除广告缓存失败: ")) Log.Info("已清除广告缓存: " + adId);
        adRegistry.Save(registryPath);
    }

    public void Dispose()
    {
        adRegistry.Save(registryPath);
        CancelAllDownloads();
    }

    /// <summary>Ids come from the web and name files: none may lead out of the cache.</summary>
    private static bool IsPlainName(string id) =>
        id.Length > 0 && id.Trim('.', ' ').Length > 0 && id.IndexOfAny(['/', '\\', ':']) < 0 && id.IndexOfAny(Path.GetInvalidFileNameChars()) < 0;

    private static async Task<string> CalculateFileMD5(string filePath)
    {
        if (!File.Exists(filePath)) return "";
        await using FileStream file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(await MD5.HashDataAsync(file));
    }

    private static bool TryDeleteFolder(string folder, string complaint)
    {
        if (!Directory.Exists(folder)) return false;
        try
        {
            Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error(complaint + failure.Message);
            return false;
        }
    }

    private bool IsInCache(string path) => path.Length > 0 && Path.GetFullPath(path).StartsWith(_cache, StringComparison.Ordinal);

    private async Task DownloadAll(AdConfig ad)
    {
        List<(string Id, string Path)> came = [];
        List<string> failed = [];
        foreach (AdAssetConfig asset in ad.assetConfigs)
        {
            if (await FetchAsset(ad, asset, CancellationToken.None) is { } path) came.Add((asset.assetId, path));
            else failed.Add(asset.assetId);
        }
        if (came.Count > 0) await UpdateAdRegistry(ad, came);
        Log.Info(failed.Count > 0 ? "广告下载部分成功, 失败资产: " + string.Join(", ", failed) : $"广告 {ad.adId} 下载完成");
    }

    /// <summary>Where the file lies now; nothing when it could not be had.</summary>
    private async Task<string?> FetchAsset(AdConfig ad, AdAssetConfig asset, CancellationToken stop)
    {
        if (!IsPlainName(asset.assetId))
        {
            Log.Error($"\"{asset.assetId}\" 不能作为文件名");
            return null;
        }
        string path = GetAssetPath(ad.adId, asset.assetId) ?? Path.Combine(Directory.CreateDirectory(_cache + ad.adId).FullName, asset.assetId + Extension);
        for (int attempt = 1; attempt <= maxRetryCount && !stop.IsCancellationRequested; attempt++)
        {
            if (enableCaching && await IsCacheValid(ad, asset, path))
            {
                Log.Info("使用缓存资产: " + asset.assetId);
                return path;
            }
            if (await TryFetch(asset, path, stop)) return path;
            if (attempt == maxRetryCount || stop.IsCancellationRequested) break;
            Log.Info($"下载失败，{retryInterval.TotalSeconds}秒后重试...");
            await Task.Delay(retryInterval, stop).ContinueWith(static _ => { }, TaskScheduler.Default);
        }
        if (!stop.IsCancellationRequested) Log.Error("资产下载失败: " + asset.assetId);
        return null;
    }

    private async Task<bool> IsCacheValid(AdConfig ad, AdAssetConfig asset, string path) => File.Exists(path) &&
        (asset.assetMD5.Length == 0 || adRegistry.Find(ad.adId)?.assets.Find(known => known.assetId == asset.assetId)?.md5 == await CalculateFileMD5(path));

    private async Task<bool> TryFetch(AdAssetConfig asset, string path, CancellationToken stop)
    {
        Log.Info($"开始下载资产: {asset.assetId} (URL: {asset.assetUrl})");
        if (await FileDownload.Fetch(asset.assetUrl, path, downloadTimeout, stop) is { } fault)
        {
            Log.Error($"{asset.assetId}: {fault}");
            return false;
        }
        Log.Info("资产保存到: " + path);
        var file = new FileInfo(path);
        if (!file.Exists) Log.Error("无法验证MD5，文件不存在");          // whatever guards this machine may have taken it away
        else if (file.Length == 0) Log.Warning("下载的文件大小异常: 0字节");
        else if (await FitsPublishedMD5(asset, path)) return true;
        FileDownload.TryDelete(path);
        return false;
    }

    /// <summary>A file whose MD5 cannot be read is taken as it is.</summary>
    private async Task<bool> FitsPublishedMD5(AdAssetConfig asset, string path)
    {
        if (!WebUtil.IsPage(asset.assetMD5)) return true;
        HttpReply reply = await HttpTransport.Send(new HttpRequestMessage(HttpMethod.Get, asset.assetMD5), downloadTimeout);
        if (reply.Error != null) Log.Warning("MD5下载失败: " + reply.Error);
        string remote = reply.Text.Trim(), local = await CalculateFileMD5(path);
        if (reply.Error != null || remote.Length == 0 || remote == local) return true;
        Log.Warning($"MD5不匹配 (本地: {local} vs 远程: {remote})");
        return false;
    }

    /// <summary>The ad's record is made anew from these files alone.</summary>
    private async Task UpdateAdRegistry(AdConfig ad, List<(string Id, string Path)> files)
    {
        AdRecord record = new() { adId = ad.adId, downloadTimestamp = GameHost.I.Clock.Wall.GetUtcNow().ToUnixTimeSeconds() };
        foreach ((string id, string path) in files)
            if (File.Exists(path))
                record.assets.Add(new AdAssetRecord { assetId = id, localPath = path, fileSize = new FileInfo(path).Length, md5 = await CalculateFileMD5(path) });
        adRegistry.adRecords.RemoveAll(known => known.adId == ad.adId);
        adRegistry.adRecords.Add(record);
        adRegistry.Save(registryPath);
    }
}
