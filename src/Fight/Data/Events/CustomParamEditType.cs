using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>How a variable changes.</summary>
public enum CustomParamEditType
{
    [JsonStringEnumMemberName("赋值")] Assign = 0,
    [JsonStringEnumMemberName("增加")] Add = 1,
    [JsonStringEnumMemberName("减少")] Subtract = 2,
    [JsonStringEnumMemberName("乘以")] Multiply = 3,
    [JsonStringEnumMemberName("除以")] Divide = 4,
    [JsonStringEnumMemberName("初始化赋值")] AssignIfAbsent = 5,
}
