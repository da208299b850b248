using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>The page on which an authoring tool shows a call for helpers.</summary>
public enum FighterEffectEditType
{
    [JsonStringEnumMemberName("特效")] Effect = 0,
    [JsonStringEnumMemberName("选项")] Options = 1,
}
