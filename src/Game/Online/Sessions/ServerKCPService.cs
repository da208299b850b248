using System.Net.Sockets;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Online.Sessions;

/// <summary>
/// The host's session: it registers who connects, keeps the place of a player whose connection broke, hands every message to
/// those who listen for it, and carries the host's logics. Events are raised from within its calls.
/// </summary>
public sealed class ServerKCPService(OnlineClock clock, IDatagramNetwork network)
{
    /// <summary>User ids run from 1 to this; 0 is nobody.</summary>
    private const byte MaxUsers = 254;
    private const double notRegTimeoutDelay = 3;
    private const float CommonGrace = 5;
    private const double StatisticsEvery = 10;

    private static readonly OLLogger log = ServerKCPNetCtrl.log;

    private readonly Dictionary<int, double> notRegConnIdDict = [];
    private readonly Dictionary<int, byte> connUserIdDict = [];
    private readonly Dictionary<int, float> lostConnectionIdDict = [];
    private readonly Dictionary<int, float> pingTimeoutDelayDict = [];
    private readonly List<IServerLogic> _logicList = [];
    private KcpTransportServer? kcpTransport;
    private ushort _port;
    private bool isServerStarted;
    private double _nextStatistics;

    /// <summary>What happens in the host's life. Listen with methods, not lambdas, to be able to stop listening.</summary>
    public event ServerHandler? serverHandler;

    /// <summary>Who listens for which message; logics register here when they are initialised.</summary>
    public ServerNetEventManager Messages { get; } = new();

    public OnlineClock Clock => clock;

    /// <summary>The connections themselves.</summary>
    public KcpTransportServer Transport => kcpTransport ?? throw new InvalidOperationException("InitServer comes first.");

    public void InitServer(KcpSettings settings)
    {
        if (kcpTransport != null)
        {
            log.LogError("ServerKCPNetService is Inited! Destroy First!");
            return;
        }
        _port = settings.Port;
        kcpTransport = new KcpTransportServer(settings, clock, network);
        kcpTransport.OnServerConnected += OnConnected;
        kcpTransport.OnServerDataReceived += OnDataReceived;
        kcpTransport.OnServerDataSent += static (_, data, _) => log.LogSent(data.Length);
        kcpTransport.OnServerError += OnError;
        kcpTransport.OnServerDisconnected += OnDisconnected;
        Messages.RegisterEvent(ProtocolIDEnum.MsgConnectIDReq, OnMsgConnectIDReq);
    }

    /// <summary>Takes a logic in and initialises it; one of each type.</summary>
    public void AddLogic(IServerLogic logic)
    {
        if (_logicList.Exists(other => other.GetType() == logic.GetType()))
        {
            log.LogError($"AddLogic Error: {logic.GetType().FullName} already added!");
            return;
        }
        _logicList.Add(logic);
        logic.Init();
    }

    public T? GetLogic<T>() where T : class => _logicList.OfType<T>().FirstOrDefault();

    /// <summary>Listens from now on; what goes wrong is told as an error event.</summary>
    public void StartServer()
    {
        if (isServerStarted) return;
        try
        {
            Transport.ServerStart();
            isServerStarted = true;
            Raise(ServEventType.START);
            _logicList.ForEach(static logic => logic.Start());
        }
        catch (Exception failure)
        {
            bool isTaken = failure is SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse };
            string reason = isTaken ? $"端口 {_port} 被其他程序占用" : failure.Message;
            if (isTaken) log.LogError("StartServer Error: " + reason);
            else log.LogException("StartServer Error", failure);
            isServerStarted = false;
            Transport.ServerStop();
            Raise(ServEventType.ERROR, reason);
        }
    }

    public void StopServer()
    {
        if (!isServerStarted) return;
        isServerStarted = false;                                    // listeners may answer the stop by stopping
        Transport.ServerStop();
        Raise(ServEventType.STOP);
        lostConnectionIdDict.Clear();
        notRegConnIdDict.Clear();
        _logicList.ForEach(static logic => logic.Stop());
    }

    /// <summary>The end: the service is not used afterwards.</summary>
    public void Destroy()
    {
        StopServer();
        Messages.RemoveEvent(ProtocolIDEnum.MsgConnectIDReq, OnMsgConnectIDReq);
        _logicList.ForEach(static logic => logic.Destroy());
        _logicList.Clear();
        serverHandler = null;
    }

    /// <summary>Once a display frame: receives, looks after lost players, and lets the logics work.</summary>
    public void onUpdate(float frameSeconds)
    {
        Transport.ServerEarlyUpdate();
        CountDownGraces(frameSeconds);
        CloseTheUnregistered();
        for (int i = 0; i < _logicList.Count; i++) _logicList[i].Update();
        if (!OLLogger.logDebug || clock.Seconds < _nextStatistics) return;
        _nextStatistics = clock.Seconds + StatisticsEvery;
        Transport.OnLogStatistics();
    }

    /// <summary>At the end of a display frame: sends what was queued in it.</summary>
    public void onLateUpdate() => Transport.ServerLateUpdate();

    public void SendMsg(int connId, BaseProtocol msg)
    {
        if (MsgProtocalHelper.EncodeMsg(msg) is not { } frame) return;
        Transport.ServerSend(connId, frame);
        log.LogDebug($"SendMsg To {connId} : {msg.ProtocolID} / {frame.Length}");
    }

    /// <summary>To every open connection: who is just coming back hears it too.</summary>
    public void SendMsgToAll(BaseProtocol msg) => SendMsgExcept(0, msg);

    /// <summary>Who comes back claims his place by his connection's number: in a message that is passed on, only he himself is told it.</summary>
    public void SendMsgExcept(int connId, BaseProtocol msg)
    {
        int sender = 0;
        if (msg is MsgBase { ConnID: not 0 } passedOn)
        {
            sender = passedOn.ConnID;
            if (sender != connId) SendMsg(sender, msg);
            passedOn.ConnID = 0;
        }
        if (MsgProtocalHelper.EncodeMsg(msg) is not { } frame) return;
        foreach (int other in GetAllConnectID())
        {
            if (other != connId && other != sender) Transport.ServerSend(other, frame);
        }
    }

    /// <summary>A new list of the open connections, registered or not, the oldest first.</summary>
    public List<int> GetAllConnectID() => Transport.GetAllConnectID();

    /// <summary>A new list of the players who are connected now: without those who are lost and may come back.</summary>
    public List<byte> GetAllUserID() => [.. GetAllConnectID().Where(connUserIdDict.ContainsKey).Select(id => connUserIdDict[id])];

    /// <summary>The player behind a connection, a lost one too; 0 when it never registered.</summary>
    public byte GetUserId(int connId)
    {
        if (connUserIdDict.TryGetValue(connId, out byte userId)) return userId;
        log.LogError("找不到应对的userId！");
        return 0;
    }

    /// <summary>This player was there and can't be heard any more. His place waits for him.</summary>
    public bool IsSilent(byte userId)
    {
        foreach ((int connId, byte user) in connUserIdDict)
            if (user == userId) return lostConnectionIdDict.ContainsKey(connId) || Transport.SilentFor(connId) > KcpConnection.Worrying;
        return false;
    }

    /// <summary>How long this connection's player may be lost before its place is given up.</summary>
    public void SetPingTimeoutDelay(int connId, float seconds) => pingTimeoutDelayDict[connId] = seconds;

    private void Raise(ServEventType type, object? param = null) => serverHandler?.Invoke(type, param);

    private void OnConnected(int connId)
    {
        log.Log($"Client {connId} OnServerConnected");
        log.LogDebug($"{connId} calls from {Transport.ServerGetClientAddress(connId)}");
        notRegConnIdDict[connId] = clock.Seconds;
    }

    private void OnDataReceived(int connId, ReadOnlyMemory<byte> data, Channels channel)
    {
        long arrived = clock.UnixMs;
        if (MsgProtocalHelper.DecodeMsg(data) is not { } msg)
        {
            log.LogError("MsgProtocol协议解析失败");
            return;
        }
        byte userId = connUserIdDict.GetValueOrDefault(connId);
        if (userId == 0 && msg is not MsgConnectIDReq)
        {
            log.LogWarning($"{msg.ProtocolID} of {connId}, who has not registered, is ignored");
            return;
        }
        log.LogDebug($" Receive Msg from {connId} : {msg.ProtocolID} / {data.Length}");
        NameSender(msg, connId, userId);
        Messages.DispatchEvent(new ServerNetEventParam(msg, connId, userId, arrived));
    }

    /// <summary>Nobody speaks in another player's name: the host knows who is behind a connection.</summary>
    private static void NameSender(BaseProtocol msg, int connId, byte userId)
    {
        if (msg is MsgBase full) (full.ConnID, full.UserID) = (connId, userId);
        else if (msg is MsgTinyBase tiny) tiny.UserID = userId;
    }

    private void OnMsgConnectIDReq(ServerNetEventParam param)
    {
        var request = (MsgConnectIDReq)param.msg;
        log.LogDebug($"收到客户端注册消息 : {param.connId} , {request.oldConnId}, {request.isReConn}");
        if (param.userId != 0)
        {
            log.LogError($"{param.connId} is registered already");
            return;
        }
        notRegConnIdDict.Remove(param.connId);
        if (!request.isReConn)
        {
            Register(param.connId, FreeUserId(), ServEventType.CLIENT_CONNECTED);
        }
        else if (lostConnectionIdDict.Remove(request.oldConnId))
        {
            log.Log($"客户端 {request.oldConnId} -> {param.connId} 重新连接");
            pingTimeoutDelayDict.Remove(request.oldConnId);
            connUserIdDict.Remove(request.oldConnId, out byte userId);
            Register(param.connId, userId, ServEventType.CLIENT_RE_CONNECTED);
        }
        else
        {
            Transport.ServerDisconnect(param.connId);
        }
    }

    private byte FreeUserId()
    {
        for (byte id = 1; id <= MaxUsers; id++)
        {
            if (!connUserIdDict.ContainsValue(id)) return id;
        }
        return 0;
    }

    private void Register(int connId, byte userId, ServEventType type)
    {
        if (userId == 0)
        {
            log.LogWarning($" userId已用完，客户端{connId}断开");
            Transport.ServerDisconnect(connId);
            return;
        }
        connUserIdDict[connId] = userId;
        SendMsg(connId, new MsgConnectIDRep { ConnID = connId, AssignedUserID = userId });
        Raise(type);
    }

    private void OnError(int connId, TransportError error, string reason)
    {
        log.LogWarning($"Client {connId} OnServerError：{error},{reason}");
        Raise(ServEventType.ERROR, error);
    }

    private void OnDisconnected(int connId)
    {
        notRegConnIdDict.Remove(connId);
        if (connUserIdDict.ContainsKey(connId))
        {
            log.LogWarning($"Client {connId} OnServerDisconnected (registered)");
            lostConnectionIdDict[connId] = pingTimeoutDelayDict.GetValueOrDefault(connId, CommonGrace);
        }
        else
        {
            log.LogWarning($"Client {connId} OnServerDisconnected");
            DropForGood(connId);
        }
    }

    private void CountDownGraces(float frameSeconds)
    {
        if (lostConnectionIdDict.Count == 0) return;
        foreach ((int connId, float left) in lostConnectionIdDict.ToArray())
        {
            lostConnectionIdDict[connId] = left - frameSeconds;
        }
        foreach (int connId in lostConnectionIdDict.Where(static lost => lost.Value <= 0).Select(static lost => lost.Key).ToArray())
        {
            if (lostConnectionIdDict.Remove(connId)) DropForGood(connId);
        }
    }

    private void CloseTheUnregistered()
    {
        if (notRegConnIdDict.Count == 0) return;
        double limit = clock.Seconds - notRegTimeoutDelay;
        foreach (int connId in notRegConnIdDict.Where(one => one.Value < limit).Select(static one => one.Key).ToArray())
        {
            Transport.ServerDisconnect(connId);
        }
    }

    private void DropForGood(int connId)
    {
        connUserIdDict.Remove(connId, out byte userId);
        pingTimeoutDelayDict.Remove(connId);
        log.LogWarning($"Client {connId} RealDisconnect lostConnectionIdDict.count={lostConnectionIdDict.Count}");
        Raise(ServEventType.CLIENT_DISCONNECT, new ServEventCommParam(connId, userId));
    }
}
