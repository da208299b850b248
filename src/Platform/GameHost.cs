using System.Collections.Concurrent;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Platform;

/// <summary>
/// One running game: its clock, its objects, its scenes and its outlets to the machine.
/// The desktop makes one with a window behind it; tests make one that is driven by hand.
/// </summary>
public sealed class GameHost : IDisposable
{
    private readonly Dictionary<Type, object> _outlets = [];
    private readonly ConcurrentDictionary<Type, object> _own = [];

    public GameHost()
    {
        Clock = new Clock();
        World = new World();
        MainThread = new MainThread();
        Routines = new RoutineRunner(Clock);
        Scenes = new SceneManager(World);
        Loop = new GameLoop(Clock, World, Routines, MainThread, Scenes);
        Current = this;
    }

    /// <summary>The game that runs in this process.</summary>
    public static GameHost I => Current ?? throw new InvalidOperationException("No game host runs: make a GameHost first.");

    /// <summary>The same, or nothing before there is one.</summary>
    public static GameHost? Current { get; private set; }

    public Clock Clock { get; }

    public World World { get; }

    public MainThread MainThread { get; }

    public RoutineRunner Routines { get; }

    public SceneManager Scenes { get; }

    public GameLoop Loop { get; }

    /// <summary>Offers an outlet or a service under its type; a later one replaces the earlier one.</summary>
    public GameHost Provide<T>(T outlet) where T : class
    {
        _outlets[typeof(T)] = outlet;
        return this;
    }

    /// <summary>The outlet of this type; an error that names it when the host was set up without.</summary>
    public T Get<T>() where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"The host offers no {typeof(T).Name}.");

    public T? Find<T>() where T : class => (T?)_outlets.GetValueOrDefault(typeof(T));

    /// <summary>
    /// What a game has one of: the outlet of this type, else one that is made when it is first asked for. The next game begins with
    /// its own; until then whoever is late finds what there was, so that nobody saves a new player over the old one.
    /// </summary>
    public T Own<T>(Func<T> make) where T : class => Find<T>() ?? (T)_own.GetOrAdd(typeof(T), static (_, make) => make(), make);

    public void Dispose()
    {
        World.Clear();
        foreach (object outlet in _outlets.Values) (outlet as IDisposable)?.Dispose();
        _outlets.Clear();
    }
}
