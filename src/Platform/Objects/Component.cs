namespace Yearlight.Platform.Objects;

/// <summary>
/// Behaviour or data of a scene object. Hooks run only while the object is in a world and active:
/// Created once, at the object's first activation, when all fields are set; Enabled and Disabled as it goes on and off;
/// Started once, before its first frame; Destroyed once, for components that were created.
/// </summary>
public abstract class Component : ILifetime
{
    private bool _enabled = true;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public Transform Transform => Owner.Transform;

    /// <summary>False from the call that destroyed the component or its object.</summary>
    public bool Exists => !IsGone && Owner is { Exists: true };

    /// <summary>The component's own switch.</summary>
    public bool IsEnabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Switched on, on an object that is active in its hierarchy.</summary>
    public bool IsActiveAndEnabled => _enabled && Exists && Owner.IsActive;

    internal bool IsGone { get; set; }

    internal bool WasCreated { get; private set; }

    internal bool WasStarted { get; set; }

    /// <summary>Switched on in a world: its hooks run.</summary>
    internal bool IsLive { get; private set; }

    internal HookLists.Hook ListedIn { get; set; }

    protected internal virtual void Created() { }

    protected internal virtual void Enabled() { }

    /// <summary>Before the first fixed step or display frame.</summary>
    protected internal virtual void Started() { }

    /// <summary>Each fixed step of 0.033 s.</summary>
    protected internal virtual void FixedStep() { }

    protected internal virtual void DisplayFrame() { }

    /// <summary>After the display-frame hooks of all components.</summary>
    protected internal virtual void LateFrame() { }

    protected internal virtual void Disabled() { }

    protected internal virtual void Destroyed() { }

    /// <summary>The object was made in advance: now is the time for what its first use would have to make.</summary>
    protected internal virtual void Prepared() { }

    /// <summary>The object went back to its pool.</summary>
    protected internal virtual void ReturnedToPool() { }

    internal void CreateOnce()
    {
        if (WasCreated) return;
        WasCreated = true;
        Created();
    }

    /// <summary>Brings the hook lists in line with the switches.</summary>
    internal void Refresh()
    {
        bool live = IsActiveAndEnabled && Owner.World != null;
        if (live == IsLive || (live && !WasCreated)) return;
        IsLive = live;
        if (live)
        {
            Owner.World!.Hooks.Add(this);
            Enabled();
        }
        else
        {
            Disabled();
        }
    }
}
