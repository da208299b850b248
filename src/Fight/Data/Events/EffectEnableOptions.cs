using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>Sides of an effect that an event may switch off.</summary>
[Flags]
public enum EffectEnableOptions
{
    None = 0,
    [JsonStringEnumMemberName("声音")] Sound = 2,
    [JsonStringEnumMemberName("震动")] Shake = 4,
    [JsonStringEnumMemberName("冻结")] Freeze = 8,
    [JsonStringEnumMemberName("慢放")] SlowDown = 16,
    [JsonStringEnumMemberName("方向")] Direction = 32,
    [JsonStringEnumMemberName("闪光")] Shine = 64,
    [JsonStringEnumMemberName("聚焦")] Focus = 128,
    [JsonStringEnumMemberName("跟随")] Follow = 256,
    [JsonStringEnumMemberName("地图")] Map = 512,
    [JsonStringEnumMemberName("全开")] All = 1022,
}
