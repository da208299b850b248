namespace Yearlight.Workbench.People;

/// <summary>Always comes from above.</summary>
internal sealed class Jumper(Seat seat) : Person(seat, Skill.Good)
{
    private double _height;

    protected override void Decide(View view)
    {
        if (Me.state.isInAir) Fall(view);
        else if (IsAttacking || view.Distance < 1.7) Tap(Keys.J);
        else if (view.Distance is > 2.5 and < 5.2) JumpAhead();
        else Hold(Ahead, 0.1);
    }

    private void Fall(View view)
    {
        bool falls = Me.Y < _height;
        _height = Me.Y;
        if (falls && view.Distance < 2.4 && Me.Y < 2.4) Tap(Keys.J);
        else Hold(view.Distance > 0.8 ? Ahead : Keys.None, 0.04);
    }
}
