namespace Yearlight.Platform.Objects;

/// <summary>
/// A named node of the scene with components and children. It is built detached, with all its data,
/// and comes to life when it joins a world: under a living parent or as a root.
/// </summary>
public sealed class SceneObject : ILifetime
{
    private static int _lastId;

    private readonly List<Component> _components = [];
    private readonly List<SceneObject> _children = [];
    private bool _activeSelf = true;

    public SceneObject(string name, params ReadOnlySpan<Component> components)
    {
        Name = name;
        Id = Interlocked.Increment(ref _lastId);
        Transform = new Transform(this);
        foreach (Component component in components) Add(component);
    }

    public string Name { get; set; }

    /// <summary>Unique among all objects of the process.</summary>
    public int Id { get; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>A word by which it is found.</summary>
    public string Tag { get; set; } = "";

    /// <summary>0 to 31. Bodies of the simulation change theirs through the physics world only.</summary>
    public int Layer { get; set; }

    /// <summary>Stays when the scene changes; counts for roots.</summary>
    public bool SurvivesSceneChange { get; set; }

    /// <summary>The pool that made this object, if any.</summary>
    public ScenePool? Pool { get; internal set; }

    /// <summary>False from the call that destroyed the object.</summary>
    public bool Exists { get; private set; } = true;

    public World? World { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf
    {
        get => _activeSelf;
        set
        {
            if (_activeSelf == value) return;
            _activeSelf = value;
            RefreshTree();
        }
    }

    /// <summary>Switched on, as are all its parents, and not destroyed.</summary>
    public bool IsActive => Exists && _activeSelf && (Parent?.IsActive ?? true);

    public T Add<T>(T component) where T : Component
    {
        component.Owner = this;
        _components.Add(component);
        if (World != null && IsActive)
        {
            component.CreateOnce();
            component.Refresh();
        }
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>The first component of a type, subtypes included.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T match && !component.IsGone) return match;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All components of a type in this subtree: the object's own first, then depth first in child order.</summary>
    public List<T> GetAll<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        Collect(found, inactiveToo);
        return found;
    }

    /// <summary>The first component of a type in this subtree.</summary>
    public T? Find<T>(bool inactiveToo = true) where T : class
    {
        if (!inactiveToo && !_activeSelf) return null;
        if (Get<T>() is { } own) return own;
        foreach (SceneObject child in _children)
            if (child.Find<T>(inactiveToo) is { } match) return match;
        return null;
    }

    /// <summary>Hangs the object under another one, where it keeps its local place.</summary>
    public void SetParent(SceneObject? parent)
    {
        if (parent == Parent) return;
        Parent?._children.Remove(this);
        if (Parent == null) World?.Forget(this);
        Parent = parent;
        parent?._children.Add(this);
        if (parent != null) Join(parent.World);
        else if (World != null) World.Adopt(this);
    }

    /// <summary>Adds a child and answers it.</summary>
    public SceneObject AddChild(SceneObject child)
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>
    /// Removes the object with all below it. It counts as absent and inactive from this call on;
    /// its components stay callable until the world cleans up, where their Destroyed hooks run.
    /// </summary>
    public void Destroy()
    {
        if (!Exists) return;
        World? world = World;
        MarkGone();
        Parent?._children.Remove(this);
        if (world == null) return;
        if (Parent == null) world.Forget(this);
        world.CleanUpLater(this);
    }

    /// <summary>Removes one component, as <see cref="Destroy()"/> does with a whole object.</summary>
    public void Destroy(Component component)
    {
        if (component.IsGone || !_components.Remove(component)) return;
        component.IsGone = true;
        component.Refresh();
        if (component.WasCreated) component.Destroyed();
    }

    internal void Join(World? world)
    {
        if (world == null || World == world) return;
        SetWorld(world);
        RefreshTree();
    }

    internal void RunDestroyed()
    {
        for (int i = 0; i < _components.Count; i++)
            if (_components[i].WasCreated) RunDestroyed(_components[i]);
        foreach (SceneObject child in _children) child.RunDestroyed();
    }

    internal void RunPrepared()
    {
        foreach (Component component in _components) component.Prepared();
        foreach (SceneObject child in _children) child.RunPrepared();
    }

    internal void RunReturnedToPool()
    {
        for (int i = 0; i < _components.Count; i++) _components[i].ReturnedToPool();
        for (int i = 0; i < _children.Count; i++) _children[i].RunReturnedToPool();
    }

    /// <summary>A component that fails takes nothing down but its own call.</summary>
    private static void RunDestroyed(Component component)
    {
        try
        {
            component.Destroyed();
        }
        catch (Exception failure)
        {
            World.Report(component, nameof(Component.Destroyed), failure);
        }
    }

    private void SetWorld(World world)
    {
        World = world;
        foreach (SceneObject child in _children) child.SetWorld(world);
    }

    private void MarkGone()
    {
        Exists = false;
        for (int i = 0; i < _components.Count; i++) _components[i].Refresh();
        foreach (SceneObject child in _children) child.MarkGone();
    }

    /// <summary>All Created hooks of a tree run before the first Enabled hook of it.</summary>
    private void RefreshTree()
    {
        if (World == null) return;
        if (IsActive) CreateTree();
        RefreshComponents();
    }

    private void CreateTree()
    {
        for (int i = 0; i < _components.Count; i++) _components[i].CreateOnce();
        for (int i = 0; i < _children.Count; i++)
            if (_children[i]._activeSelf) _children[i].CreateTree();
    }

    private void RefreshComponents()
    {
        for (int i = 0; i < _components.Count; i++) _components[i].Refresh();
        for (int i = 0; i < _children.Count; i++) _children[i].RefreshComponents();
    }

    private void Collect<T>(List<T> found, bool inactiveToo) where T : class
    {
        if (!inactiveToo && !_activeSelf) return;
        foreach (Component component in _components)
            if (component is T match) found.Add(match);
        foreach (SceneObject child in _children) child.Collect(found, inactiveToo);
    }

    public override string ToString() => $"{Name} #{Id}";
}
