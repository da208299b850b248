namespace Yearlight.Data.Challenge;

public enum ChallengeBuffType
{
    Attack = 0,
    Defense = 1,
    Heal = 2,
    Crit = 3,
    Armor = 4,
    Cooldown = 5,
}
