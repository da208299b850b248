using System.Collections.Concurrent;
using System.Net;
using Yearlight.Fixtures;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Storage;
using Yearlight.Spare.Ads.House;

namespace Yearlight.Spare.Ads;

public sealed class AdAssetTests : IDisposable
{
    private static readonly byte[] Picture = [1, 2, 3];

    private readonly HeadlessGame _game = new();
    private readonly HttpListener _server = new();
    private readonly string _address = $"http://127.0.0.1:{FreePort.Tcp()}/";
    private readonly ConcurrentDictionary<string, byte[]> _files = new();
    private readonly ConcurrentQueue<string> _asked = new();

    public AdAssetTests()
    {
        _server.Prefixes.Add(_address);
        _server.Start();
        _ = Serve();
    }

    private DataFolder Folder => _game.Host.Get<DataFolder>();

    [Fact]
    public async Task Files_come_once_and_are_found_again_after_a_restart()
    {
        _files["one"] = Picture;
        _files["one.md5"] = "5289df737df57326fcdd22597afb1fac\n"u8.ToArray();
        using (AdAssetManager first = Manager(Ad("ad", ("one", true)))) await first.DownloadAllAssets();
        using AdAssetManager cache = Manager(Ad("ad", ("one", true)));
        await cache.DownloadAllAssets();
        Assert.Equal(["one", "one.md5"], _asked);
        Assert.True(cache.IsAdAssetsComplete("ad"));
        Assert.Equal(Picture, await File.ReadAllBytesAsync(cache.GetAdAssetPaths("ad")["one"]));

        cache.ClearAdCache("ad");
        Assert.False(cache.IsAdDownloaded("ad"));
        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(Folder.Path, "ad_asset_cache")));
    }

    [Fact]
    public async Task What_does_not_fit_or_is_empty_is_tried_again_and_then_given_up()
    {
        (_files["wrong"], _files["wrong.md5"], _files["empty"], _files["good"]) = (Picture, "0"u8.ToArray(), [], Picture);
        using AdAssetManager cache = Manager(Ad("ad", ("wrong", true), ("empty", false), ("missing", false), ("good", false)));
        await cache.DownloadAllAssets();
        Assert.Equal([3, 3, 3, 1], new[] { "wrong", "empty", "missing", "good" }.Select(name => _asked.Count(name.Equals)));
        Assert.Equal(["good"], cache.GetAdAssetPaths("ad").Keys);
        Assert.Single(Directory.GetFiles(Path.Combine(Folder.Path, "ad_asset_cache", "ad")));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("../saves")]
    [InlineData("")]
    public async Task Ids_from_the_web_lead_nowhere_else(string id)
    {
        _files["x"] = Picture;
        string save = Folder.File("saves.json");
        await File.WriteAllTextAsync(save, "{}");
        using AdAssetManager cache = Manager(Ad(id, ("x", false)));
        await cache.DownloadAllAssets();
        cache.Initialize(new AdConfig { adId = "ad", assetConfigs = [new AdAssetConfig { assetId = id, assetUrl = _address + "x" }] });
        await cache.DownloadAllAssets();
        cache.ClearAdCache(id);
        Assert.Empty(_asked);
        Assert.True(File.Exists(save));
    }

    public void Dispose()
    {
        _server.Close();
        _game.Dispose();
    }

    private AdAssetManager Manager(AdConfig ad)
    {
        AdAssetManager cache = new(Folder) { retryInterval = TimeSpan.Zero };
        cache.Initialize(ad);
        return cache;
    }

    private AdConfig Ad(string id, params (string Name, bool IsChecked)[] files) => new()
    {
        adId = id,
        assetConfigs = [.. files.Select(file => new AdAssetConfig
        {
            assetId = file.Name,
            assetUrl = _address + file.Name,
            assetMD5 = file.IsChecked ? _address + file.Name + ".md5" : "",
        })],
    };

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            try
            {
                HttpListenerContext call = await _server.GetContextAsync();
                string name = call.Request.Url!.AbsolutePath[1..];
                _asked.Enqueue(name);
                if (_files.TryGetValue(name, out byte[]? bytes)) await call.Response.OutputStream.WriteAsync(bytes);
                else call.Response.StatusCode = 404;
                call.Response.Close();
            }
            catch (Exception)
            {
                // The client hung up, or the test is over, and with it this loop.
            }
        }
    }
}
