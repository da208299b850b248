using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>
/// The host's side of a fight in lockstep: it gathers the players' keys, tells everybody's keys to all, two logic frames at a time,
/// and lets nobody go on to the next step of a round before all have reached it. Only players of the room are heard.
/// </summary>
public sealed class ServerGameLogic(ServerKCPService session, ServerRoomLogic room) : IServerLogic
{
    /// <summary>Two logic frames, ms.</summary>
    public const int LOGIC_FRAME_TIME = 66;

    private const uint FramesAtOnce = 2, MostLostFrames = 600;
    private const long OnTime = 32;                                 // ms

    private static readonly OLLogger log = ServerKCPNetCtrl.log;

    private readonly ServerTimeSyncUtil timeSyncUtil = new(playerCount: 2);
    private readonly RoundBarrier _barrier = new(session);

    /// <summary>How the players last saw the fight.</summary>
    private readonly OrderedDictionary<byte, GameStatusMsg> _views = [];
    private FrameInputBufferSimple? syncFrameInputBuffer;

    /// <summary>Also of the round that has ended last: whose connection broke may lack its end.</summary>
    private FrameInputBufferSimple? _lastTable;
    private uint _serverFrameId;
    private long _nextSendTime;

    /// <summary>A round runs: its frames go out.</summary>
    public bool IsFrameSyncOn => syncFrameInputBuffer != null;

    public void Init()
    {
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgGameStatus, OnMsgGameStatus);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInput);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgTimeSync, OnMsgTimeSync);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgLostFrameReq, OnMsgLostFrameInput);
        room.FightOver += OnFightOver;
    }

    public void Start() { }

    public void Stop() => stopFrameSync();

    public void Destroy()
    {
        stopFrameSync();
        room.FightOver -= OnFightOver;
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgGameStatus, OnMsgGameStatus);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInput);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgTimeSync, OnMsgTimeSync);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgLostFrameReq, OnMsgLostFrameInput);
    }

    /// <summary>Sends the next frames when they are due.</summary>
    public void Update()
    {
        long now = session.Clock.UnixMs;
        if (syncFrameInputBuffer is not { } table || now < _nextSendTime) return;
        // A little late, frames without any key wait for a player's message; but not for long.
        bool isPatient = now - _nextSendTime is > OnTime and < LOGIC_FRAME_TIME;
        if (table.ReadFrameInput(_serverFrameId, _serverFrameId + FramesAtOnce - 1, isPatient) is not { } notice) return;
        session.SendMsgToAll(notice);
        _serverFrameId += FramesAtOnce;
        _nextSendTime = now + LOGIC_FRAME_TIME;
    }

    private void startFrameSync()
    {
        if (IsFrameSyncOn) return;
        log.Log("startFrameSync");
        syncFrameInputBuffer = _lastTable = new FrameInputBufferSimple();
        _serverFrameId = 0;
        _nextSendTime = 0;
    }

    private void stopFrameSync()
    {
        if (!IsFrameSyncOn) return;
        log.Log("stopFrameSync");
        syncFrameInputBuffer = null;
    }

    private bool IsPlayer(ServerNetEventParam param) => room.getRoomPlayer(param.userId) != null;

    /// <summary>A player has left, or a new game begins: nothing that was reported counts any more.</summary>
    private void OnFightOver()
    {
        stopFrameSync();
        _barrier.Reset();
        _views.Clear();
    }

    private void OnMsgPlayerInput(ServerNetEventParam param)
    {
        if (syncFrameInputBuffer is not { } table || !IsPlayer(param)) return;
        var request = (MsgPlayerInputReq)param.msg;
        log.LogDebug($"OnMsgPlayerInput 在第{_serverFrameId}帧收到{param.connId}的第 {request.gameFrame} - {request.gameFrame + request.futureFrameNum} 帧的操作！");
        table.AddPlayerInput(param.userId, request);
    }

    private void OnMsgLostFrameInput(ServerNetEventParam param)
    {
        if (_lastTable is not { } table || !IsPlayer(param)) return;
        var request = (MsgLostFrameReq)param.msg;
        ulong end = Math.Min(request.toFrameId == 0 ? _serverFrameId : request.toFrameId, (ulong)request.fromFrameId + MostLostFrames);
        for (ulong first = request.fromFrameId; first <= end; first += MsgPlayerInputNtf.MaxFrames)
        {
            MsgPlayerInputNtf notice = table.GetFrameInput((uint)first, (uint)Math.Min(end, first + MsgPlayerInputNtf.MaxFrames - 1));
            if (notice.frameInputDict.Count == 0) return;
            session.SendMsg(param.connId, notice);
        }
    }

    /// <summary>
    /// The host's half of comparing clocks. Once all players are measured, the first round's frames begin to flow; later rounds
    /// begin at once.
    /// </summary>
    private void OnMsgTimeSync(ServerNetEventParam param)
    {
        var msg = (MsgTimeSync)param.msg;
        long now = session.Clock.UnixMs;
        if (!IsPlayer(param)) return;
        if (msg.step == 1)
        {
            (msg.step, msg.serverRecvTime, msg.serverSendTime) = (2, param.msgRecvTime, now);
            session.SendMsg(param.connId, msg);
        }
        else if (msg.step == 3 && timeSyncUtil.onReceiveTimeSync(param.connId, msg, now, out long startTime))
        {
            session.SendMsgToAll(new MsgTimeSync { step = 4, gameStartTime = startTime, serverSendTime = now });
            if (!_barrier.IsEnding) startFrameSync();               // who asks so late fetches the round that was fought without him
        }
    }

    private void OnMsgGameStatus(ServerNetEventParam param)
    {
        if (!IsPlayer(param)) return;
        var report = (GameStatusMsg)param.msg;
        if (report.gameStatus == NetGameState.GAME_ING)
        {
            Compare(param.userId, report);
            return;
        }
        BarrierAnswer answer = _barrier.Report(param, report, room.PlayerCount);
        if (answer == BarrierAnswer.IsReached) OnReached(report.gameStatus);
        else if (answer == BarrierAnswer.Waits && report.gameStatus is NetGameState.ROUND_FIN or NetGameState.GAME_FIN) stopFrameSync();
    }

    private void OnReached(NetGameState state)
    {
        _views.Clear();
        if (state == NetGameState.ROUND_READY) room.BeginFight();
        else stopFrameSync();                                       // at a start too: nothing of an earlier round may go on
        if (state == NetGameState.ROUND_START && timeSyncUtil.IsMeasured) startFrameSync();
    }

    /// <summary>Tells everybody when the players see different fights.</summary>
    private void Compare(byte userId, GameStatusMsg report)
    {
        _views[userId] = report;
        if (_views.Count >= room.PlayerCount && GameStatusUtils.IsGameStatusDiff(_views.Values)) session.SendMsgToAll(report);
    }
}
