namespace Yearlight.Platform.Input;

/// <summary>A named key of the game, driven by the controls that its bindings name.</summary>
public sealed class InputAction
{
    private readonly List<InputBinding> _bindings = [];
    private readonly List<Control> _controls = [];
    private int _seenPadChanges = -1;

    internal InputAction(InputActionMap map, string name, IEnumerable<string> paths)
    {
        Map = map;
        Name = name;
        foreach (string path in paths) _bindings.Add(new InputBinding(this, path));
    }

    public InputActionMap Map { get; }

    public string Name { get; }

    public IReadOnlyList<InputBinding> Bindings => _bindings;

    /// <summary>The action's own switch; rebinding turns it off for a while.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>Held now. An action that is off, or whose map is off, is never held.</summary>
    public bool IsPressed => Any(static control => control.IsDown);

    /// <summary>Pressed in this display frame, or for a fixed step since the step before.</summary>
    public bool WentDown => Any(static control => control.WentDown);

    private bool IsListening => IsEnabled && Map.IsEnabled;

    /// <summary>Whatever holds it now counts only once it is pressed anew.</summary>
    public void Spend()
    {
        foreach (Control control in Controls()) control.Spend();
    }

    /// <summary>One and the same control holds both.</summary>
    public bool IsHeldWith(InputAction other) => Any(control => control.IsDown && other.Controls().Contains(control));

    public void RemoveOverrides()
    {
        foreach (InputBinding binding in _bindings) binding.OverridePath = null;
    }

    internal void ForgetControls() => _seenPadChanges = -1;

    private bool Any(Func<Control, bool> test)
    {
        if (!IsListening) return false;
        foreach (Control control in Controls())
            if (test(control)) return true;
        return false;
    }

    private List<Control> Controls()
    {
        IDevices devices = Map.Set.Devices;
        if (_seenPadChanges == devices.PadChanges) return _controls;
        _seenPadChanges = devices.PadChanges;
        _controls.Clear();
        foreach (InputBinding binding in _bindings) FindControls(binding.EffectivePath);
        return _controls;
    }

    private void FindControls(string path)
    {
        if (!ControlPath.TryRead(path, out string kind, out string control)) return;
        foreach (InputDevice device in Map.ListenedDevices())
            if (ControlPath.IsSame(device.Kind, kind) && device.Find(control) is { } found) _controls.Add(found);
    }

    public override string ToString() => $"{Map.Name}/{Name}";
}
