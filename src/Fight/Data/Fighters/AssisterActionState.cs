namespace Yearlight.Data.Fighters;

/// <summary>What a fighter's assist is doing; anything but <see cref="NONE"/> means that it is on the stage.</summary>
public enum AssisterActionState
{
    NONE = 0,
    INTRO = 1,
    ATTACK_ING = 2,
    HURT = 3,
    FREEZE = 4,
}
