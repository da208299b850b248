using Yearlight.Online;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Platform;

namespace Yearlight.ScreenWalk;

/// <summary>Another player on this machine, who comes into a room or opens his own.</summary>
internal sealed class Friend : IDisposable
{
    private static readonly RoomSelectDto Picks = new() { fighterSelect = ["nerin", "tavo", "sellum"], fzSelect = "solvei" };

    private readonly OnlineSettings _settings = OnlineSettings.FromEnvironment();
    private readonly OnlineClock _clock = new();
    private readonly ClientKCPNetService _client;
    private ServerKCPService? _host;

    public Friend()
    {
        _client = new ClientKCPNetService(new ClientMsgEventManager(), new ClientGlobalParams(), _clock, _settings.Network);
        _client.InitClient(_settings.Kcp);
        GameHost.I.Loop.FrameEnds += Work;
    }

    public bool IsConnected => _client.IsConnect;

    private PlayerInfo Card
    {
        get
        {
            PlayerInfo card = OLPlayerService.GetCurrentPlayerInfo();           // of the same version
            (card.name, card.level, card.faceFighterId) = ("阿汐", 26, "nerin");
            return card;
        }
    }

    public void Host()
    {
        _host = new ServerKCPService(_clock, _settings.Network);
        _host.InitServer(_settings.Kcp);
        ServerRoomLogic room = new(_host);
        _host.AddLogic(room);
        _host.AddLogic(new ServerRequestLogic(_host, room));
        _host.AddLogic(new ServerSimpleLogic(_host, room));
        _host.StartServer();
    }

    public void Call() => _client.Connect("127.0.0.1");

    public void OpenRoom()
    {
        _client.SendMsg(new CreateRoomMsg { roomName = "今晚点灯", playerInfo = Card });
        _client.SendMsg(new MsgRoomState { gameMode = StatusGameMode.TEAM, hpMode = (StatusHPMode)1, timeMode = (StatusTimeMode)1, p1Select = Picks, mapSelect = "bells" });
    }

    public void Join() => _client.SendMsg(new JoinRoomMsg { playerInfo = Card });

    public void GetReady()
    {
        _client.SendMsg(new MsgRoomState { p2Select = Picks, readyState = 1 });
        Say("灯我带来了，开始吧！");
    }

    public void Say(string words) => _client.SendMsg(new MsgPlayerChat { message = words, sender = Card });

    public void Dispose()
    {
        GameHost.I.Loop.FrameEnds -= Work;
        _client.DisConnect();
        _client.Destroy();
        _host?.StopServer();
        _host?.Destroy();
    }

    private void Work()
    {
        float seconds = GameHost.I.Clock.DisplayDelta;
        _host?.onUpdate(seconds);
        _client.onUpdate(seconds);
        _client.onLateUpdate();
        _host?.onLateUpdate();
    }
}
