using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>Where a value comes from: the text itself, a variable, or a value of the fighter.</summary>
public enum CustomParamValueType
{
    [JsonStringEnumMemberName("值")] Literal = 0,
    [JsonStringEnumMemberName("自定义变量")] Variable = 1,
    HP = 10,
    QI = 11,
    ENERTY = 12,
    GHOST = 13,
    [JsonStringEnumMemberName("HP_百分比")] HpPercent = 20,
    [JsonStringEnumMemberName("QI_百分比")] QiPercent = 21,
}
