using System.Net;
using Yearlight.App;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Run;
using Yearlight.Fixtures;
using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Ui.Online;

namespace Yearlight.Online;

/// <summary>A player at the online screen of a whole game, and friends who come over a network in memory.</summary>
public sealed class LobbyFixture : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly SelectionFixture _screens;
    private readonly List<ClientKCPNetService> _friends = [];
    private HeadlessGame _game = null!;

    public LobbyFixture()
    {
        _screens = new SelectionFixture(prepare: Prepare);
        OLManager.OLMode = OLMode.WAN;                              // whoever chooses the local network changes it
        _game.Host.Scenes.Load(SceneNames.Online);
        Wait(1);
    }

    public BadNetwork Network { get; private set; } = null!;

    public ScriptedDevices Devices => _game.Devices;

    public string Scene => _screens.Scene;

    /// <summary>The open message.</summary>
    public string? Message => DialogManager.I!.Find<AlertDialog>() is { } alert && DialogManager.I.IsShowingDialog(alert) ? alert.param.message : null;

    /// <summary>A host on another machine, with its room.</summary>
    public ServerKCPService OtherHost()
    {
        var host = new ServerKCPService(new OnlineClock(_game.Wall), Network);
        host.InitServer(new());
        host.AddLogic(new ServerRoomLogic(host));
        host.AddLogic(new ServerRequestLogic(host, host.GetLogic<ServerRoomLogic>()!));
        host.StartServer();
        _game.Host.Loop.FrameEnds += () =>
        {
            host.onUpdate(Frame);
            host.onLateUpdate();
        };
        return host;
    }

    /// <summary>Somebody who has come into the room that is open.</summary>
    public ClientKCPNetService Friend(string name)
    {
        var friend = new ClientKCPNetService(new ClientMsgEventManager(), new ClientGlobalParams(), new OnlineClock(_game.Wall), Network);
        friend.InitClient(new());
        friend.Connect("127.0.0.1");
        _friends.Add(friend);
        Wait(1);
        friend.SendMsg(new JoinRoomMsg { playerInfo = new PlayerInfo { name = name } });
        Wait(0.5);
        return friend;
    }

    public void Press(params ReadOnlySpan<Key> keys) => _screens.Press(keys);

    public void Wait(double seconds) => _screens.Wait(seconds);

    public void WaitUntil(Func<bool> isSo)
    {
        _screens.WaitUntil(isSo);
        Assert.True(isSo(), "no answer");
    }

    public void WaitForScene(string name) => _screens.WaitForScene(name);

    public void Dispose() => _screens.Dispose();

    private void Prepare(HeadlessGame game)
    {
        _game = game;
        Network = new BadNetwork(game.Wall);
        game.Host.Provide(new OnlineSettings { Network = Network, Discovery = new DiscoverySettings { BroadcastAddress = IPAddress.Loopback, Port = FreePort.Udp() } });
        game.Host.Scenes.Register(SceneNames.Online, static () => new OLStage());
        game.Host.Loop.FrameEnds += () =>
        {
            foreach (ClientKCPNetService friend in _friends)
            {
                friend.onUpdate(Frame);
                friend.onLateUpdate();
            }
        };
    }
}
