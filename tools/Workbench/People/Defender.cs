namespace Yearlight.Workbench.People;

/// <summary>Waits behind the guard, and strikes only back or at who stands too near.</summary>
internal sealed class Defender(Seat seat) : Guard(seat, Skill.Good)
{
    protected override void Choose(View view)
    {
        if (Me.state.isHurting && Chance(0.5)) Hold(Keys.S, 0.15);
        else if (view.Attacks && view.Distance < 3.5) Hold(Keys.S, 0.3);
        else if (view.Distance < 1.8) Tap(Keys.J);
        else Hold(view.Distance > 4 ? Ahead : Keys.S, 0.15);
    }
}
