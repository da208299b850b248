namespace Yearlight.Data.Fighters;

/// <summary>Words of the computer opponent.</summary>
public static class fighterAIConst
{
    public enum AILevel
    {
        NONE = 0,
        VERY_EASY = 1,
        EASY = 2,
        MEDIUM = 3,
        HARD = 4,
        VERY_HARD = 5,
        EXPERT = 6,
    }

    /// <summary>After what the opponent pauses.</summary>
    public enum HoldType
    {
        Idle = 0,
        Defense = 1,
        Move = 2,
        Attack = 3,
        Skill = 4,
        Bisha = 5,
    }

    /// <summary>For what a random number is drawn.</summary>
    public enum ActionRateType
    {
        Default = 0,
        Attack = 1,
        Skill = 2,
        Bisha = 3,
    }
}
