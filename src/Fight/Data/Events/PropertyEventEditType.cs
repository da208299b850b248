using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>The page on which an authoring tool shows what changes in a fighter.</summary>
public enum PropertyEventEditType
{
    [JsonStringEnumMemberName("属性")] Properties = 0,
    Buff = 1,
    [JsonStringEnumMemberName("特殊状态")] SpecialState = 2,
}
