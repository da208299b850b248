namespace Yearlight.Platform.Input;

/// <summary>All action maps of the game.</summary>
public sealed class InputActionSet(IDevices devices)
{
    private readonly List<InputActionMap> _maps = [];

    public IDevices Devices { get; } = devices;

    public InputActionMap Add(string map)
    {
        var added = new InputActionMap(this, map);
        _maps.Add(added);
        return added;
    }

    public InputActionMap? Find(string map) => _maps.Find(candidate => candidate.Name == map);
}
