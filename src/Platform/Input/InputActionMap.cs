namespace Yearlight.Platform.Input;

/// <summary>The actions of one player on one kind of device.</summary>
public sealed class InputActionMap
{
    private readonly List<InputAction> _actions = [];

    internal InputActionMap(InputActionSet set, string name)
    {
        Set = set;
        Name = name;
    }

    public InputActionSet Set { get; }

    public string Name { get; }

    public IReadOnlyList<InputAction> Actions => _actions;

    /// <summary>While off, none of its actions is pressed.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>Listens to these devices alone, for every reader of the map, until changed; null: to all.</summary>
    public IReadOnlyList<InputDevice>? Devices
    {
        get;
        set
        {
            field = value;
            foreach (InputAction action in _actions) action.ForgetControls();
        }
    }

    /// <summary>Adds an action with its bindings, first to last.</summary>
    public InputActionMap Add(string action, params ReadOnlySpan<string> paths)
    {
        _actions.Add(new InputAction(this, action, paths.ToArray()));
        return this;
    }

    public InputAction? Find(string action) => _actions.Find(candidate => candidate.Name == action);

    public void RemoveOverrides()
    {
        foreach (InputAction action in _actions) action.RemoveOverrides();
    }

    /// <summary>All overrides of the map as one text.</summary>
    public string SaveOverrides() => BindingOverrides.Write(this);

    /// <summary>Replaces all overrides by those of a saved text. An unreadable text is an error and changes nothing.</summary>
    public void LoadOverrides(string text) => BindingOverrides.Apply(this, text);

    internal IEnumerable<InputDevice> ListenedDevices() => Devices ?? [Set.Devices.Keyboard, Set.Devices.Pointer, .. Set.Devices.Pads];
}
