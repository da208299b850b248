using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Sessions;

/// <summary>
/// The player's side of online play: it connects to a host and looks for hosts on the local network, and holds what outlives a
/// session: who listens for which message, the player's card, and how far the online game is.
/// </summary>
public sealed class ClientKCPNetCtrl(OnlineSettings settings) : SceneSingletom<ClientKCPNetCtrl>
{
    public static readonly OLLogger log = new(ServType.CLIENT);

    private readonly PlayerDiscovery playerDiscovery = new(settings.Discovery, settings.Kcp.Port);
    private ClientNetHandler? clientHandler;
    private ConnectHostHandler? connectHostHandler;
    private FoundHostHandler? foundHostHandler;

    /// <summary>Makes what a client does in fights.</summary>
    public IReadOnlyList<Func<ClientKCPNetService, IClientLogic>> Logics { get; init; } = [];

    /// <summary>The player's session; none before the online hall has opened.</summary>
    public ClientKCPNetService? service { get; private set; }

    /// <summary>Who listens for which message of the host; registrations outlive the session.</summary>
    public ClientMsgEventManager Messages { get; } = new();

    /// <summary>Who this player is to its host.</summary>
    public ClientGlobalParams Self { get; } = new();

    public NetGameState gameState { get; set; } = NetGameState.PREPAIR;

    /// <summary>The card that others are shown.</summary>
    public PlayerInfo playerInfo { get; } = new();

    public bool IsActive => service != null;

    public void StartClient()
    {
        if (service != null) return;
        log.Log("ClientKCPNetCtrl.StartClient");
        service = new ClientKCPNetService(Messages, Self, new OnlineClock(GameHost.I.Clock.Wall), settings.Network) { clientNetHandler = clientNetHandler };
        service.InitClient(settings.Kcp);
        foreach (Func<ClientKCPNetService, IClientLogic> make in Logics) service.AddLogic(make(service));
    }

    /// <summary>Ends the session by the player's will: listeners are not told.</summary>
    public void StopClient()
    {
        if (service is not { } ending) return;
        log.Log("ClientKCPNetCtrl.StopClient");
        service = null;
        connectHostHandler = null;
        StopFindHost();
        ending.DisConnect();
        ending.Destroy();
    }

    /// <summary>Takes over what the player decides; what the room decides stays.</summary>
    public void updatePlayerInfo(PlayerInfo info)
    {
        playerInfo.name = info.name;
        playerInfo.level = info.level;
        playerInfo.faceFighterId = info.faceFighterId;
        playerInfo.gameVersion = info.gameVersion;
        playerInfo.gameVersionLabel = info.gameVersionLabel;
        playerInfo.gameVersionOL = info.gameVersionOL;
        playerInfo.deviceType = info.deviceType;
        playerInfo.inputType = info.inputType;
        playerInfo.fightData = info.fightData;
    }

    /// <summary>Connects to a host that a search has found.</summary>
    public void Connect(DiscoveryResponse host, ConnectHostHandler handler) => Connect(host.EndPoint?.Address.ToString() ?? "", handler);

    public void Connect(string hostIp, ConnectHostHandler handler) => Connect(hostIp, settings.Kcp.Port, handler, isAgain: true);

    /// <summary>Connects to a room server; who is registered already is answered at once.</summary>
    public void Connect(string hostIp, int hostPort, ConnectHostHandler handler) => Connect(hostIp, hostPort, handler, isAgain: false);

    public void DisConnect() => service?.DisConnect();

    public void SendMsg(BaseProtocol msg)
    {
        if (service == null) log.LogError("SendMsg : service is null");
        else service.SendMsg(msg);
    }

    /// <summary>How often a lost host is tried again.</summary>
    public void SetTimeOut(int timeOut)
    {
        if (service == null) log.LogError("SetTimeOut :: service is null");
        else service.reConnTimesTotal = timeOut;
    }

    public void AddEventListener(ClientNetHandler handler) => clientHandler += handler;

    public void RemoveEventListener(ClientNetHandler handler) => clientHandler -= handler;

    /// <summary>The round runs: the local player's keys go to the host from now on.</summary>
    public void startSendInput(GetCurrentInputState keys, GetCurrentGameStatus status)
    {
        log.Log("startSendInput");
        service?.GetLogic<IKeySending>()?.StartSendInput(keys, status);
    }

    public void stopSendInput()
    {
        log.Log("stopSendInput");
        service?.GetLogic<IKeySending>()?.StopSendInput();
    }

    /// <summary>Looks for hosts on the local network until it is stopped; each answer is told, repeated ones too.</summary>
    public void FindHost(FoundHostHandler handler)
    {
        log.Log("ClientKCPNetCtrl.FindHost");
        foundHostHandler = handler;
        playerDiscovery.FoundHost -= onServerFound;
        playerDiscovery.FoundHost += onServerFound;
        playerDiscovery.Discovery();
    }

    /// <summary>Asks the local network at once instead of waiting for the next turn. A search that a connection has ended begins anew.</summary>
    public void FindHostNow()
    {
        if (playerDiscovery.IsSearching) playerDiscovery.AskNow();
        else if (foundHostHandler != null) playerDiscovery.Discovery();
    }

    public void StopFindHost()
    {
        playerDiscovery.FoundHost -= onServerFound;
        playerDiscovery.Stop();
        foundHostHandler = null;
    }

    protected override void DisplayFrame()
    {
        service?.onUpdate(GameHost.I.Clock.DisplayDelta);
        playerDiscovery.Update();
    }

    protected override void LateFrame() => service?.onLateUpdate();

    protected override void Removed()
    {
        StopClient();
        StopFindHost();
    }

    private void Connect(string hostIp, int hostPort, ConnectHostHandler handler, bool isAgain)
    {
        if (!isAgain && service is { IsConnect: true })
        {
            handler(true, true);
            return;
        }
        if (hostIp == "")
        {
            log.LogError("need host ip !!");
            return;
        }
        log.Log("Connect to " + hostIp);
        connectHostHandler = handler;
        service?.Connect(hostIp, hostPort);
    }

    /// <summary>Everybody hears of it first, then whoever waits for a connection gets its answer.</summary>
    private void clientNetHandler(ClientNetEventType type, object? param)
    {
        clientHandler?.Invoke(type, param);
        switch (type)
        {
            case ClientNetEventType.CONNECTED:
                connectHostHandler?.Invoke(true, false);
                break;
            case ClientNetEventType.CLIENT_INITED:
                if (connectHostHandler != null) playerDiscovery.Stop();
                AnswerConnect(true);
                break;
            case ClientNetEventType.CONNECT_FAIL or ClientNetEventType.DIS_CONNECT or ClientNetEventType.CONNECT_ERROR:
                AnswerConnect(false);
                break;
        }
    }

    private void AnswerConnect(bool isDone)
    {
        ConnectHostHandler? waiting = connectHostHandler;
        connectHostHandler = null;                                  // it may connect again
        waiting?.Invoke(isDone, isDone);
    }

    private void onServerFound(DiscoveryResponse response)
    {
        log.Log("onServerFound " + response.playerInfo?.name);
        foundHostHandler?.Invoke(response);
    }
}
