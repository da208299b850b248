using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>Special rules of a hit.</summary>
[Flags]
public enum HitAdvanceOptions
{
    None = 0,

    /// <summary>A guard holds only towards the attacker.</summary>
    [JsonStringEnumMemberName("面向判定")] CheckDirect = 2,
    [JsonStringEnumMemberName("破除防御")] BreakDefense = 4,
    [JsonStringEnumMemberName("无视防御")] IgnoreDefense = 8,
    [JsonStringEnumMemberName("无视台阶")] CrossPlatforms = 16,
    [JsonStringEnumMemberName("无视钢身")] IgnoreSteelBody = 32,
    [JsonStringEnumMemberName("无视超级钢身")] IgnoreHeavySteelBody = 64,
    [JsonStringEnumMemberName("面对面判定")] FaceToFaceOnly = 128,
    [JsonStringEnumMemberName("无视攻击面")] IgnoreHitArea = 256,
    [JsonStringEnumMemberName("自定义特效")] CustomEffect = 1024,
    [JsonStringEnumMemberName("强行破防")] ForceBreakDefense = 2048,
    [JsonStringEnumMemberName("无差别攻击")] Indiscriminate = 4096,
}
