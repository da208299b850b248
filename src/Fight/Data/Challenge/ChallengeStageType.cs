namespace Yearlight.Data.Challenge;

/// <summary>How a challenge is won and lost.</summary>
public enum ChallengeStageType
{
    /// <summary>Beat every wave.</summary>
    Normal = 0,

    /// <summary>The same, with a boss in it.</summary>
    Boss = 2,

    /// <summary>Beat so many before the time is over.</summary>
    TimeLimitKill = 4,

    /// <summary>Still stand when the time is over.</summary>
    TimeLimitSurvive = 5,
}
