namespace Yearlight.Data.Effects;

/// <summary>What an effect is played as.</summary>
public enum EffectRunType
{
    NORMAL = 0,
    BUFF = 1,
    BACKGROUND = 2,
    HIT = 3,
    DEFENSE = 4,
    VOLUME = 5,
}
