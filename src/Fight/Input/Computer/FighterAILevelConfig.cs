using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer;

/// <summary>
/// How strong the opponent is at one level. Rates are the upper ends of random draws: the smaller, the more often it acts.
/// Holds are the seconds that it pauses after something.
/// </summary>
public sealed record FighterAILevelConfig
{
    public AILevel AILevel { get; set; } = AILevel.VERY_EASY;
    public float ActionRate { get; set; } = 100;
    public float AttackRate { get; set; } = 100;
    public float SkillRate { get; set; } = 100;
    public float BishaRate { get; set; } = 100;
    public float IdleHold { get; set; } = 1;
    public float DefenseHold { get; set; } = 1;
    public float MoveHold { get; set; } = 1;
    public float AttackHold { get; set; } = 1;
    public float SkillHold { get; set; } = 1;
    public float BishaHold { get; set; } = 1;
}
