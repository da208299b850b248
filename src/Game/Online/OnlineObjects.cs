using Yearlight.Online.Lockstep;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Online;

/// <summary>What online play keeps through all scenes.</summary>
public static class OnlineObjects
{
    /// <summary>What a host does: the later ones ask the room.</summary>
    private static readonly Func<ServerKCPService, IServerLogic>[] HostLogics =
    [
        static session => new ServerRoomLogic(session),
        static session => new ServerSimpleLogic(session, session.GetLogic<ServerRoomLogic>()!),
        static session => new ServerGameLogic(session, session.GetLogic<ServerRoomLogic>()!),
        static session => new ServerRequestLogic(session, session.GetLogic<ServerRoomLogic>()!),
    ];

    /// <summary>The front ends of host and player, the host's first in every frame, and who keeps the player online.</summary>
    public static SceneObject Build()
    {
        OnlineSettings settings = GameHost.I.Find<OnlineSettings>() ?? OnlineSettings.FromEnvironment();
        var online = new SceneObject("Online") { SurvivesSceneChange = true };
        online.Add(new ServerKCPNetCtrl(settings) { Logics = HostLogics });
        online.Add(new ClientKCPNetCtrl(settings) { Logics = [static session => new ClientGameLogic(session)] });
        online.Add(new OLManager());
        return online;
    }
}
