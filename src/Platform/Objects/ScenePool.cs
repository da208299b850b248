using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>
/// Idle copies of templates, filed by text key, the oldest first. A copy carries its key as its name: that is where it returns to.
/// New copies can be made in advance. They stay in reserve until no used one is idle, so that it makes no difference when they were made.
/// </summary>
public sealed class ScenePool(World world)
{
    private readonly Dictionary<string, Shelf> _shelves = [];
    private readonly Dictionary<(string Prefix, int Template), string> _keys = [];

    public static string Key(string prefix, Template template) =>
        prefix.Length == 0 ? $"{template.Name}_{template.Id}" : $"{prefix}_{template.Name}_{template.Id}";

    /// <summary>The same text, made once: a running fight makes none.</summary>
    public string KeyOf(string prefix, Template template)
    {
        if (!_keys.TryGetValue((prefix, template.Id), out string? key)) _keys[(prefix, template.Id)] = key = Key(prefix, template);
        return key;
    }

    /// <summary>Whether the key was ever filed or asked for.</summary>
    public bool Has(string prefix, Template template) => _shelves.ContainsKey(KeyOf(prefix, template));

    /// <summary>Makes the place for copies that will return under a key.</summary>
    public void Open(string prefix, Template template) => Of(KeyOf(prefix, template));

    /// <summary>Makes one idle copy and files it.</summary>
    public SceneObject Prepare(string prefix, Template template) => File(Of(KeyOf(prefix, template)).Idle, prefix, template);

    /// <summary>Makes one copy that stays in reserve.</summary>
    public SceneObject Reserve(string prefix, Template template) => File(Of(KeyOf(prefix, template)).Reserve, prefix, template);

    /// <summary>The oldest idle copy, or a new one.</summary>
    public SceneObject Spawn(Template template, Vector3 position = default, string prefix = "")
    {
        string key = KeyOf(prefix, template);
        return Spawn(key, position) ?? Take(Of(key).Reserve, position) ?? Make(template, key, position, active: true);
    }

    /// <summary>The oldest idle copy under a key, or nothing.</summary>
    public SceneObject? Spawn(string key, Vector3 position = default) => Take(Of(key).Idle, position);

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
        Queue<SceneObject> queue = Of(copy.Name).Idle;
        if (queue.Contains(copy)) return;
        copy.ActiveSelf = false;
        copy.RunReturnedToPool();
        queue.Enqueue(copy);
    }

    public void Clear()
    {
        foreach (Shelf shelf in _shelves.Values)
        {
            foreach (SceneObject copy in shelf.Idle) copy.Destroy();
            foreach (SceneObject copy in shelf.Reserve) copy.Destroy();
        }
        _shelves.Clear();
    }

    private SceneObject? Take(Queue<SceneObject> queue, Vector3 position)
    {
        while (queue.TryDequeue(out SceneObject? copy))
        {
            if (!copy.Exists) continue;
            copy.Pool = this;
            copy.Transform.LocalPosition = position;
            copy.ActiveSelf = true;
            return copy;
        }
        return null;
    }

    private SceneObject File(Queue<SceneObject> queue, string prefix, Template template)
    {
        SceneObject copy = Make(template, KeyOf(prefix, template), Vector3.Zero, active: false);
        copy.RunPrepared();
        queue.Enqueue(copy);
        return copy;
    }

    private SceneObject Make(Template template, string key, Vector3 position, bool active)
    {
        SceneObject copy = template.Instantiate(world, position, active: active);
        Adopt(copy, key);
        return copy;
    }

    private Shelf Of(string key)
    {
        if (!_shelves.TryGetValue(key, out Shelf? shelf)) _shelves[key] = shelf = new Shelf();
        return shelf;
    }

    private sealed class Shelf
    {
        public Queue<SceneObject> Idle { get; } = new(4);

        public Queue<SceneObject> Reserve { get; } = new(4);
    }
}
