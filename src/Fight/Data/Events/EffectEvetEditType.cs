using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>The page on which an authoring tool shows an effect.</summary>
public enum EffectEvetEditType
{
    [JsonStringEnumMemberName("特效")] Effect = 0,
    [JsonStringEnumMemberName("选项")] Options = 1,
    [JsonStringEnumMemberName("画面增强")] Picture = 2,
}
