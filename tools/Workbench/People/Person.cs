using Yearlight.Fighters;
using Yearlight.Input.Sources;

namespace Yearlight.Workbench.People;

/// <summary>
/// Somebody at the keys: sees the fight as it was a moment ago, presses one thing after another, and never exactly when meant.
/// What each believes in is a class of its own.
/// </summary>
internal abstract class Person(Seat seat, Skill skill)
{
    /// <summary>The usual time from one tap to the next.</summary>
    protected const double Pace = 0.17;

    private readonly Queue<View> _seen = [];
    private readonly Fingers _fingers = new();
    private double _played, _busyUntil;

    protected FighterMain Me => seat.Fight.Mode.Fighters[seat.Side];

    protected FighterMain Enemy => seat.Fight.Mode.Fighters[1 - seat.Side];

    protected bool IsAttacking => Me.state.AttackIng();

    protected double Now { get; private set; }

    /// <summary>The key towards where the enemy was seen, and the one away from there.</summary>
    protected Keys Ahead { get; private set; }

    protected Keys Back => Ahead ^ (Keys.A | Keys.D);

    public void Play(double time)
    {
        Now = time;
        _seen.Enqueue(View.Of(Enemy, Me, time));
        while (_seen.Count > 1 && _seen.Peek().Time < time - skill.Reaction) _seen.Dequeue();
        if (time >= _busyUntil)
        {
            View view = _seen.Peek();
            Ahead = view.Way > 0 ? Keys.D : Keys.A;
            Decide(view);
        }
        ((OLInput)Me.inputer!).setInputData((short)_fingers.Held(_played, time));
        _played = time;
    }

    /// <summary>Presses something, or waits.</summary>
    protected abstract void Decide(View view);

    protected bool Chance(double share) => seat.Chance.NextDouble() < share;

    /// <summary>Whether the right answer comes to mind.</summary>
    protected bool Thinks(double share = 1) => Chance(share * skill.Knows);

    protected void Wait(double seconds) => _busyUntil = Now + seconds;

    protected void Hold(Keys keys, double seconds)
    {
        _fingers.Press(Now, seconds, keys);
        Wait(seconds);
    }

    /// <summary>A tap of 60 to 100 ms; in a combination the direction comes a little earlier and leaves last.</summary>
    protected void Tap(Keys keys, double pace = Pace)
    {
        double at = Now + 0.02 * seat.Chance.NextDouble(), length = 0.06 + 0.04 * seat.Chance.NextDouble();
        Keys ways = keys & Keys.Ways;
        if (ways != Keys.None) _fingers.Press(at, length + 0.04, ways);
        _fingers.Press(ways != Keys.None ? at + 0.02 : at, length, keys & ~Keys.Ways);
        Wait(pace + 0.06 * (seat.Chance.NextDouble() - 0.5));
    }

    /// <summary>Forward while it is far, then the keys.</summary>
    protected void Approach(View view, double reach, Keys keys, double pace = Pace)
    {
        if (view.Distance > reach && !IsAttacking) Hold(Ahead, 0.1);
        else Tap(keys, pace);
    }

    protected void JumpAhead()
    {
        _fingers.Press(Now, 0.45, Ahead);
        _fingers.Press(Now + 0.02, 0.08, Keys.K);
        Wait(0.4);
    }
}
