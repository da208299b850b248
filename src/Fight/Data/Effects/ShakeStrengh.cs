namespace Yearlight.Data.Effects;

/// <summary>How hard the picture and the pads shake.</summary>
public enum ShakeStrengh
{
    NONE = 0,
    LITE = 1,
    MEDIUM = 2,
    HEAVY = 3,
    OVER = 99,
}
