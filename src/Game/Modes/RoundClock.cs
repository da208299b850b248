namespace Yearlight.Modes;

/// <summary>Counts a round down in whole seconds of fight time. The second that reaches 0 is still played; then the time is over.</summary>
public sealed class RoundClock(Action second, Action timeOver)
{
    private float _curSec;
    private int _gameTimeMax = 60;

    /// <summary>Seconds left. A host on the network may correct them.</summary>
    public int Seconds { get; set; } = 60;

    public bool IsUnlimited { get; private set; }

    /// <summary>The part of the round that is left.</summary>
    public float Rate => IsUnlimited ? 1 : Seconds / (float)_gameTimeMax;

    /// <param name="seconds">0 or less: no limit.</param>
    public void Set(int seconds)
    {
        _gameTimeMax = Seconds = seconds;
        IsUnlimited = seconds <= 0;
    }

    /// <summary>The full time again. What was gathered toward the next second stays.</summary>
    public void Reset() => Seconds = _gameTimeMax;

    /// <summary>The second that runs begins anew.</summary>
    public void RestartSecond() => _curSec = 0;

    /// <param name="seconds">How far the fight's time went on in this logic frame.</param>
    public void Advance(float seconds)
    {
        _curSec += seconds;
        if (_curSec < 1) return;
        _curSec -= 1;
        if (!IsUnlimited && Seconds <= 0)
        {
            timeOver();
            return;
        }
        if (!IsUnlimited) Seconds--;
        second();
    }
}
