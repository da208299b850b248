namespace Yearlight.Data.Fighters;

/// <summary>What can be on a fighter for a while.</summary>
public enum BuffType
{
    FIRE = 0,
    ICE = 1,
    THUNDER = 2,
    POISION = 3,
    STEEL_BODY = 4,
    POWER = 5,
    DEFENSE = 6,
    SPEED = 7,
    CUSTOM = 8,
}
