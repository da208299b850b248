using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>Which targets a check area answers to.</summary>
public enum CheckHitTargetBeHitType
{
    [JsonStringEnumMemberName("始终触发")] Always = 0,

    /// <summary>Those that accept any hit or catches only.</summary>
    [JsonStringEnumMemberName("可被抓时也触发")] CatchableToo = 1,

    /// <summary>Those that accept any hit.</summary>
    [JsonStringEnumMemberName("普通触发")] Normal = 2,
}
