using Yearlight.Engine;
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
    }
}
