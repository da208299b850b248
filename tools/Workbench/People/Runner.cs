namespace Yearlight.Workbench.People;

/// <summary>Strikes until the lead is taken, and then keeps away.</summary>
internal sealed class Runner(Seat seat) : Person(seat, Skill.Good)
{
    private const double NearTheWall = 12;

    protected override void Decide(View view)
    {
        if (Me.Life <= Enemy.Life) Approach(view, reach: 1.7, Keys.J);
        else if (view.Distance > 6) Hold(Keys.S, 0.1);
        else if (Math.Abs(Me.X) > NearTheWall && Me.X * view.Way < 0) JumpAhead();
        else if (Chance(0.3)) Tap(Back | Keys.L, pace: 0.35);
        else Hold(Back, 0.15);
    }
}
