namespace Yearlight.Battle.View;

/// <summary>A strength that rises, stays and sinks again.</summary>
public struct Fade
{
    private float _in, _hold, _out;
    private float _time;
    private bool _isEnding;

    /// <summary>0 to 1.</summary>
    public float Strength { get; private set; }

    public readonly bool IsDone => _isEnding && _time >= _out;

    /// <summary>Starts at nothing.</summary>
    public void Start(float inSeconds, float holdSeconds, float outSeconds)
    {
        (_in, _hold, _out) = (inSeconds, holdSeconds, outSeconds);
        (_time, _isEnding, Strength) = (0, false, 0);
    }

    /// <summary>Sinks from now on, from wherever it stands.</summary>
    public void End(float seconds) => (_out, _isEnding, _time) = (seconds, true, (1 - Strength) * seconds);

    public void Move(float seconds)
    {
        _time += seconds;
        if (_isEnding) Strength = _out > 0 ? Math.Clamp(1 - _time / _out, 0, 1) : 0;
        else if (_time < _in) Strength = _time / _in;
        else
        {
            // At least one picture shows the full strength.
            if (Strength >= 1 && _time >= _in + _hold) (_isEnding, _time) = (true, 0);
            Strength = 1;
        }
    }
}
