using Yearlight.Fixtures;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Online;

public sealed class FrontEndTests : IDisposable
{
    private readonly HeadlessGame _game = new();
    private readonly ServerKCPNetCtrl _host;
    private readonly ClientKCPNetCtrl _player;
    private readonly List<string> _heard = [];

    public FrontEndTests()
    {
        var settings = new OnlineSettings { Network = new BadNetwork(_game.Wall) };
        var online = new SceneObject("Online");
        online.Add(_host = new ServerKCPNetCtrl(settings) { Logics = [session => new Greeter(session)] });
        online.Add(_player = new ClientKCPNetCtrl(settings));
        _game.Host.World.Add(online);
        _player.AddEventListener((type, _) => _heard.Add(type.ToString()));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_player_hosts_and_takes_part_through_its_own_client()
    {
        Host();
        Assert.Equal(["CONNECTED", "(True, False)", "CLIENT_INITED", "(True, True)"], _heard);

        MsgPlayerChat? greeting = null;
        _player.Messages.RegisterEvent(ProtocolIDEnum.MsgPlayerChat, msg => greeting = (MsgPlayerChat)msg);
        _player.SendMsg(new ExitRoomReqMsg());
        _game.RunFrames(3);
        Assert.Equal("Good bye 1", greeting?.message);

        _heard.Clear();
        _player.Connect("10.0.0.1", 80, Answer);
        Assert.Equal(["(True, True)"], _heard);                      // registered already: nothing is called
    }

    [Fact]
    public void Leaving_by_will_is_told_to_nobody_and_the_next_room_begins_anew()
    {
        Host();
        _heard.Clear();
        _player.StopClient();
        _host.StopServer();
        _host.StopServer();
        _game.RunFrames(100);
        Assert.Empty(_heard);
        Assert.False(_host.IsActive || _player.IsActive);

        Host();
        Assert.Equal("(True, True)", _heard[^1]);
    }

    [Fact]
    public void A_failed_start_can_be_answered_by_stopping_the_host()
    {
        Host();
        var second = new ServerKCPNetCtrl(new OnlineSettings { Network = new TakenNetwork() });
        int errors = 0;
        second.InitServer();
        second.AddServerEventListener((_, _) =>
        {
            errors++;
            second.StopServer();
        });
        second.StartServer();
        Assert.Equal((1, null), (errors, second.serverService));
    }

    private void Host()
    {
        _host.InitServer();
        _host.StartServer();
        _host.MakeActive();
        _player.StartClient();
        _player.Connect("127.0.0.1", Answer);
        _game.RunFrames(20);
    }

    private void Answer(bool isConnect, bool isInited) => _heard.Add((isConnect, isInited).ToString());

    private sealed class TakenNetwork : IDatagramNetwork
    {
        public IDatagramSocket Listen(KcpSettings settings) => throw new IOException("taken");

        public IDatagramSocket Call(System.Net.Sockets.AddressFamily family, KcpSettings settings) => throw new IOException("taken");
    }

    /// <summary>Answers whoever leaves.</summary>
    private sealed class Greeter(ServerKCPService session) : IServerLogic
    {
        public void Init() => session.Messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, Greet);

        public void Start() { }

        public void Stop() { }

        public void Update() { }

        public void Destroy() => session.Messages.RemoveEvent(ProtocolIDEnum.ExitRoomReq, Greet);

        private void Greet(ServerNetEventParam param) => session.SendMsg(param.connId, new MsgPlayerChat { message = $"Good bye {param.userId}" });
    }
}
