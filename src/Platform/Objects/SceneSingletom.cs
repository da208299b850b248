namespace Yearlight.Platform.Objects;

/// <summary>A component of which one lives at a time, for everybody to reach. It goes with its scene.</summary>
public abstract class SceneSingletom<T> : Component where T : SceneSingletom<T>
{
    private static T? _instance;

    private bool _isInstalled;

    /// <summary>The one that lives, or nothing.</summary>
    public static T? I => _instance is { Exists: true } ? _instance : null;

    /// <summary>The one that lives. Without one it is made, on an object of its own; that needs a constructor without arguments.</summary>
    public static T Instance => I ?? GameHost.I.World.Add(new SceneObject(typeof(T).Name, Activator.CreateInstance<T>())).Get<T>()!;

    protected internal sealed override void Created()
    {
        if (I != null)
        {
            Refused();
            return;
        }
        (_instance, _isInstalled) = ((T)this, true);
        Installed();
    }

    protected internal sealed override void Destroyed()
    {
        if (!_isInstalled) return;
        Removed();
        if (_instance == this) _instance = null;
    }

    /// <summary>It is the one from now on.</summary>
    protected virtual void Installed() { }

    /// <summary>Another one lives already. This one is never installed.</summary>
    protected virtual void Refused() { }

    /// <summary>It was the one, and is destroyed.</summary>
    protected virtual void Removed() { }
}
