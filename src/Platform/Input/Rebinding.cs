namespace Yearlight.Platform.Input;

/// <summary>
/// Waits for the player to press the control that an action shall have from now on.
/// What is held at the start does not count until it is pressed anew.
/// </summary>
public sealed class Rebinding(InputAction action) : IDisposable
{
    private readonly List<string> _excluded = [];
    private Action? _completed;
    private Action? _cancelled;
    private double _patience;
    private Control? _best;
    private float _bestValue;
    private double _decideAt;
    private bool _isRunning;

    private IDevices Devices => action.Map.Set.Devices;

    /// <summary>Never accepts this control, or any below this path: "&lt;Mouse&gt;", "&lt;Gamepad&gt;/dpad".</summary>
    public Rebinding Excluding(string path)
    {
        _excluded.Add(path);
        return this;
    }

    /// <summary>After the first match, waits this many seconds for a control that is pressed harder.</summary>
    public Rebinding WaitingForBetterMatch(double seconds)
    {
        _patience = seconds;
        return this;
    }

    /// <summary>Runs when a control was accepted and the action's binding is overridden with it.</summary>
    public Rebinding OnComplete(Action completed)
    {
        _completed = completed;
        return this;
    }

    public Rebinding OnCancel(Action cancelled)
    {
        _cancelled = cancelled;
        return this;
    }

    public Rebinding Start()
    {
        if (_isRunning) return this;
        _isRunning = true;
        Devices.WereRead += Look;
        return this;
    }

    public void Cancel()
    {
        if (Stop()) _cancelled?.Invoke();
    }

    /// <summary>Stops without telling anybody.</summary>
    public void Dispose() => Stop();

    private bool Stop()
    {
        if (!_isRunning) return false;
        _isRunning = false;
        Devices.WereRead -= Look;
        return true;
    }

    private void Look()
    {
        bool isFirst = _best == null;
        Consider(Devices.Keyboard);
        Consider(Devices.Pointer);
        foreach (Pad pad in Devices.Pads) Consider(pad);
        if (_best == null) return;
        if (isFirst) _decideAt = Devices.Clock.Time + _patience;
        if (Devices.Clock.Time >= _decideAt) Accept(_best);
    }

    private void Consider(InputDevice device)
    {
        foreach (Control control in device.Controls)
        {
            if (!control.WentDown || control.Value <= _bestValue || IsExcluded(control.ToString())) continue;
            _best = control;
            _bestValue = control.Value;
        }
    }

    private bool IsExcluded(string path) => _excluded.Exists(prefix => ControlPath.IsBelow(path, prefix));

    private void Accept(Control control)
    {
        Stop();
        if (action.Bindings.Count > 0) action.Bindings[0].OverridePath = control.ToString();
        _completed?.Invoke();
    }
}
