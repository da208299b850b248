using Yearlight.Fighters;

namespace Yearlight.Workbench.People;

/// <summary>What one can tell of the enemy by looking.</summary>
/// <param name="Way">How far to the right of oneself it stands.</param>
internal readonly record struct View(double Time, double Way, double Height, bool IsInAir, bool Attacks, bool Guards, bool Suffers, bool Lies)
{
    public double Distance => Math.Abs(Way);

    public static View Of(FighterMain enemy, FighterMain self, double time) => new(time, enemy.X - self.X, enemy.Y,
        enemy.state.isInAir, enemy.state.AttackIng(), enemy.state.isDefensing || enemy.state.isDefenseHiting, enemy.state.isHurting, enemy.IsDown);
}
