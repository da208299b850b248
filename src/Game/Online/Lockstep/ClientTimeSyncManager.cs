using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>A player's idea of its host's clock, from messages that go there and back. Comparing clocks is also what starts a round.</summary>
public sealed class ClientTimeSyncManager(ClientKCPNetService session)
{
    private const int RttWindowSize = 5;
    private const float LerpFactor = 0.3f;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private readonly List<long> _rttHistory = [];
    private SyncTimeHandler? syncTimeHandler;
    private long _timeOffsetMs;
    private long _lastReturnedServerTime;

    /// <summary>The clocks have been compared at least once.</summary>
    public bool IsSynchronised { get; private set; }

    /// <summary>Host clock minus own clock, ms.</summary>
    public long Offset => _timeOffsetMs;

    public void Start()
    {
        log.Log($"[TimeSync] 客户端高精度计时器已启动，基准时间戳: {session.Clock.UnixMs}");
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgTimeSync, OnRecvMsgTimeSync);
    }

    public void Stop() => session.Messages.RemoveEvent(ProtocolIDEnum.MsgTimeSync, OnRecvMsgTimeSync);

    /// <summary>The host's time in ms; it never goes back.</summary>
    public long GetServerTimestamp() =>
        _lastReturnedServerTime = Math.Max(_lastReturnedServerTime, session.Clock.UnixMs + _timeOffsetMs);

    /// <summary>Asks the host for its time.</summary>
    public void SyncTime(SyncTimeHandler? handler = null)
    {
        syncTimeHandler = handler;
        session.SendMsg(new MsgTimeSync { step = 1, clientSendTime = session.Clock.UnixMs });
    }

    /// <summary>Learns from one message that was there and is back.</summary>
    public void UpdateWithTimeSync(MsgTimeSync msg)
    {
        if (msg.clientSendTime == 0 || msg.serverRecvTime == 0 || msg.serverSendTime == 0 || msg.clientRecvTime == 0) return;
        _rttHistory.Add(RoundTrip(msg));
        if (_rttHistory.Count > RttWindowSize) _rttHistory.RemoveAt(0);
        long median = _rttHistory.Order().ElementAt(_rttHistory.Count / 2);
        long estimate = msg.serverSendTime + median / 2, offBy = estimate - msg.clientRecvTime - _timeOffsetMs;
        _timeOffsetMs += IsSynchronised ? (long)(offBy * LerpFactor) : offBy;
        log.Log(IsSynchronised
            ? $"[TimeSync] 平滑对齐中. RTT: {median}ms, 修正偏差: {offBy}ms, 当前Offset: {_timeOffsetMs}ms, 当前服务端时间: {GetServerTimestamp()}"
            : $"[TimeSync] 首次对齐完成. Offset: {_timeOffsetMs}ms, RTT: {median}ms, 服务端时间估计: {estimate}, 当前服务端时间: {GetServerTimestamp()}");
        IsSynchronised = true;
    }

    /// <summary>How long the message was under way, without the time that the host kept it.</summary>
    internal static long RoundTrip(MsgTimeSync msg) =>
        msg.clientRecvTime - msg.clientSendTime - (msg.serverSendTime - msg.serverRecvTime);

    private void OnRecvMsgTimeSync(BaseProtocol received)
    {
        var msg = (MsgTimeSync)received;
        if (msg.step == 2)
        {
            msg.step = 3;
            msg.clientRecvTime = session.Clock.UnixMs;
            session.SendMsg(msg);
            UpdateWithTimeSync(msg);
            syncTimeHandler?.Invoke(TimeSyncEventType.ServerTime, GetServerTimestamp());
        }
        else if (msg.step == 4 && msg.gameStartTime != 0)
        {
            syncTimeHandler?.Invoke(TimeSyncEventType.StartTime, msg.gameStartTime);
        }
    }
}
