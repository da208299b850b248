namespace Yearlight.Platform.Objects;

/// <summary>All living objects, and the lists of components that want to be called.</summary>
public sealed class World
{
    private readonly List<SceneObject> _roots = [];
    private readonly List<SceneObject> _gone = [];

    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>The layers that objects of this world are on.</summary>
    public Layers Layers { get; } = new();

    internal HookLists Hooks { get; } = new();

    /// <summary>Brings a detached object to life as a root.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (root.Parent == null && root.World != this)
        {
            _roots.Add(root);
            root.Join(this);
        }
        return root;
    }

    /// <summary>All components of a type, in hierarchy order.</summary>
    public List<T> FindAll<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        foreach (SceneObject root in _roots) found.AddRange(root.GetAll<T>(inactiveToo));
        return found;
    }

    public T? Find<T>() where T : class
    {
        foreach (SceneObject root in _roots)
            if (root.Find<T>() is { } match) return match;
        return null;
    }

    /// <summary>Runs the Destroyed hooks of what was destroyed since the last call, in that order.</summary>
    public void CleanUp()
    {
        for (int i = 0; i < _gone.Count; i++) _gone[i].RunDestroyed();
        _gone.Clear();
    }

    /// <summary>Destroys the objects of a scene; on request then also those that survive scene changes, on which the others lean.</summary>
    public void Clear(bool survivorsToo = true)
    {
        DestroyRoots(static root => !root.SurvivesSceneChange);
        if (survivorsToo) DestroyRoots(static _ => true);
    }

    internal void Adopt(SceneObject root) => _roots.Add(root);

    internal void Forget(SceneObject root) => _roots.Remove(root);

    internal void CleanUpLater(SceneObject destroyed) => _gone.Add(destroyed);

    internal static void Report(Component component, string hook, Exception failure) =>
        Log.Error($"{component.GetType().Name}.{hook} of {component.Owner}: {failure}");

    private void DestroyRoots(Predicate<SceneObject> which)
    {
        foreach (SceneObject root in _roots.FindAll(which)) root.Destroy();
        CleanUp();
    }
}
