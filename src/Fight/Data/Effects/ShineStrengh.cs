namespace Yearlight.Data.Effects;

/// <summary>How bright the screen flashes.</summary>
public enum ShineStrengh
{
    NONE = 0,
    LITE = 1,
    MEDIUM = 2,
    HEAVY = 3,
}
