using System.Diagnostics;
using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Early;

/// <summary>A host without a beat of its own: a frame goes out as soon as every player has sent keys for it, so the slowest line sets the pace.</summary>
public sealed class ServerGameLogicNew(ServerKCPService session, ServerRoomLogic room) : IServerLogic
{
    private readonly OrderedDictionary<byte, GameStatusMsg> syncStatusDict = [];
    private readonly Dictionary<uint, OrderedDictionary<byte, short>> syncFrameInputDict = [];
    private GameStatusMsg? _firstEnd;
    private Stopwatch? serverInputWatch;

    /// <summary>Frames go out.</summary>
    public bool IsFrameSyncOn => serverInputWatch != null;

    public void Init()
    {
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgGameStatus, OnMsgGameStatus);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInput);
    }

    public void Start() { }

    public void Stop() { }

    public void Update() { }

    public void Destroy()
    {
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgGameStatus, OnMsgGameStatus);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInput);
    }

    /// <summary>Everybody goes on to the next step once all have reported it; the first view of a round's end holds.</summary>
    private void OnMsgGameStatus(ServerNetEventParam param)
    {
        if (room.getRoomPlayer(param.userId) == null) return;
        var report = (GameStatusMsg)param.msg;
        bool isEnd = report.gameStatus is NetGameState.ROUND_FIN or NetGameState.GAME_FIN;
        if (isEnd && _firstEnd?.gameStatus != report.gameStatus)
        {
            _firstEnd = report;
            stopFrameSync();
            session.SendMsgExcept(param.connId, report);
        }
        syncStatusDict[param.userId] = report;
        if (syncStatusDict.Values.Count(other => other.gameStatus == report.gameStatus) < room.PlayerCount) return;
        GameStatusMsg told = isEnd ? _firstEnd! : report;
        told.UserID = 0;
        bool isWorthTelling = report.gameStatus != NetGameState.GAME_ING || GameStatusUtils.IsGameStatusDiff(syncStatusDict.Values);
        if (report.gameStatus == NetGameState.GAME_ING) told.serverTime = (uint)(serverInputWatch?.ElapsedMilliseconds ?? 0);
        syncStatusDict.Clear();
        if (report.gameStatus == NetGameState.ROUND_START) startFrameSync();
        if (isWorthTelling) session.SendMsgToAll(told);
    }

    private void OnMsgPlayerInput(ServerNetEventParam param)
    {
        if (!IsFrameSyncOn || room.getRoomPlayer(param.userId) == null) return;
        var request = (MsgPlayerInputReq)param.msg;
        if (!syncFrameInputDict.TryGetValue(request.gameFrame, out OrderedDictionary<byte, short>? keys)) syncFrameInputDict.Add(request.gameFrame, keys = []);
        keys[param.userId] = request.keyDown;
        if (keys.Count < room.PlayerCount) return;
        syncFrameInputDict.Remove(request.gameFrame);
        session.SendMsgToAll(new MsgPlayerInputNtf { frameInputDict = { [request.gameFrame] = new FrameInput { inputDict = keys } } });
    }

    private void startFrameSync()
    {
        if (IsFrameSyncOn) return;
        ServerKCPNetCtrl.log.LogWarning("startFrameSync");
        syncFrameInputDict.Clear();
        _firstEnd = null;
        serverInputWatch = Stopwatch.StartNew();
    }

    private void stopFrameSync()
    {
        if (!IsFrameSyncOn) return;
        ServerKCPNetCtrl.log.LogWarning("stopFrameSync");
        serverInputWatch = null;
    }
}
