using Yearlight.Battle.View.Particles;

namespace Yearlight.Fighters.Bullets;

/// <summary>What a bullet that fades away has switched off, so that its next use finds it on.</summary>
internal sealed class BulletRecoverVO
{
    private readonly List<TimedRenderer> loopMainModules = new(4);
    private readonly List<SceneRenderer> particleSystemRenderers = new(4);
    private readonly List<SceneObject> gameObjects = new(4);

    public void SwitchOff(BulletMain bullet, ParticleSysRender? particles)
    {
        particles?.TryStopLoop(loopMainModules);
        foreach (SceneRenderer renderer in bullet.removePSImmediately)
        {
            if (!renderer.IsEnabled) continue;
            renderer.IsEnabled = false;
            particleSystemRenderers.Add(renderer);
        }
        foreach (SceneObject part in bullet.removeImmediately)
        {
            if (!part.ActiveSelf) continue;
            part.ActiveSelf = false;
            gameObjects.Add(part);
        }
    }

    public void SwitchOn()
    {
        foreach (TimedRenderer system in loopMainModules) system.Loops = true;
        foreach (SceneRenderer renderer in particleSystemRenderers) renderer.IsEnabled = true;
        foreach (SceneObject part in gameObjects) part.ActiveSelf = true;
        loopMainModules.Clear();
        particleSystemRenderers.Clear();
        gameObjects.Clear();
    }
}
