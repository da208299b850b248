using Yearlight.Data.Fighters;

namespace Yearlight.Workbench.People;

/// <summary>
/// Plays as the game is meant: guards what is seen coming, strikes who recovers, throws a guard, meets jumps from below,
/// and ends a chain that hits with what the gauge allows. How much of it succeeds is a matter of skill.
/// </summary>
internal sealed class AllRounder(Seat seat, Skill skill) : Guard(seat, skill)
{
    protected override void Choose(View view)
    {
        if (Me.state.isHurting && Thinks(0.5)) Hold(Keys.S, 0.15);
        else if (Me.state.isInAir) Approach(view, reach: 2.2, Keys.J);
        else if (IsAttacking) GoOn(view);
        else if (view.Lies) AwaitItsRise(view);
        else if (!Answers(view)) Begin(view);
    }

    /// <summary>In the middle of a chain: goes on while it hits, stops now and then when it meets a guard.</summary>
    private void GoOn(View view)
    {
        bool ends = (Enemy.state.isHurting || view.Suffers) && Me.state.actionState >= FighterActionState.ATTACK_4;
        if (ends && (double)Me.runData.qi >= 300 && Thinks(0.6)) Tap(Keys.S | Keys.I, pace: 0.12);
        else if (ends && (double)Me.runData.qi >= 100 && Thinks(0.6)) Tap(Keys.I, pace: 0.12);
        else if (view.Guards && Thinks(0.5)) Wait(0.1);
        else Tap(Keys.J);
    }

    private void AwaitItsRise(View view)
    {
        if (view.Distance > 1.9) Hold(Ahead, 0.08);
        else if (Thinks(0.5)) Hold(Keys.S, 0.1);
        else Wait(0.1);
    }

    private bool Answers(View view)
    {
        if (view is { IsInAir: true, Distance: < 2.6, Height: < 3.5 } && Thinks(0.55)) Tap(Keys.W | Keys.J, pace: 0.25);
        else if (view is { Attacks: true, Distance: < 3.2 } && Thinks(0.65)) Hold(Keys.S, 0.25);
        else if (view.Distance < 1.25 && Thinks(view.Guards ? 0.7 : 0.2)) Tap(Ahead | Keys.J);
        else return false;
        return true;
    }

    private void Begin(View view)
    {
        if (view.Distance < 1.9) Tap(Keys.J);
        else if (view.Distance < 4.5 && Chance(0.06)) JumpAhead();
        else if (view.Distance is > 3.5 and < 8 && Chance(0.05)) Tap(Keys.U, pace: 0.3);
        else if (view.Distance is > 3 and < 6 && Chance(0.04)) Tap(Ahead | Keys.L, pace: 0.3);
        else if (view.Distance < 2.6 && Thinks(0.25)) Hold(Keys.S, 0.15);
        else Hold(Ahead, 0.1);
    }
}
