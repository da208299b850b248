using Yearlight.App.Kit;
using Yearlight.App.Updates;
using Yearlight.Engine.Run;
using Yearlight.Online;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Scenes;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.App.Startup;

/// <summary>The first scene: brings up what must be there before anything is loaded.</summary>
/// <param name="logDebug">For those who look for faults in online play: its log tells every message, and fights show more of the connection.</param>
/// <param name="enableOLWlan">Rooms on servers are offered.</param>
/// <param name="isCheckUpdate">The player's server is asked for newer versions.</param>
public sealed class InitState(bool logDebug, bool enableOLWlan, bool isCheckUpdate) : Scene
{
    public const string Name = "InitState";

    private const double Pause = 1;

    public override void Build(World world)
    {
        OLLogger.logDebug = OLManager.IsDebugMode = logDebug;
        OLManager.IsEnableOLWlan = enableOLWlan;
        CheckUpdateCtrl.ENABLE = isCheckUpdate;
        GameRunModel.I.init();
        Canvas.Show(new LoadingScreen(), UiOrder.Screen);
        SceneObject waiting = world.Add(new SceneObject(Name));
        AnalyticsService.I.Init(AnalyticsChannel.RavenQuay);
        AdsService.I.Init(_ =>
        {
            Log.Info("goLoading !!!!!");
            GameHost.I.Routines.Delay(waiting, Pause, static () => GameHost.I.Scenes.Load(SceneNames.Loading));
        });
    }
}
