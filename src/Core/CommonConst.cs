using System.Text.Json.Serialization;

namespace Yearlight.Core;

/// <summary>Small enumerations that bodies, shots and fighter events share. Data files write the name, its label or the number.</summary>
public static class CommonConst
{
    /// <summary>A switch that may be left open.</summary>
    public enum CustomChecker
    {
        Unset = 0,
        Yes = 1,
        No = 2,
    }

    /// <summary>The kind of finishing move that an effect belongs to.</summary>
    public enum BishaChecker
    {
        Unset = 0,
        [JsonStringEnumMemberName("必杀")] Super = 1,
        [JsonStringEnumMemberName("超必杀")] Ultimate = 2,
        Finish = 3,
    }

    /// <summary>Which defence a hit goes through.</summary>
    public enum IngoreDefenseType
    {
        No = 0,
        Yes = 1,
        [JsonStringEnumMemberName("钢身")] SteelBody = 2,
        [JsonStringEnumMemberName("超级钢身")] HeavySteelBody = 3,
        All = 4,
    }

    /// <summary>How much a shot withstands: small, medium and large wave, special moves, invincible.</summary>
    public enum BulletLifeSet
    {
        [JsonStringEnumMemberName("小波")] Small = 0,
        [JsonStringEnumMemberName("中波")] Medium = 1,
        [JsonStringEnumMemberName("大波")] Large = 2,
        [JsonStringEnumMemberName("必杀")] Super = 3,
        [JsonStringEnumMemberName("超必杀")] Ultimate = 4,
        [JsonStringEnumMemberName("超必杀SP")] UltimateSp = 5,
        [JsonStringEnumMemberName("无敌")] Invincible = 6,
    }

    /// <summary>How a shot moves: straight, at an angle, or after its target.</summary>
    public enum BulletMoveType
    {
        [JsonStringEnumMemberName("传统")] Straight = 0,
        [JsonStringEnumMemberName("角度")] Angle = 1,
        [JsonStringEnumMemberName("跟踪")] Follow = 2,
    }

    public enum ConditionLogicType
    {
        AND = 0,
        OR = 1,
    }

    public enum HitTargetChecker
    {
        UNSET = 0,
        HIT = 1,
        HIT_OR_DEF = 2,
        MISS = 3,
    }

    /// <summary>Which edge of the world a body touches, for each axis.</summary>
    public enum TouchBoundType
    {
        NO = 0,
        LEFT = 1,
        RIGHT = 2,
        TOP = 3,
        BOTTOM = 4,
    }

    /// <summary>How an event applies its set of allowed actions.</summary>
    public enum ActionSetMode
    {
        Merge = 0,
        Override = 1,
        Clear = 2,
    }

    /// <summary>How a special state applies its set of allowed actions.</summary>
    public enum SpActionSetMode
    {
        Unset = 0,
        Replace = 1,
        Limit = 2,
    }

    /// <summary>Ascending or descending.</summary>
    public enum OrderType
    {
        [JsonStringEnumMemberName("正序")] Forward = 0,
        [JsonStringEnumMemberName("倒序")] Reverse = 1,
    }

    /// <summary>The life of a shot of this class; 0 for an unknown one.</summary>
    public static int GetBulletLife(BulletLifeSet lifeSet) => lifeSet switch
    {
        BulletLifeSet.Small => 20,
        BulletLifeSet.Medium => 60,
        BulletLifeSet.Large => 180,
        BulletLifeSet.Super => 360,
        BulletLifeSet.Ultimate => 700,
        BulletLifeSet.UltimateSp => 1200,
        BulletLifeSet.Invincible => 99999,
        _ => 0,
    };
}
