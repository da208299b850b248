namespace Yearlight.Engine.Models;

/// <summary>The numbers that tune a fight. Times in seconds, shares between 0 and 1.</summary>
public sealed class GameConfigModel
{
    public int hpMax { get; set; } = 1000;

    /// <summary>Energy: what is spent, and how it comes back.</summary>
    public int energyLoseDash { get; set; } = 30;
    public float energyAdd { get; set; } = 1;
    public float energyAddDefense { get; set; } = 0.5f;
    public float energyRecoverDelay { get; set; } = 0.6f;

    /// <summary>While it ran out.</summary>
    public float energyAddOver { get; set; } = 1;
    public float energyLoseQuickUp { get; set; } = 30;
    public float energyLoseGhostStep { get; set; } = 60;

    /// <summary>Gauges of the assist and of the ghost step, per second.</summary>
    public float FZQiAdd { get; set; } = 5;
    public float ghostStepAddPerSec { get; set; } = 6.66f;

    /// <summary>Qi as a share of damage dealt, taken and guarded.</summary>
    public float addQiByDamagePercent { get; set; } = 0.2f;
    public float addQiByHurtDamagePercent { get; set; } = 0.1f;
    public float addQiByDefenseDamagePercent { get; set; } = 0.1f;

    /// <summary>How long a fighter stands idle before it turns to its target.</summary>
    public float autoDirectOnIdleHold { get; set; } = 2;

    /// <summary>At this share of hit points and below, qi comes by itself.</summary>
    public float lowHpPercent { get; set; } = 0.3f;
    public int addQiOnLowHpSec { get; set; } = 20;

    public float hurtGap { get; set; } = 0.1f;
    public float hurtTimeMinimum { get; set; } = 0.1f;
    public float hurtJumpTime { get; set; } = 0.5f;
    public float hurtBreakAttackDamageRate { get; set; } = 1.3f;

    /// <summary>Falling faster than this counts as struck down.</summary>
    public float hitDownByHitY { get; set; } = -5;
    public float hitDownTime { get; set; } = 0.5f;
    public float hitDownTimeHeavy { get; set; } = 1;

    /// <summary>The bounce off the floor.</summary>
    public float hitFloorTanMinY { get; set; } = 1;
    public float hitFloorTanMaxY { get; set; } = 5;
    public float hitFloorTanRate { get; set; } = 0.5f;
    public float hitFloorBreak { get; set; } = 2;

    public float standInvincibleTime { get; set; } = 0.15f;
    public float hurtInvincibleTime { get; set; } = 0.1f;
    public float fastStandInvincibleTime { get; set; } = 0.3f;

    public float steelBodyLoseHpRate { get; set; } = 0.5f;
    public float steelBodyGap { get; set; } = 0.1f;

    public float defenseGap { get; set; } = 0.1f;
    public float defenseFlyTime { get; set; } = 0.5f;
    public float defenseLoseHpRate { get; set; } = 0.05f;
    public float defenseTimeMinimum { get; set; } = 0.1f;
    public float justDefenseTime { get; set; } = 1;
    public float breakDefenseHurtFlyGap { get; set; } = 0.4f;
    public float breakDefenseHold { get; set; } = 0.7f;
}
