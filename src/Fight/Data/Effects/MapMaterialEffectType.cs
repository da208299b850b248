using System.Text.Json.Serialization;

namespace Yearlight.Data.Effects;

/// <summary>How the stage is drawn for a while.</summary>
public enum MapMaterialEffectType
{
    UNSET = 0,
    RESUME = 1,
    [JsonStringEnumMemberName("静态默认")] Still = 2,
    [JsonStringEnumMemberName("运动模糊")] MotionBlur = 3,
    [JsonStringEnumMemberName("反色")] Invert = 4,
    [JsonStringEnumMemberName("黑暗")] Dark = 5,
}
