using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>
/// The recipe of an object tree. Each copy is built anew, so references inside it point into the copy;
/// its Created hooks have run when <see cref="Instantiate"/> answers.
/// </summary>
public sealed class Template(string name, Func<SceneObject> build)
{
    private static int _lastId;

    public string Name { get; } = name;

    /// <summary>Unique among templates; part of pool keys.</summary>
    public int Id { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>A detached copy, for whoever wants to set data before it comes to life.</summary>
    public SceneObject Build()
    {
        SceneObject copy = build();
        copy.Name = Name;
        return copy;
    }

    /// <summary>A living copy, at a place without rotation.</summary>
    public SceneObject Instantiate(World world, Vector3 position = default, bool active = true)
    {
        SceneObject copy = Build();
        copy.ActiveSelf = active;
        copy.Transform.LocalPosition = position;
        return world.Add(copy);
    }

    public override string ToString() => Name;
}
