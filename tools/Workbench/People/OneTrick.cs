namespace Yearlight.Workbench.People;

/// <summary>
/// Walks up and presses the same again and again; with an endless <paramref name="reach"/> he never walks, with
/// <paramref name="holdsOn"/> the finger never leaves the direction.
/// </summary>
internal sealed class OneTrick(Seat seat, Keys keys, double reach, double pace = 0.17, bool holdsOn = false) : Person(seat, Skill.Good)
{
    protected override void Decide(View view) => Approach(view, reach, holdsOn ? Ahead | keys : keys, pace);
}
