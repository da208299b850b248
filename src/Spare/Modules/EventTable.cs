namespace Yearlight.Spare.Modules;

/// <summary>The events of a module by name, made when they are first asked for.</summary>
public sealed class EventTable
{
    private readonly Dictionary<string, ModuleEvent> m_mapEvents = [];

    public ModuleEvent GetEvent(string type)
    {
        if (!m_mapEvents.TryGetValue(type, out ModuleEvent? found)) m_mapEvents[type] = found = new ModuleEvent();
        return found;
    }

    /// <summary>Nobody listens any more, also not to events that somebody still holds.</summary>
    public void Clear()
    {
        foreach (ModuleEvent known in m_mapEvents.Values) known.RemoveAllListeners();
        m_mapEvents.Clear();
    }
}
