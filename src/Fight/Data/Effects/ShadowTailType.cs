using System.Text.Json.Serialization;

namespace Yearlight.Data.Effects;

/// <summary>The look of the trail that a fighter leaves behind.</summary>
public enum ShadowTailType
{
    [JsonStringEnumMemberName("默认")] Default = 0,
    [JsonStringEnumMemberName("普通")] Normal = 1,
    [JsonStringEnumMemberName("高亮")] Highlight = 2,
    [JsonStringEnumMemberName("叠加")] Overlay = 3,
    [JsonStringEnumMemberName("变暗")] Darken = 4,
    [JsonStringEnumMemberName("纯色")] Solid = 5,
}
