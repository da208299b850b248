using Yearlight.Battle.Scenes;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Bindings;
using Yearlight.Online;
using Yearlight.Player.Ads;
using Yearlight.Ui.Online;

namespace Yearlight.App.Startup;

/// <summary>What lives as long as the program: it is there before the first scene and survives every change of scene.</summary>
public static class LoadPersistentObjects
{
    /// <summary>In this order: each may ask for those before it.</summary>
    private static readonly Func<Component>[] Managers =
    [
        static () => new GlobalModel(), static () => new GlobalCtrl(), static () => new GlobalAudioCtrl(), static () => new InputNSManager(),
        static () => new AdsListener(),
    ];

    /// <summary>Runs once, before the first scene.</summary>
    public static SceneObject Execute()
    {
        GameAssets.Install();
        var managers = new SceneObject("Managers") { SurvivesSceneChange = true };
        foreach (Func<Component> make in Managers) managers.Add(make());
        GameHost.I.World.Add(managers);
        GameHost.I.World.Add(OnlineObjects.Build());
        GameHost.I.World.Add(new SceneObject("OnlineNotices", new DelayIndicator(), new SilenceNotice()) { SurvivesSceneChange = true });
        return managers;
    }
}
