using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Scenes;

/// <summary>
/// Scenes by name. A change takes effect at the end of a display frame: the old scene's objects are gone
/// before the new one's first object is created; roots that survive scene changes stay.
/// </summary>
public sealed class SceneManager(World world)
{
    private readonly Dictionary<string, Func<Scene>> _scenes = [];
    private SceneLoad? _next;

    /// <summary>A scene has come on.</summary>
    public event Action<string>? Changed;

    /// <summary>Name of the scene that is on; empty before the first one.</summary>
    public string Active { get; private set; } = "";

    public void Register(string name, Func<Scene> make) => _scenes[name] = make;

    public bool Has(string name) => _scenes.ContainsKey(name);

    /// <summary>Replaces the scene as soon as the new one is prepared.</summary>
    public SceneLoad Load(string name) => Begin(name, activates: true);

    /// <summary>Prepares a scene while the old one goes on; it comes on once its activation is allowed.</summary>
    public SceneLoad LoadInBackground(string name) => Begin(name, activates: false);

    internal void ChangeIfDue()
    {
        if (_next is not { } load || !load.CheckReady() || !load.AllowActivation) return;
        _next = null;
        world.Clear(survivorsToo: false);
        Active = load.Name;
        load.Scene.Build(world);
        load.Finish();
        Changed?.Invoke(load.Name);
    }

    private SceneLoad Begin(string name, bool activates)
    {
        if (!_scenes.TryGetValue(name, out Func<Scene>? make)) throw new ArgumentException($"No scene is called \"{name}\".");
        _next = new SceneLoad(name, make(), activates);
        _next.Begin();
        return _next;
    }
}
