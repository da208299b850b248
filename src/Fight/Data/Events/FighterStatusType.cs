using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>What a fighter is going through, as conditions ask for it.</summary>
public enum FighterStatusType
{
    [JsonStringEnumMemberName("正常")] Normal = 0,
    [JsonStringEnumMemberName("硬直")] Stiff = 1,
    [JsonStringEnumMemberName("受击")] Hurt = 2,
    [JsonStringEnumMemberName("攻击")] Attacking = 3,
    [JsonStringEnumMemberName("技能")] Skill = 4,
    [JsonStringEnumMemberName("必杀")] Super = 5,
    [JsonStringEnumMemberName("击飞")] KnockedFlying = 6,
    [JsonStringEnumMemberName("防御")] Guarding = 7,
    [JsonStringEnumMemberName("跳跃")] Jumping = 8,
    [JsonStringEnumMemberName("迅踏")] Dashing = 9,
    [JsonStringEnumMemberName("行走")] Walking = 10,
}
