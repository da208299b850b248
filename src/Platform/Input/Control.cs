using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>
/// One key, button or direction of a device. It is read once for each display frame. A press reaches that whole frame
/// and exactly one fixed step, however short it was and however steps and frames fall.
/// </summary>
public sealed class Control(Clock clock, InputDevice device, string name)
{
    /// <summary>How far a trigger or a stick must move to count as held.</summary>
    public const float PressPoint = 0.5f;

    private const long Never = long.MinValue;

    private float _latest;
    private float _strongest;
    private bool _pressed;
    private long _pressStep = Never;
    private long _releaseStep = Never;
    private bool _isDown;
    private bool _isSpent;
    private bool _wentDown;
    private bool _wentUp;

    public InputDevice Device { get; } = device;

    /// <summary>Its name on the device, as binding paths write it.</summary>
    public string Name { get; } = name;

    /// <summary>How far it is moved: 0 to 1.</summary>
    public float Value { get; private set; }

    public bool IsDown => (_isDown && !_isSpent) || (clock.IsInFixedStep && IsThisStep(_pressStep));

    /// <summary>Pressed in this display frame; asked inside a fixed step: pressed since the step before.</summary>
    public bool WentDown => clock.IsInFixedStep ? IsThisStep(_pressStep) : _wentDown;

    public bool WentUp => clock.IsInFixedStep ? IsThisStep(_releaseStep) : _wentUp;

    /// <summary>The device reports a change. It counts from the next display frame on.</summary>
    public void Feed(float value)
    {
        bool was = _latest >= PressPoint, now = value >= PressPoint;
        _pressed |= now && !was;
        _strongest = Math.Max(_strongest, value);
        _latest = value;
    }

    public void Feed(bool down) => Feed(down ? 1f : 0f);

    /// <summary>The press has done its work: the control counts as up until it is pressed anew.</summary>
    public void Spend()
    {
        _isSpent = _isDown;
        _pressStep = Never;
    }

    /// <summary>A new display frame takes over what was reported. A press that is over already is held for this frame.</summary>
    internal void BeginFrame()
    {
        bool wasDown = _isDown;
        _isDown = _latest >= PressPoint || _pressed;
        _wentDown = _isDown && (!wasDown || _pressed);
        _wentUp = wasDown && !_isDown;
        _isSpent &= _isDown && !_wentDown;
        Value = _pressed ? _strongest : _latest;
        if (_wentDown) _pressStep = clock.StepCount + 1;
        if (_wentUp) _releaseStep = clock.StepCount + 1;
        _pressed = false;
        _strongest = _latest;
    }

    private bool IsThisStep(long step) => step == clock.StepCount;

    public override string ToString() => $"<{Device.Kind}>/{Name}";
}
