namespace Yearlight.Spare.Modes;

/// <summary>How far a challenge is, in one word.</summary>
public enum ChallengeStageStatus
{
    NotStarted = 0,
    Spawning = 1,
    Fighting = 2,
    BossFocus = 3,
    Completed = 4,
    Failed = 5,
    TimeLimitKill = 6,
    TimeLimitSurvive = 7,
}
