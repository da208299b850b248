namespace Yearlight.Data.Events;

/// <summary>What a special state changes and allows.</summary>
[Flags]
public enum SpActionSets
{
    None = 0,
    ChangeSpeed = 2,
    ChangeJumpPower = 4,
    AllowMove = 8,
    AllowDash = 16,
    AllowJump = 32,
    AllowDefense = 64,
    AllowAirMoveLR = 256,
    AllowAirMoveUpDown = 512,
    AllowFace = 1024,
}
