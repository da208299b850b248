using System.Text.Json;
using Yearlight.Online.Discovery;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Spare.Online.Early;

/// <summary>Tries a connection without any room: one machine answers, the other asks once and leaves.</summary>
public sealed class ConnectManager(OnlineSettings settings) : Component
{
    private readonly OnlineClock _clock = new(GameHost.I.Clock.Wall);
    private KcpTransportServer? _host;
    private KcpTransportClient? _caller;

    /// <summary>Agrees to everybody who asks from now on.</summary>
    public void startHost()
    {
        if (_host != null) return;
        _host = new KcpTransportServer(settings.Kcp, _clock, settings.Network);
        _host.OnServerDataReceived += HandleRequestMessage;
        _host.ServerStart();
    }

    /// <param name="host">As a search has found it.</param>
    /// <param name="answer">Told once whether the host agreed; no when it cannot be reached.</param>
    public void requestConn(DiscoveryResponse host, Action<bool> answer)
    {
        var caller = new KcpTransportClient(settings.Kcp, _clock, settings.Network);
        bool isAgree = false;
        caller.OnClientConnected += () =>
        {
            ClientKCPNetCtrl.log.Log("请求连接成功");
            caller.ClientSend(JsonSerializer.SerializeToUtf8Bytes(new ConnectRequestMsg("tester")));
        };
        caller.OnClientDataReceived += (data, _) =>
        {
            isAgree = Read<ConnectResponseMsg>(data)?.isAgree == true;
            caller.ClientDisconnect();
        };
        caller.OnClientDisconnected += () =>
        {
            ClientKCPNetCtrl.log.Log("收到返回：" + isAgree);
            answer(isAgree);
        };
        _caller = caller;
        caller.ClientConnect(host.EndPoint!.Address.ToString(), settings.Kcp.Port);
    }

    protected override void DisplayFrame()
    {
        _host?.ServerEarlyUpdate();
        _caller?.ClientEarlyUpdate();
    }

    protected override void LateFrame()
    {
        _host?.ServerLateUpdate();
        _caller?.ClientLateUpdate();
    }

    protected override void Destroyed() => _host?.ServerStop();

    private void HandleRequestMessage(int connId, ReadOnlyMemory<byte> data, Channels channel)
    {
        if (Read<ConnectRequestMsg>(data) == null) return;
        ServerKCPNetCtrl.log.Log("收到连接请求");
        _host!.ServerSend(connId, JsonSerializer.SerializeToUtf8Bytes(new ConnectResponseMsg(isAgree: true)));
    }

    /// <summary>Anybody may send anything: what is no such message is nothing.</summary>
    private static T? Read<T>(ReadOnlyMemory<byte> data) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(data.Span);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
