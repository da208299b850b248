namespace Yearlight.Data.Fighters;

/// <summary>The slots of a fighter's action table.</summary>
public enum FighterActionType
{
    None = -1,
    Attack = 0,
    AttackAir = 1,
    Skill1 = 11,
    Skill2 = 12,
    ZH_Air = 13,
    Zhao1 = 21,
    Zhao2 = 22,
    Zhao3 = 23,
    Bisha = 31,
    BishaUp = 32,
    BishaSuper = 33,
    BishaAir = 34,
    Catch1 = 35,
    Catch2 = 36,
    ZelTor = 41,
    ZelTorW = 42,
    ZelTorS = 43,
    Jump = 100,
    JumpDown = 101,
    Dash = 102,
    Idle = 200,
    Walk = 201,
    Defense = 202,
}
