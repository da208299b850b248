namespace Yearlight.Platform.Ui;

/// <summary>A movement of a whole screen: sets its pose for any time, and names what happens on the way.</summary>
/// <param name="pose">Takes seconds since the clip's start.</param>
public sealed class UiClip(float seconds, Action<float>? pose = null)
{
    private readonly List<(float Time, Action Call)> _events = [];

    public float Seconds => seconds;

    /// <summary>Begins again at its end, for ever.</summary>
    public bool Loops { get; init; }

    /// <summary>Calls when this time has been reached.</summary>
    public UiClip At(float time, Action call)
    {
        int place = _events.FindIndex(known => known.Time > time);
        _events.Insert(place < 0 ? _events.Count : place, (time, call));
        return this;
    }

    public UiClip AtEnd(Action call) => At(seconds, call);

    internal void Show(float time) => pose?.Invoke(Math.Clamp(time, 0, seconds));

    internal bool IsDue(int number, float time) => number < _events.Count && _events[number].Time <= time;

    internal void Call(int number) => _events[number].Call();
}
