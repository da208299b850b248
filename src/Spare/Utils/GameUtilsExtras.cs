using Yearlight.Engine;
using Yearlight.Engine.Utils;
using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.Spare.Utils;

/// <summary>More small helpers for objects.</summary>
public static class GameUtilsExtras
{
    extension(GameUtils)
    {
        /// <summary>Lets all particles of an object run out.</summary>
        public static void unLoopParticleSystem(SceneObject owner)
        {
            foreach (ParticleSystem particles in GameUtils.GetAllComponents<ParticleSystem>(owner.Transform, includeInactive: true)) particles.Loops = false;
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

    extension(LayerHelper)
    {
        public static void SetLayerRecursively(SceneObject? obj, string layerName, Layers layers)
        {
            int layer = layers.Number(layerName);
            if (layer < 0) Log.Error($"Layer '{layerName}' does not exist!");
            else LayerHelper.SetLayerRecursively(obj, layer);
        }
    }
}
