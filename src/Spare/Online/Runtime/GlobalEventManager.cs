using Yearlight.Spare.Modules;

namespace Yearlight.Spare.Online.Runtime;

/// <summary>Who listens to which event of online play. All are called in the order of their coming.</summary>
public sealed class GlobalEventManager : Singletom<GlobalEventManager>
{
    private readonly Dictionary<GlobalEventName, List<EventDelegate>> eventListeners = [];

    public delegate void EventDelegate(object? param);

    public void RegisterEvent(GlobalEventName name, EventDelegate handler)
    {
        if (!eventListeners.TryGetValue(name, out List<EventDelegate>? handlers)) eventListeners[name] = handlers = [];
        if (handlers.Contains(handler)) Log.Warning($"重复注册事件({name})({handler.Method.Name})");
        else handlers.Add(handler);
    }

    public void RemoveEvent(GlobalEventName name) => eventListeners.Remove(name);

    public void RemoveEvent(GlobalEventName name, EventDelegate handler) => eventListeners.GetValueOrDefault(name)?.Remove(handler);

    public void DispatchEvent(GlobalEventName name, object? param)
    {
        foreach (EventDelegate handler in eventListeners.GetValueOrDefault(name)?.ToArray() ?? []) handler(param);
    }
}
