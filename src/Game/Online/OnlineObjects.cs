using Yearlight.Online.Sessions;

namespace Yearlight.Online;

/// <summary>What online play keeps through all scenes.</summary>
public static class OnlineObjects
{
    /// <summary>The front ends of host and player; the host's comes first in every frame.</summary>
    public static SceneObject Build()
    {
        var settings = OnlineSettings.FromEnvironment();
        var online = new SceneObject("Online") { SurvivesSceneChange = true };
        online.Add(new ServerKCPNetCtrl(settings));
        online.Add(new ClientKCPNetCtrl(settings));
        return online;
    }
}
