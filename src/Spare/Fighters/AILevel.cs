namespace Yearlight.Spare.Fighters;

/// <summary>Names of the computer's levels.</summary>
public static class AILevel
{
    public const int VERY_EASY = 1;
    public const int EASY = 2;
    public const int MEDIUM = 3;
    public const int HARD = 4;
    public const int VERY_HARD = 5;
    public const int HELL = 6;
}
