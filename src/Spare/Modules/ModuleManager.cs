namespace Yearlight.Spare.Modules;

/// <summary>Makes modules by name. What is said to a module before it is there waits for it.</summary>
public sealed class ModuleManager : ServiceModule<ModuleManager>
{
    private readonly Dictionary<string, Func<BusinessModule>> _makers = [];
    private readonly OrderedDictionary<string, BusinessModule> m_mapModules = [];
    private readonly Dictionary<string, List<(string Msg, object?[] Args)>> m_mapCacheMessage = [];
    private readonly Dictionary<string, EventTable> m_mapPreListenEvents = [];
    private string m_domain = "";

    /// <summary>Names of modules count from this namespace on.</summary>
    public void Init(string domain) => m_domain = domain + ".";

    /// <summary>Says how the module of a full name is made.</summary>
    public void Register(string name, Func<BusinessModule> make) => _makers[name] = make;

    public void Register<T>() where T : BusinessModule, new() => Register(typeof(T).FullName!, static () => new T());

    /// <summary>A name that nobody registered gets a <see cref="LuaModule"/>; nothing when there is one of that name.</summary>
    public BusinessModule? CreateModule(string name, object? args = null)
    {
        if (m_mapModules.ContainsKey(name))
        {
            this.LogError($"CreateModule() The Module<{name}> Has Existed!");
            return null;
        }
        BusinessModule module = _makers.TryGetValue(m_domain + name, out Func<BusinessModule>? make) ? make() : new LuaModule(name);
        m_mapModules[name] = module;
        if (m_mapPreListenEvents.Remove(name, out EventTable? events)) module.SetEventTable(events);
        module.Create(args);
        if (m_mapCacheMessage.Remove(name, out List<(string Msg, object?[] Args)>? waiting))
            foreach ((string msg, object?[] words) in waiting) module.HandleMessage(msg, words);
        return module;
    }

    /// <summary>The module that is registered under the name of its class.</summary>
    public T? CreateModule<T>(object? args = null) where T : BusinessModule => (T?)CreateModule(typeof(T).Name, args);

    public BusinessModule? GetModule(string name) => m_mapModules.GetValueOrDefault(name);

    public void ReleaseModule(BusinessModule? module)
    {
        if (module == null)
        {
            this.LogError("ReleaseModule() module = null!");
            return;
        }
        foreach ((string name, BusinessModule known) in m_mapModules)
        {
            if (known != module) continue;
            m_mapModules.Remove(name);
            module.Release();
            return;
        }
        this.LogError("ReleaseModule() 模块不是由ModuleManager创建的！ name = " + module.Name);
    }

    public void ReleaseAll()
    {
        foreach (EventTable events in m_mapPreListenEvents.Values) events.Clear();
        m_mapPreListenEvents.Clear();
        foreach (BusinessModule module in m_mapModules.Values) module.Release();
        m_mapModules.Clear();
    }

    public void ShowModule(string name, object? arg) => SendMessage(name, nameof(BusinessModule.Show), arg);

    public void SendMessage(string target, string msg, params object?[] args)
    {
        if (GetModule(target) is { } module)
        {
            module.HandleMessage(msg, args);
            return;
        }
        if (!m_mapCacheMessage.TryGetValue(target, out List<(string Msg, object?[] Args)>? waiting)) m_mapCacheMessage[target] = waiting = [];
        waiting.Add((msg, args));
        this.LogWarning($"SendMessage() target不存在！将消息缓存起来! target:{target}, msg:{msg}, args:{string.Join(", ", args)}");
    }

    /// <summary>An event of a module, whether or not that is there yet.</summary>
    public ModuleEvent Event(string target, string type)
    {
        if (GetModule(target) is { } module) return module.Event(type);
        if (!m_mapPreListenEvents.TryGetValue(target, out EventTable? events)) m_mapPreListenEvents[target] = events = new EventTable();
        this.LogWarning($"Event() target不存在！将预监听事件! target:{target}, event:{type}");
        return events.GetEvent(type);
    }
}
