using Yearlight.Online.Discovery;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Spare.Online.Early;

/// <summary>Tries whether a host that a search has found can be reached, and leaves at once.</summary>
public sealed class ConnectManager(OnlineSettings settings) : Component
{
    private KcpTransportClient? _caller;

    /// <param name="answer">Told once whether the host took the call.</param>
    public void requestConn(DiscoveryResponse host, Action<bool> answer)
    {
        var caller = new KcpTransportClient(settings.Kcp, new OnlineClock(GameHost.I.Clock.Wall), settings.Network);
        bool isAgree = false;
        caller.OnClientConnected += () =>
        {
            isAgree = true;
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

    protected override void DisplayFrame() => _caller?.ClientEarlyUpdate();

    protected override void LateFrame() => _caller?.ClientLateUpdate();
}
