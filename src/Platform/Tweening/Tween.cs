using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Tweening;

/// <summary>A value on its way. It runs on display time and ends with its owner, then without its end callback.</summary>
public sealed class Tween
{
    private readonly ILifetime? _owner;
    private readonly Action<float> _apply;
    private readonly Action? _begin;
    private readonly float _seconds;
    private float _elapsed;
    private float _delay;
    private bool _begun;
    private bool _repeats;
    private Ease _ease;
    private Action? _onEnd;

    /// <param name="apply">Takes how far the movement is.</param>
    /// <param name="begin">Runs once, when the delay is over: the place to read what the value starts from.</param>
    internal Tween(ILifetime? owner, float seconds, Action<float> apply, Action? begin)
    {
        (_owner, _seconds, _apply, _begin) = (owner, seconds, apply, begin);
    }

    public bool IsRunning { get; private set; } = true;

    public Tween With(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Waits before it begins.</summary>
    public Tween After(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Goes there and back for ever.</summary>
    public Tween ThereAndBack()
    {
        _repeats = true;
        return this;
    }

    /// <summary>When the movement has arrived; not when it was killed.</summary>
    public Tween OnEnd(Action call)
    {
        _onEnd += call;
        return this;
    }

    /// <summary>Stops where it is. Nobody is told.</summary>
    public void Kill() => IsRunning = false;

    /// <summary>Jumps to the end and tells so before this call returns. An endless movement just stops.</summary>
    public void Complete()
    {
        if (!IsRunning) return;
        if (_repeats) Kill();
        else Arrive();
    }

    internal void Advance(float seconds)
    {
        if (_owner is { Exists: false }) Kill();
        if (!IsRunning) return;
        _elapsed += seconds;
        float time = _elapsed - _delay;
        if (time < 0) return;
        if (time >= _seconds && !_repeats) Arrive();
        else Show(_repeats ? Fold(time / _seconds) : time / _seconds);
    }

    private static float Fold(float turns) => turns % 2 is var part && part > 1 ? 2 - part : part;

    private void Arrive()
    {
        IsRunning = false;      // before the callbacks: they may start the next movement of the same thing
        Show(1);
        _onEnd?.Invoke();
    }

    private void Show(float part)
    {
        if (!_begun) _begin?.Invoke();
        _begun = true;
        _apply(_ease.At(part));
    }
}
