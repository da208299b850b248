/*
 * Keeps a player's values in memory and bounds each change as it is applied, so callers pass plain
 * differences, negative ones included.
 */
using Yearlight.Items.Use;

namespace Yearlight.Items.Example;

/// <summary>Somebody with the values that items change, each within its limits.</summary>
public sealed class SimplePlayerStats : IItemTarget
{
    public float HP { get; private set; } = 80;
    public float MaxHP { get; private set; } = 100;
    public float MP { get; private set; } = 50;
    public float MaxMP { get; private set; } = 100;
    public float Attack { get; private set; } = 10;
    public float Defense { get; private set; } = 5;
    public float Speed { get; private set; } = 5;

    /// <summary>
    /// At 80 of 100, +50 ends at 100 and -200 at 0.
    /// </summary>
    public void ModifyHP(float delta) => HP = Math.Clamp(HP + delta, 0, MaxHP);

    public void ModifyMP(float delta) => MP = Math.Clamp(MP + delta, 0, MaxMP);

    /// <summary>
    /// Stays at 1 or more, so the range that ModifyHP clamps to is valid; Math.Clamp throws if its
    /// maximum is under its minimum.
    /// </summary>
    public void ModifyMaxHP(float delta) => MaxHP = Math.Max(1, MaxHP + delta);

    public void ModifyMaxMP(float delta) => MaxMP = Math.Max(0, MaxMP + delta);

    public void ModifyAttack(float delta) => Attack = Math.Max(0, Attack + delta);

    public void ModifyDefense(float delta) => Defense = Math.Max(0, Defense + delta);

    public void ModifySpeed(float delta) => Speed = Math.Max(0, Speed + delta);
}
