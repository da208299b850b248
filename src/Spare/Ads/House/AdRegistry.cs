using System.Text.Json;
using Yearlight.Platform.Storage;

namespace Yearlight.Spare.Ads.House;

/// <summary>Which ads lie on this machine, and with which files.</summary>
public sealed class AdRegistry
{
    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    public List<AdRecord> adRecords { get; set => field = value ?? []; } = [];

    /// <summary>An empty one when there is none, or one that cannot be read.</summary>
    public static AdRegistry Load(string path)
    {
        if (!File.Exists(path)) return new AdRegistry();
        try
        {
            AdRegistry registry = JsonSerializer.Deserialize<AdRegistry>(File.ReadAllText(path)) ?? new AdRegistry();
            Log.Info($"已加载广告注册表, 包含 {registry.adRecords.Count} 条广告记录");
            return registry;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("加载广告注册表失败: " + failure.Message);
            return new AdRegistry();
        }
    }

    public void Save(string path)
    {
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(this, Format));
            Log.Info("广告注册表已保存至: " + path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("保存广告注册表失败: " + failure.Message);
        }
    }

    public AdRecord? Find(string adId) => adRecords.Find(record => record.adId == adId);
}
