using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>How two values are compared.</summary>
public enum PropertyMatchType
{
    [JsonStringEnumMemberName("等于")] Equal = 0,
    [JsonStringEnumMemberName("不等于")] NotEqual = 1,
    [JsonStringEnumMemberName("大于")] Greater = 2,
    [JsonStringEnumMemberName("大于等于")] GreaterOrEqual = 3,
    [JsonStringEnumMemberName("小于")] Less = 4,
    [JsonStringEnumMemberName("小于等于")] LessOrEqual = 5,
}
