using System.Security.Cryptography;
using Yearlight.Fighters;

namespace Yearlight.Engine;

/// <content>Small helpers for sprites, objects and maps.</content>
public static partial class GameUtils
{
    private const string IdCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    /// <summary>A random id; no two machines make the same.</summary>
    public static string genUUID(int length)
    {
        if (length <= 0) return "";
        return string.Create(length, 0, static (text, _) =>
        {
            Span<byte> bytes = stackalloc byte[64];
            for (int i = 0; i < text.Length; i++)
            {
                if (i % bytes.Length == 0) RandomNumberGenerator.Fill(bytes);
                text[i] = IdCharacters[bytes[i % bytes.Length] % IdCharacters.Length];
            }
        });
    }

    /// <summary>The first of a type from a sprite up along its owners, the sprite included.</summary>
    public static T? FetchGameSpriteOwner<T>(IGameSprite? gameSprite) where T : class
    {
        for (IGameSprite? sprite = gameSprite; sprite != null; sprite = sprite.getOwner())
            if (sprite is T match) return match;
        return null;
    }

    /// <summary>The object's own component first, then those of its whole tree, its own among them.</summary>
    public static List<T> GetAllComponents<T>(Transform transform, bool includeInactive) where T : Component
    {
        List<T> all = transform.Owner.GetAll<T>(includeInactive);
        if (transform.Owner.Get<T>() is { } own) all.Insert(0, own);
        return all;
    }

    /// <summary>The components of a tree by the object that carries them.</summary>
    public static OrderedDictionary<SceneObject, List<T>> GetAllComponentsDict<T>(Transform transform, bool includeInactive) where T : Component
    {
        OrderedDictionary<SceneObject, List<T>> all = [];
        foreach (T component in transform.Owner.GetAll<T>(includeInactive))
        {
            if (!all.TryGetValue(component.Owner, out List<T>? ofOne)) all[component.Owner] = ofOne = [];
            ofOne.Add(component);
        }
        return all;
    }

    /// <summary>The first key that holds a value.</summary>
    public static T? GetKeyFromDictionary<T, T2>(IEnumerable<KeyValuePair<T, T2>>? map, T2 value)
    {
        foreach ((T key, T2 held) in map ?? [])
            if (Equals(held, value)) return key;
        return default;
    }

    public static T GetOrAddComponent<T>(SceneObject owner) where T : Component, new() => owner.GetOrAdd<T>();

    /// <summary>Whether a mask of layers holds the object's.</summary>
    public static bool CheckLayer(SceneObject target, int layerMask) => (layerMask & (1 << target.Layer)) != 0;
}
