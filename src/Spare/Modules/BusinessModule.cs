namespace Yearlight.Spare.Modules;

/// <summary>A part of a program that others reach by its name: they send it messages and listen to its events.</summary>
public abstract class BusinessModule(string? name = null) : Module
{
    private readonly Dictionary<string, Action<object?[]>> _handlers = [];
    private EventTable? m_tblEvent;

    /// <summary>That of its class when it was given none.</summary>
    public string Name => string.IsNullOrEmpty(name) ? GetType().Name : name;

    /// <summary>What people read.</summary>
    public string Title { get; set; } = "";

    public EventTable GetEventTable() => m_tblEvent ??= new EventTable();

    public ModuleEvent Event(string type) => GetEventTable().GetEvent(type);

    /// <summary>Takes over the events to which others listened before the module was there.</summary>
    internal void SetEventTable(EventTable events) => m_tblEvent = events;

    /// <summary>Right after the module was made.</summary>
    public virtual void Create(object? args) { }

    public virtual void Show(object? arg) { }

    public override void Release()
    {
        m_tblEvent?.Clear();
        m_tblEvent = null;
    }

    /// <summary>Calls who handles the message, or else <see cref="OnModuleMessage"/>.</summary>
    public void HandleMessage(string msg, params object?[] args)
    {
        if (_handlers.TryGetValue(msg, out Action<object?[]>? handler)) handler(args);
        else if (msg == nameof(Show)) Show(args.FirstOrDefault());
        else OnModuleMessage(msg, args);
    }

    protected void Handle(string msg, Action<object?[]> handler) => _handlers[msg] = handler;

    protected virtual void OnModuleMessage(string msg, object?[] args) { }
}
