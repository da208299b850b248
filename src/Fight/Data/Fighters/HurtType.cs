namespace Yearlight.Data.Fighters;

/// <summary>How a hurt defender reacts.</summary>
public enum HurtType
{
    /// <summary>Damage and effect only.</summary>
    None = -1,
    Hurt = 0,
    HurtFly = 1,
}
