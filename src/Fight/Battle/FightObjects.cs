using Yearlight.Fighters;

namespace Yearlight.Battle;

/// <summary>Makes the scene objects of a fight and takes them back: at once or after a while, into the pool or for good.</summary>
internal sealed class FightObjects
{
    private readonly GameMap<SceneObject, float> _held = new(64);

    public ScenePool Pool { get; } = new(GameHost.I.World);

    public SceneObject? Make(string? namePrefix, Template? prefab, Vector3 position, bool usePool)
    {
        if (prefab == null) return null;
        if (usePool) return Pool.Spawn(prefab, position, namePrefix ?? "");
        SceneObject made = prefab.Instantiate(GameHost.I.World, position);
        made.Name = string.IsNullOrEmpty(namePrefix) ? prefab.Name : $"{namePrefix}_{prefab.Name}";
        return made;
    }

    /// <summary>Releases an object later. Asked for twice, the later time counts.</summary>
    public void Release(SceneObject? obj, float holdTime)
    {
        if (obj == null) return;
        if (holdTime > 0) _held.Add(obj, holdTime);
        else Release(obj);
    }

    /// <summary>Releases an object now and forgets that it was to be released later: it may soon be in use again.</summary>
    public void Release(SceneObject? obj)
    {
        if (obj == null) return;
        if (_held.ContainsKey(obj)) _held.Remove(obj);
        if (!obj.Exists) return;
        if (obj.Pool != Pool)
        {
            obj.Destroy();
            return;
        }
        Pool.Despawn(obj);
        obj.Get<IGameSprite>()?.resetUUID();
    }

    /// <summary>One fixed step of the waiting times.</summary>
    public void CountDown(float seconds)
    {
        List<SceneObject> keys = _held.Keys;
        for (int i = keys.Count - 1; i >= 0; i--)
        {
            float left = _held.Get(keys[i]) - seconds;
            if (left > 0) _held.Replace(keys[i], left);
            else Release(keys[i]);
        }
    }

    public void DestroyHeld()
    {
        foreach (SceneObject obj in _held.Keys) obj.Destroy();
        _held.Clear();
    }
}
