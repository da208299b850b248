using Yearlight.Data.Fighters;

namespace Yearlight.Workbench.People;

/// <summary>
/// Holds the guard while blows come, and feels the heavy last one: its owner is open now. Who knows that strikes back.
/// </summary>
internal abstract class Guard(Seat seat, Skill skill) : Person(seat, skill)
{
    private const double OpenFor = 0.45;

    private double _chance = double.NegativeInfinity;

    protected sealed override void Decide(View view)
    {
        if (Me.state.isDefenseHiting && Thinks()) Endure();
        else if (Now - _chance < OpenFor) StrikeBack();
        else Choose(view);
    }

    /// <summary>What to do when nothing presses.</summary>
    protected abstract void Choose(View view);

    private void Endure()
    {
        if (Me.getCtrl<Fighters.Combat.FighterBehitCtrl>()?.currentHitVO?.HurtType == HurtType.HurtFly) _chance = Now;
        Hold(Keys.S, 0.03);
    }

    private void StrikeBack()
    {
        double way = Enemy.X - Me.X;
        if (Math.Abs(way) > 1.7)
        {
            Hold(way > 0 ? Keys.D : Keys.A, 0.07);
            return;
        }
        _chance = double.NegativeInfinity;
        Tap(Keys.J);
    }
}
