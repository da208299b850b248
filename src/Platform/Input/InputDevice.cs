using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>A device made of named controls.</summary>
public abstract class InputDevice
{
    private readonly Dictionary<string, Control> _byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<Control> _controls = [];

    protected InputDevice(Clock clock, string kind, IEnumerable<string> controlNames)
    {
        Kind = kind;
        foreach (string name in controlNames)
        {
            var control = new Control(clock, this, name);
            _controls.Add(control);
            _byName.Add(name, control);
        }
    }

    /// <summary>What binding paths put in angle brackets: "Keyboard", "Mouse", "Gamepad".</summary>
    public string Kind { get; }

    public IReadOnlyList<Control> Controls => _controls;

    public Control? Find(string controlName) => _byName.GetValueOrDefault(controlName);

    /// <summary>Lets go of everything, as when the device is unplugged or the window loses the focus.</summary>
    public void ReleaseAll()
    {
        foreach (Control control in _controls) control.Feed(0f);
    }

    internal virtual void BeginFrame()
    {
        foreach (Control control in _controls) control.BeginFrame();
    }
}
