using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>What a change or a test is about: a variable, or a value of the fighter.</summary>
public enum CustomParamType
{
    [JsonStringEnumMemberName("自定义变量")] Variable = 0,
    HP = 10,
    QI = 11,
    ENERTY = 12,
    GHOST = 13,
    [JsonStringEnumMemberName("HP_百分比")] HpPercent = 20,
    [JsonStringEnumMemberName("QI_百分比")] QiPercent = 21,
}
