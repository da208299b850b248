namespace Yearlight.Data.Effects;

/// <summary>What happens to the stage's light.</summary>
public enum LightEffectType
{
    None = 0,
    ON = 1,
    OFF = 2,
    DARK = 3,
    DARK_BG = 4,
}
