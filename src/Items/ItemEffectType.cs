namespace Yearlight.Items;

/// <summary>What an effect of an item changes.</summary>
public enum ItemEffectType
{
    None = 0,
    RestoreHP = 1,
    RestoreMP = 2,
    MaxHPBoost = 3,
    MaxMPBoost = 4,
    AttackBoost = 5,
    DefenseBoost = 6,
    SpeedBoost = 7,

    /// <summary>Whatever is registered under the effect's key.</summary>
    Custom = 99,
}
