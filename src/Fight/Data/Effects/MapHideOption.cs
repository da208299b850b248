using System.Text.Json.Serialization;

namespace Yearlight.Data.Effects;

/// <summary>Which layers of the stage are hidden.</summary>
[Flags]
public enum MapHideOption
{
    UNSET = 0,

    [JsonStringEnumMemberName("恢复")] Restore = 1,
    Front = 4,
    Back = 8,
    BG = 16,
    Main = 32,
    [JsonStringEnumMemberName("全部")] All = Front | Back | BG | Main,
}
