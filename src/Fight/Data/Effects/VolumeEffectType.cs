using System.Text.Json.Serialization;

namespace Yearlight.Data.Effects;

/// <summary>What happens to the whole picture.</summary>
public enum VolumeEffectType
{
    CLEAR = -1,
    UNSET = 0,
    [JsonStringEnumMemberName("炫光")] Glare = 1,
    [JsonStringEnumMemberName("黑暗")] Dark = 2,
    [JsonStringEnumMemberName("火焰")] Fire = 3,
    [JsonStringEnumMemberName("冰冻")] Ice = 4,
    [JsonStringEnumMemberName("水")] Water = 5,
    [JsonStringEnumMemberName("毒")] Poison = 6,
    [JsonStringEnumMemberName("反色")] Invert = 9,
    [JsonStringEnumMemberName("幻术")] Illusion = 10,
    [JsonStringEnumMemberName("爆炸")] Explosion = 11,
    [JsonStringEnumMemberName("血")] Blood = 12,
    [JsonStringEnumMemberName("晕眩")] Dizzy = 13,
    [JsonStringEnumMemberName("模糊")] Blur = 20,
    [JsonStringEnumMemberName("运动模糊")] MotionBlur = 21,
    [JsonStringEnumMemberName("玻璃碎")] BrokenGlass = 22,
    [JsonStringEnumMemberName("力量")] Power = 23,
    TV = 50,
    [JsonStringEnumMemberName("像素化")] Pixelate = 51,
    [JsonStringEnumMemberName("流动")] Flow = 52,
}
