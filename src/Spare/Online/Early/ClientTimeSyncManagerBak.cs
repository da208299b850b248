using System.Globalization;
using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Early;

/// <summary>An earlier idea of the host's clock: the last message alone decides, so that it jumps with every bad moment of the line.</summary>
public sealed class ClientTimeSyncManagerBak(ClientKCPNetService session)
{
    private const long LongestWay = 500, AssumedWay = 200;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private SyncTimeHandler? syncTimeHandler;
    private long _timeOffsetMs, _lastSyncLocalTimeMs, _lastSyncServerTimeMs;

    private long LocalTime => (long)(session.Clock.Seconds * 1000);

    public void Start()
    {
        log.Log("客户端时间同步系统已启动");
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgTimeSync, onRecvMsgTimeSync);
    }

    public void Stop() => session.Messages.RemoveEvent(ProtocolIDEnum.MsgTimeSync, onRecvMsgTimeSync);

    public void syncTime(SyncTimeHandler? handler = null)
    {
        syncTimeHandler = handler;
        session.SendMsg(new MsgTimeSync { step = 1, clientSendTime = session.Clock.UnixMs });
    }

    public void UpdateWithTimeSync(MsgTimeSync msg)
    {
        if (msg.clientSendTime == 0 || msg.serverRecvTime == 0 || msg.serverSendTime == 0 || msg.clientRecvTime == 0)
        {
            log.LogWarning("无效的时间同步消息，包含零值字段");
            return;
        }
        long way = msg.clientRecvTime - msg.clientSendTime - (msg.serverSendTime - msg.serverRecvTime);
        if (way is < 1 or > LongestWay) way = AssumedWay;
        _timeOffsetMs = msg.serverSendTime + way / 2 - msg.clientRecvTime;
        log.Log($"时间同步完成! 偏移: {_timeOffsetMs}ms, RTT: {way}ms");
        SetBase(msg.serverSendTime);
    }

    /// <summary>The host's time in ms, as far as this side can tell.</summary>
    public long GetServerTimestamp() => LocalTime + _lastSyncServerTimeMs - _lastSyncLocalTimeMs;

    public void SetServerTimeDirectly(long serverTimeMs)
    {
        log.Log($"服务端时间直接设置完成: {serverTimeMs}");
        SetBase(serverTimeMs);
    }

    public void DebugLogCurrentState()
    {
        long host = GetServerTimestamp(), here = session.Clock.UnixMs;
        log.Log($"[时间同步状态]\n模拟服务端时间: {FormatTimestamp(host)}\n系统UTC时间:    {FormatTimestamp(here)}\n差异: {host - here}ms");
    }

    private static string FormatTimestamp(long unixMs) =>
        DateTimeOffset.FromUnixTimeMilliseconds(unixMs).ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);

    private void SetBase(long serverTimeMs)
    {
        (_lastSyncLocalTimeMs, _lastSyncServerTimeMs) = (LocalTime, serverTimeMs);
        DebugLogCurrentState();
    }

    private void onRecvMsgTimeSync(BaseProtocol received)
    {
        var msg = (MsgTimeSync)received;
        if (msg.step == 2)
        {
            (msg.step, msg.clientRecvTime) = (3, session.Clock.UnixMs);
            session.SendMsg(msg);
            UpdateWithTimeSync(msg);
            syncTimeHandler?.Invoke(TimeSyncEventType.ServerTime, _lastSyncServerTimeMs);
        }
        else if (msg.step == 4 && msg.gameStartTime == 0) log.LogError("msgTimeSync :: gameStartTime is 0 !!");
        else if (msg.step == 4) syncTimeHandler?.Invoke(TimeSyncEventType.StartTime, msg.gameStartTime);
    }
}
