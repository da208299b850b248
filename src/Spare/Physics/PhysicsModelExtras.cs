using Yearlight.Core.Bodies;
using Yearlight.Core.Physics;

namespace Yearlight.Spare.Physics;

/// <summary>Questions to the registry of bodies, and a way to fill it anew.</summary>
public static class PhysicsModelExtras
{
    extension(PhysicsModel model)
    {
        /// <summary>The bodies on some layers, in the order of the layers and then of their coming; all of them without a filter.</summary>
        public List<VUVObject> GetObjectByLayers(IEnumerable<int> layers, Func<VUVObject, bool>? filter = null) =>
            [.. layers.SelectMany(model.GetObjectByLayer).Where(filter ?? (static _ => true))];

        /// <summary>The bodies whose objects have a tag, in the registry's order.</summary>
        public List<VUVObject> GetAllObjectsByTag(string tag)
        {
            List<VUVObject> found = [];
            foreach (VUVObject obj in model.GetAllObjects())
                if (obj.Owner.Tag == tag) found.Add(obj);
            return found;
        }

        /// <summary>From now on these bodies are in the world and no others, in this order.</summary>
        public void UpdateObjects(IEnumerable<VUVObject> objects)
        {
            Log.Info("PhysicsManager.updateAll !!");
            VUVObject[] chosen = [.. objects];          // perhaps out of the registry itself
            model.ClearAll();
            foreach (VUVObject obj in chosen) model.AddObject(obj);
        }

        public void Destroy() => model.ClearAll();
    }

    extension(PhysicsManager physics)
    {
        /// <summary>Changes nothing: the world looks in each frame where its bodies are.</summary>
        public void Move(VUVObject body) { }
    }
}
