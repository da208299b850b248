using Yearlight.Engine.Run;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.Startup;

/// <summary>The first scene: brings up what must be there before anything is loaded.</summary>
public sealed class InitState : Scene
{
    public const string Name = "InitState";

    private const double Pause = 1;

    public override void Build(World world)
    {
        GameRunModel.I.init();
        GameHost.I.Routines.Delay(world.Add(new SceneObject(Name)), Pause, static () => GameHost.I.Scenes.Load(LoadingState.Name));
    }
}
