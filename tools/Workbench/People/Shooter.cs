namespace Yearlight.Workbench.People;

/// <summary>Shoots, and steps away from whoever comes.</summary>
internal sealed class Shooter(Seat seat) : Person(seat, Skill.Good)
{
    protected override void Decide(View view)
    {
        if (view.Distance < 3 && !IsAttacking && Chance(0.7)) StepAway();
        else if (view.Distance < 1.6) Tap(Keys.J);
        else Tap(Keys.U, pace: 0.3);
    }

    private void StepAway()
    {
        if (Chance(0.5)) Tap(Back | Keys.L, pace: 0.4);
        else Hold(Back, 0.3);
    }
}
