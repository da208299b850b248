namespace Yearlight.Workbench.People;

/// <summary>Presses of keys, written down with their times, and which of them a moment sees.</summary>
internal sealed class Fingers
{
    private readonly List<(double From, double To, Keys Keys)> _presses = [];

    public void Press(double from, double seconds, Keys keys) => _presses.Add((from, from + seconds, keys));

    /// <summary>What is down at some time between the two, for a short tap counts too.</summary>
    public Keys Held(double from, double to)
    {
        _presses.RemoveAll(press => press.To <= from);
        return _presses.Where(press => press.From < to).Aggregate(Keys.None, static (held, press) => held | press.Keys);
    }
}
