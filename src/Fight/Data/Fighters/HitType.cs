namespace Yearlight.Data.Fighters;

/// <summary>The kind of a hit: picks its effects and sounds and the debuff of its element.</summary>
public enum HitType
{
    None = 0,
    Slash = 1,
    SlashMedium = 2,
    SlashHeady = 3,
    Punch = 11,
    PunchMedium = 12,
    PunchHeavy = 13,
    Magic = 21,
    MagicMedium = 22,
    MagicHeavy = 23,
    Fire = 51,
    Ice = 61,
    Thunder = 71,
    Stone = 81,
    Poision = 91,
    Catch = 101,
    Catch2 = 102,
}
