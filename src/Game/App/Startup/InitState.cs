using Yearlight.Engine.Run;
using Yearlight.Platform.Scenes;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.App.Startup;

/// <summary>The first scene: brings up what must be there before anything is loaded.</summary>
public sealed class InitState : Scene
{
    public const string Name = "InitState";

    private const double Pause = 1;

    public override void Build(World world)
    {
        GameRunModel.I.init();
        SceneObject waiting = world.Add(new SceneObject(Name));
        AnalyticsService.I.Init(AnalyticsChannel.Master);
        AdsService.I.Init(_ => GameHost.I.Routines.Delay(waiting, Pause, static () => GameHost.I.Scenes.Load(LoadingState.Name)));
    }
}
