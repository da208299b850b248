using System.Reflection;

namespace Yearlight.Platform.Objects;

/// <summary>
/// Which components take part in which step of the loop. A component stands only in the lists of hooks that it overrides,
/// in the order in which it was switched on.
/// </summary>
internal sealed class HookLists
{
    private static readonly Dictionary<Type, Hook> Overrides = [];

    /// <summary>More than a busy scene has, so that no list has to grow while it is played.</summary>
    private const int Room = 4096;

    private readonly List<Component> _starting = new(Room);
    private readonly Dictionary<Hook, List<Component>> _lists = new()
    {
        [Hook.FixedStep] = new(Room),
        [Hook.DisplayFrame] = new(Room),
        [Hook.LateFrame] = new(Room),
    };

    [Flags]
    internal enum Hook
    {
        None = 0,
        Started = 1,
        FixedStep = 2,
        DisplayFrame = 4,
        LateFrame = 8,
    }

    public void Add(Component component)
    {
        Hook hooks = HooksOf(component.GetType());
        if (!component.WasStarted && (hooks & Hook.Started) != 0) _starting.Add(component);
        Join(component, hooks, Hook.FixedStep);
        Join(component, hooks, Hook.DisplayFrame);
        Join(component, hooks, Hook.LateFrame);
    }

    public void Run(Hook hook)
    {
        List<Component> list = _lists[hook];
        int count = list.Count;
        RunStarts();                // also when nobody has this hook
        for (int i = 0; i < count; i++)
        {
            RunStarts();
            Component component = list[i];
            if (component.IsLive) Call(component, hook);
        }
        Sweep(list, hook);
    }

    /// <summary>Started hooks that are due; a hook may switch on further components, whose turn comes in the same call.</summary>
    public void RunStarts()
    {
        for (int i = 0; i < _starting.Count; i++)
        {
            Component component = _starting[i];
            if (!component.IsLive || component.WasStarted) continue;
            component.WasStarted = true;
            Call(component, Hook.Started);
        }
        _starting.Clear();
    }

    private static void Call(Component component, Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Started: component.Started(); break;
                case Hook.FixedStep: component.FixedStep(); break;
                case Hook.DisplayFrame: component.DisplayFrame(); break;
                case Hook.LateFrame: component.LateFrame(); break;
            }
        }
        catch (Exception failure)
        {
            World.Report(component, hook.ToString(), failure);
        }
    }

    private void Join(Component component, Hook hooks, Hook hook)
    {
        // Switched off and on again within one pass, it still has its place.
        if ((hooks & hook) == 0 || (component.ListedIn & hook) != 0) return;
        component.ListedIn |= hook;
        _lists[hook].Add(component);
    }

    private static void Sweep(List<Component> list, Hook hook)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i].IsLive) list[kept++] = list[i];
            else list[i].ListedIn &= ~hook;
        }
        list.RemoveRange(kept, list.Count - kept);
    }

    private static Hook HooksOf(Type type)
    {
        if (Overrides.TryGetValue(type, out Hook known)) return known;
        Hook hooks = Hook.None;
        foreach (Hook hook in Enum.GetValues<Hook>())
        {
            if (hook == Hook.None) continue;
            MethodInfo? method = type.GetMethod(hook.ToString(), BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, []);
            if (method?.DeclaringType != typeof(Component)) hooks |= hook;
        }
        return Overrides[type] = hooks;
    }
}
