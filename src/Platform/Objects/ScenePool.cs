using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>
/// Idle copies of templates, filed by text key, the oldest first.
/// A copy carries its key as its name: that is where it returns to.
/// </summary>
public sealed class ScenePool(World world)
{
    private readonly Dictionary<string, Queue<SceneObject>> _idle = [];
    private readonly Dictionary<(string Prefix, int Template), string> _keys = [];

    public static string Key(string prefix, Template template) =>
        prefix.Length == 0 ? $"{template.Name}_{template.Id}" : $"{prefix}_{template.Name}_{template.Id}";

    /// <summary>The key of a template, made once: a running fight makes no texts.</summary>
    public string KeyOf(string prefix, Template template)
    {
        if (!_keys.TryGetValue((prefix, template.Id), out string? key)) _keys[(prefix, template.Id)] = key = Key(prefix, template);
        return key;
    }

    /// <summary>Makes one idle copy and files it.</summary>
    public SceneObject Prepare(string prefix, Template template)
    {
        string key = KeyOf(prefix, template);
        SceneObject copy = Make(template, key, Vector3.Zero, active: false);
        Queue(key).Enqueue(copy);
        return copy;
    }

    /// <summary>Files an object that was put together elsewhere and has not been used yet.</summary>
    public void Prepare(string key, SceneObject made)
    {
        Adopt(made, key);
        made.ActiveSelf = false;
        Queue(key).Enqueue(made);
    }

    /// <summary>Whether the key was ever filed or asked for.</summary>
    public bool Has(string prefix, Template template) => _idle.ContainsKey(KeyOf(prefix, template));

    /// <summary>The oldest idle copy, or a new one.</summary>
    public SceneObject Spawn(Template template, Vector3 position = default, string prefix = "", bool active = true)
    {
        string key = KeyOf(prefix, template);
        return Spawn(key, position, active) ?? Make(template, key, position, active);
    }

    /// <summary>The oldest idle copy under a key, or nothing.</summary>
    public SceneObject? Spawn(string key, Vector3 position = default, bool active = true)
    {
        Queue<SceneObject> queue = Queue(key);
        while (queue.TryDequeue(out SceneObject? copy))
        {
            if (!copy.Exists) continue;
            copy.Pool = this;
            copy.Transform.LocalPosition = position;
            copy.ActiveSelf = active;
            return copy;
        }
        return null;
    }

    /// <summary>Takes in an object that was put together elsewhere: it returns here, under this key.</summary>
    public void Adopt(SceneObject made, string key)
    {
        made.Name = key;
        made.Pool = this;
    }

    /// <summary>Takes a copy back under its own name. Returned twice, it is kept once.</summary>
    public void Despawn(SceneObject copy)
    {
        if (!copy.Exists) return;
        Queue<SceneObject> queue = Queue(copy.Name);
        if (queue.Contains(copy)) return;
        copy.ActiveSelf = false;
        copy.RunReturnedToPool();
        queue.Enqueue(copy);
    }

    public void Clear()
    {
        foreach (Queue<SceneObject> queue in _idle.Values)
            while (queue.TryDequeue(out SceneObject? copy)) copy.Destroy();
        _idle.Clear();
    }

    private SceneObject Make(Template template, string key, Vector3 position, bool active)
    {
        SceneObject copy = template.Instantiate(world, position, active: active);
        Adopt(copy, key);
        return copy;
    }

    private Queue<SceneObject> Queue(string key)
    {
        if (!_idle.TryGetValue(key, out Queue<SceneObject>? queue)) _idle[key] = queue = new Queue<SceneObject>();
        return queue;
    }
}
