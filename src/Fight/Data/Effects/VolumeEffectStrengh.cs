namespace Yearlight.Data.Effects;

/// <summary>How strongly the whole picture changes.</summary>
public enum VolumeEffectStrengh
{
    DEFAULT = 0,
    LITE = 1,
    MEDIUM = 2,
    HEAVY = 3,
}
