using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Online.Sessions;

/// <summary>
/// A player's session with a host, the host's own player included: it registers, comes back by itself when the connection
/// breaks, and hands every message to those who listen for it. Events are raised from within its calls.
/// </summary>
/// <param name="self">Who the player is to its host; it outlives the session.</param>
public sealed class ClientKCPNetService(ClientMsgEventManager messages, ClientGlobalParams self, OnlineClock clock, IDatagramNetwork network)
{
    private const float DelayBeforeTry = 1;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private readonly List<IClientLogic> _logicList = [];
    private KcpSettings _settings = new();
    private KcpTransportClient? kcpTransport;
    private int _reConnectTimes;
    private float _reConnDelay;
    private string? _serverIP;
    private int _serverPort;

    /// <summary>The one who is told what happens to the session.</summary>
    public ClientNetHandler? clientNetHandler { get; set; }

    /// <summary>How often a lost session is tried again.</summary>
    public int reConnTimesTotal { get; set; } = 3;

    public ConnectStatus Status { get; private set; }

    /// <summary>Registered with a host.</summary>
    public bool IsConnect => Status == ConnectStatus.Connected;

    public ClientMsgEventManager Messages => messages;

    public ClientGlobalParams Self => self;

    public OnlineClock Clock => clock;

    /// <summary>The connection itself.</summary>
    public KcpTransportClient Transport => kcpTransport ?? throw new InvalidOperationException("InitClient comes first.");

    public void InitClient(KcpSettings settings)
    {
        if (kcpTransport != null)
        {
            log.LogError("ClientKCPNetService is Inited! Destroy First!");
            return;
        }
        _settings = settings;
        kcpTransport = new KcpTransportClient(settings, clock, network);
        kcpTransport.OnClientConnected += OnTransportConnected;
        kcpTransport.OnClientDataReceived += OnDataReceived;
        kcpTransport.OnClientDataSent += static (data, _) => log.LogSent(data.Length);
        kcpTransport.OnClientError += OnError;
        kcpTransport.OnClientDisconnected += OnDisconnected;
        messages.RegisterEvent(ProtocolIDEnum.MsgConnectIDRep, OnMsgConnectIDRep);
    }

    public void AddLogic(IClientLogic logic)
    {
        _logicList.Add(logic);
        logic.Init();
        if (IsConnect) logic.OnConnected();
    }

    public T? GetLogic<T>() where T : class => _logicList.OfType<T>().FirstOrDefault();

    /// <summary>Connects to a host at the port that all players share.</summary>
    public void Connect(string serverIP) => Connect(serverIP, _settings.Port);

    public void Connect(string serverIP, int port)
    {
        Status = ConnectStatus.UnConnect;
        (_serverIP, _serverPort) = (serverIP, port);
        Transport.ClientConnect(serverIP, port);
    }

    /// <summary>Ends the session by the player's will: nobody is told but the logics.</summary>
    public void DisConnect()
    {
        foreach (IClientLogic logic in _logicList) logic.OnDisconnected();
        Status = ConnectStatus.UnConnect;
        _serverIP = null;
        Transport.ClientDisconnect();
    }

    /// <summary>After <see cref="DisConnect"/>: the service is not used any more.</summary>
    public void Destroy()
    {
        messages.RemoveEvent(ProtocolIDEnum.MsgConnectIDRep, OnMsgConnectIDRep);
        clientNetHandler = null;
        Status = ConnectStatus.UnConnect;
        _serverIP = null;
    }

    /// <summary>Sends in the player's name; without a connection the message is lost.</summary>
    public void SendMsg(BaseProtocol msg)
    {
        if (msg is MsgBase full) (full.ConnID, full.UserID) = (self.ConnId, self.UserId);
        else if (msg is MsgTinyBase tiny) tiny.UserID = self.UserId;
        if (MsgProtocalHelper.EncodeMsg(msg) is { } frame) Transport.ClientSend(frame);
        log.LogDebug($" SendMsg : {msg.ProtocolID}");
    }

    /// <summary>Smoothed round trip to the host in ms.</summary>
    public int getSrtt() => kcpTransport?.Srtt ?? 0;

    /// <summary>The host was there and can't be heard any more. The session still hopes for it.</summary>
    public bool IsHostSilent => Status is ConnectStatus.ReConnectIng or ConnectStatus.ReRegisterIng || kcpTransport?.SilentFor > KcpConnection.Worrying;

    /// <summary>Once a display frame: receives, lets the logics work, and tries a lost host again when it is time.</summary>
    public void onUpdate(float frameSeconds)
    {
        Transport.ClientEarlyUpdate();
        for (int i = 0; i < _logicList.Count; i++) _logicList[i].OnUpdate();
        CountDownToTry(frameSeconds);
    }

    /// <summary>At the end of a display frame: sends what was queued in it.</summary>
    public void onLateUpdate() => Transport.ClientLateUpdate();

    private void Raise(ClientNetEventType type, object? param = null) => clientNetHandler?.Invoke(type, param);

    private void OnTransportConnected()
    {
        bool isBack = Status == ConnectStatus.ReConnectIng;
        Status = isBack ? ConnectStatus.ReRegisterIng : ConnectStatus.RegisterIng;
        log.Log(isBack ? "OnTransportConnected (reConnect)" : "OnTransportConnected");
        Raise(isBack ? ClientNetEventType.RE_CONNECTED : ClientNetEventType.CONNECTED);
        SendMsg(new MsgConnectIDReq { oldConnId = self.ConnId, isReConn = isBack });
    }

    private void OnMsgConnectIDRep(BaseProtocol msg)
    {
        var reply = (MsgConnectIDRep)msg;
        (self.ConnId, self.UserId) = (reply.ConnID, reply.AssignedUserID);
        bool isBack = Status == ConnectStatus.ReRegisterIng;
        Status = ConnectStatus.Connected;
        log.Log(isBack ? "客户端重连注册成功！" : "客户端首次注册成功！");
        if (!isBack)
        {
            foreach (IClientLogic logic in _logicList) logic.OnConnected();
        }
        Raise(isBack ? ClientNetEventType.CLIENT_RE_CONN_INITED : ClientNetEventType.CLIENT_INITED);
    }

    private void OnDataReceived(ReadOnlyMemory<byte> data, Channels channel)
    {
        if (MsgProtocalHelper.DecodeMsg(data) is not { } msg)
        {
            log.LogError("MsgProtocol协议解析失败");
            return;
        }
        log.LogDebug($" OnClientDataReceived : {msg.ProtocolID} / {data.Length}");
        messages.DispatchEvent(msg);
    }

    private void OnError(TransportError error, string reason)
    {
        log.LogError($"客户端连接错误：{error},{reason}");
        Raise(ClientNetEventType.CONNECT_ERROR, error);
        if (error == TransportError.ConnectionClosed && IsConnect) LoseForGood();       // no use in trying again
    }

    private void OnDisconnected()
    {
        log.Log($"OnClientDisconnected {Status} retry times: {_reConnectTimes}");
        switch (Status)
        {
            case ConnectStatus.RegisterIng:
                Status = ConnectStatus.UnConnect;
                Raise(ClientNetEventType.CONNECT_FAIL);
                break;
            case ConnectStatus.Connected:
                _reConnectTimes = reConnTimesTotal;
                TryAgainSoon();
                break;
            case ConnectStatus.ReConnectIng when --_reConnectTimes > 0:
                TryAgainSoon();
                break;
            case ConnectStatus.ReConnectIng or ConnectStatus.ReRegisterIng:      // tried often enough, or the host has given the place up
                LoseForGood();
                break;
        }
    }

    private void TryAgainSoon()
    {
        log.Log($"ReConnect {_serverIP} : {_serverPort}");
        Status = ConnectStatus.ReConnectIng;
        _reConnDelay = DelayBeforeTry;
    }

    private void CountDownToTry(float frameSeconds)
    {
        if (Status != ConnectStatus.ReConnectIng || _reConnDelay <= 0 || _serverIP == null) return;
        _reConnDelay -= frameSeconds;
        if (_reConnDelay <= 0) Transport.ClientConnect(_serverIP, _serverPort);
    }

    private void LoseForGood()
    {
        Status = ConnectStatus.UnConnect;
        log.LogError("客户端离线");
        foreach (IClientLogic logic in _logicList) logic.OnDisconnected();
        Raise(ClientNetEventType.DIS_CONNECT);
    }
}
