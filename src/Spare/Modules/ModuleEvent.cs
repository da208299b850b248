namespace Yearlight.Spare.Modules;

/// <summary>Something that happens in a module, with one thing to tell about it.</summary>
public sealed class ModuleEvent
{
    private Action<object?>? _listeners;

    public void AddListener(Action<object?> listener) => _listeners += listener;

    public void RemoveListener(Action<object?> listener) => _listeners -= listener;

    public void RemoveAllListeners() => _listeners = null;

    public void Invoke(object? arg) => _listeners?.Invoke(arg);
}
