namespace Yearlight.Data.Fighters;

/// <summary>How a fighter guards; picks the guard's effects and sounds.</summary>
public enum DefenseType
{
    Swoard = 1,
    Hand = 2,
}
