namespace Yearlight.Core;

/// <summary>Small enumerations that bodies, shots and fighter events share. Data files store their numbers.</summary>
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
        必杀 = 1,
        超必杀 = 2,
        Finish = 3,
    }

    /// <summary>Which defence a hit goes through.</summary>
    public enum IngoreDefenseType
    {
        No = 0,
        Yes = 1,
        钢身 = 2,
        超级钢身 = 3,
        All = 4,
    }

    /// <summary>How much a shot withstands: small, medium and large wave, special moves, invincible.</summary>
    public enum BulletLifeSet
    {
        小波 = 0,
        中波 = 1,
        大波 = 2,
        必杀 = 3,
        超必杀 = 4,
        超必杀SP = 5,
        无敌 = 6,
    }

    /// <summary>How a shot moves: straight, at an angle, or after its target.</summary>
    public enum BulletMoveType
    {
        传统 = 0,
        角度 = 1,
        跟踪 = 2,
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
        正序 = 0,
        倒序 = 1,
    }

    /// <summary>The life of a shot of this class; 0 for an unknown one.</summary>
    public static int GetBulletLife(BulletLifeSet lifeSet) => lifeSet switch
    {
        BulletLifeSet.小波 => 20,
        BulletLifeSet.中波 => 60,
        BulletLifeSet.大波 => 180,
        BulletLifeSet.必杀 => 360,
        BulletLifeSet.超必杀 => 700,
        BulletLifeSet.超必杀SP => 1200,
        BulletLifeSet.无敌 => 99999,
        _ => 0,
    };
}
