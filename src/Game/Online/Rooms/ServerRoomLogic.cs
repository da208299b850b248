using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Rooms;

/// <summary>The host's room: who is in it, and what was agreed. Everything that a player does there is passed on to all.</summary>
public sealed class ServerRoomLogic(ServerKCPService session) : IServerLogic
{
    /// <summary>Two machines of different versions, or with different data, would not see the same fight.</summary>
    public const string OtherVersion = "游戏版本不一致，无法联机，请升级游戏版本";

    /// <summary>A player who is lost keeps his seat until he can't come back any more.</summary>
    private const int maxRoomPlayerCount = 2;

    private const byte IsReady = 1;

    private readonly OrderedDictionary<byte, PlayerInfo> connPlayerDict = [];
    private readonly MsgRoomState currentRoomStatus = new();

    /// <summary>A fight that ran in the room is over, because a player has left or the next game begins.</summary>
    public event Action? FightOver;

    /// <summary>So many have to agree before a round goes on.</summary>
    public int PlayerCount => connPlayerDict.Count;

    /// <summary>One of them can't be heard any more.</summary>
    public bool IsPlayerSilent => connPlayerDict.Keys.Any(session.IsSilent);

    public void Init()
    {
        session.Messages.RegisterEvent(ProtocolIDEnum.CreateRoom, OnMsgCreateRoom);
        session.Messages.RegisterEvent(ProtocolIDEnum.JoinRoom, OnMsgJoinRoom);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgRoomStatus, OnMsgRoomStatus);
        session.Messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, OnMsgExitRoomReq);
        session.serverHandler += onServerHandler;
    }

    public void Start() { }

    public void Stop() { }

    public void Update() { }

    public void Destroy()
    {
        session.Messages.RemoveEvent(ProtocolIDEnum.CreateRoom, OnMsgCreateRoom);
        session.Messages.RemoveEvent(ProtocolIDEnum.JoinRoom, OnMsgJoinRoom);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgRoomStatus, OnMsgRoomStatus);
        session.Messages.RemoveEvent(ProtocolIDEnum.ExitRoomReq, OnMsgExitRoomReq);
        session.serverHandler -= onServerHandler;
    }

    public PlayerInfo? getRoomPlayer(byte userId) => connPlayerDict.GetValueOrDefault(userId);

    public List<PlayerInfo> getAllRoomPlayers() => [.. connPlayerDict.Values];

    /// <summary>What was agreed, with everybody's cards.</summary>
    public MsgRoomState getCurrentRoomStatus()
    {
        currentRoomStatus.roomPlayerList = getAllRoomPlayers();
        return currentRoomStatus;
    }

    /// <summary>A fight begins: what was agreed for it alone is over.</summary>
    public void BeginFight()
    {
        ResetRoomStatus();
        currentRoomStatus.p1Select?.DropTried();
        currentRoomStatus.p2Select?.DropTried();
    }

    /// <summary>Nobody is ready, and no game is started.</summary>
    public void ResetRoomStatus()
    {
        currentRoomStatus.startState = 0;
        foreach (PlayerInfo player in connPlayerDict.Values) player.isReady = false;
    }

    private void addRoomPlayer(byte userId, PlayerInfo playerInfo, PlayerUserType userType)
    {
        (playerInfo.userId, playerInfo.userType) = (userId, userType);
        connPlayerDict[userId] = playerInfo;
    }

    /// <summary>Whoever remains goes back to the room: it must not start again by itself, and the next guest picks for himself.</summary>
    private void removeRoomPlayer(byte userId, int connId)
    {
        if (connPlayerDict.Remove(userId, out PlayerInfo? player))
        {
            if (player.userType == PlayerUserType.CLIENT) currentRoomStatus.p2Select = null;
            ResetRoomStatus();
            FightOver?.Invoke();
        }
        session.SendMsgExcept(connId, new ExitRoomMsg { ExitUserId = userId });
    }

    /// <summary>The room belongs to the first who opens it.</summary>
    private void OnMsgCreateRoom(ServerNetEventParam param)
    {
        var msg = (CreateRoomMsg)param.msg;
        bool isFree = connPlayerDict.All(player => player.Value.userType != PlayerUserType.HOST || player.Key == param.userId);
        if (isFree) addRoomPlayer(param.userId, msg.playerInfo ?? new PlayerInfo(), PlayerUserType.HOST);
        session.SendMsg(param.connId, new CreateRoomReplyMsg { succ = isFree });
    }

    private void OnMsgJoinRoom(ServerNetEventParam param)
    {
        var msg = (JoinRoomMsg)param.msg;
        if (ReasonToRefuse(param.userId, msg.playerInfo) is { } reason)
        {
            session.SendMsg(param.connId, new JoinRoomReplyMsg { succ = false, message = reason });
            return;
        }
        addRoomPlayer(param.userId, msg.playerInfo ??= new PlayerInfo(), PlayerUserType.CLIENT);
        session.SendMsg(param.connId, new JoinRoomReplyMsg { succ = true });
        session.SendMsgToAll(msg);
    }

    private string? ReasonToRefuse(byte userId, PlayerInfo? guest)
    {
        if (connPlayerDict.Keys.Count(seat => seat != userId) >= maxRoomPlayerCount) return "房间人数已满";
        string? data = connPlayerDict.Values.FirstOrDefault(static player => player.userType == PlayerUserType.HOST)?.fightData;
        return data != null && guest?.fightData is { } other && other != data ? OtherVersion : null;
    }

    private void OnMsgExitRoomReq(ServerNetEventParam param) => removeRoomPlayer(param.userId, param.connId);

    private void onServerHandler(ServEventType type, object? param)
    {
        if (type == ServEventType.CLIENT_DISCONNECT && param is ServEventCommParam { UserId: not 0 } gone)
            removeRoomPlayer(gone.UserId, gone.ConnId);
    }

    /// <summary>Keeps what the message says and passes the message on, not what is kept: every player merges it on its own.</summary>
    private void OnMsgRoomStatus(ServerNetEventParam param)
    {
        var msg = (MsgRoomState)param.msg;
        PlayerInfo? sender = getRoomPlayer(param.userId);
        if (PlayerCount < maxRoomPlayerCount) msg.startState = 0;   // the guest has left while the host pressed the button
        if (sender?.userType == PlayerUserType.HOST) currentRoomStatus.startState = msg.startState;
        else KeepToOwnRights(msg, isMember: sender != null);
        if (msg.startState != 0) FightOver?.Invoke();
        Merge(msg);
        if (sender == null)
        {
            session.SendMsg(param.connId, msg);                     // those in the room do not hear him
            return;
        }
        bool isChoosing = msg.actionState == PlayerActionStatus.SELECTING;
        if (msg.readyState != 0 || isChoosing) sender.isReady = msg.readyState == IsReady && !isChoosing;
        msg.roomPlayerList = getAllRoomPlayers();                   // without it, whoever is ready would take himself for unready
        session.SendMsgToAll(msg);
    }

    /// <summary>Only the host's player starts games, changes settings and picks for player 1.</summary>
    private static void KeepToOwnRights(MsgRoomState msg, bool isMember)
    {
        (msg.syncMode, msg.startState, msg.gameMode, msg.hpMode, msg.timeMode) = (0, 0, 0, 0, 0);
        msg.roomPlayerList = [];
        msg.p1Select = null;
        if (isMember) return;
        msg.p2Select = null;
        msg.mapSelect = "";
    }

    private void Merge(MsgRoomState msg)
    {
        if (msg.gameMode != 0) currentRoomStatus.gameMode = msg.gameMode;
        if (msg.hpMode != 0) currentRoomStatus.hpMode = msg.hpMode;
        if (msg.timeMode != 0) currentRoomStatus.timeMode = msg.timeMode;
        if (msg.p1Select?.isSelected() == true) currentRoomStatus.p1Select = msg.p1Select;
        if (msg.p2Select?.isSelected() == true) currentRoomStatus.p2Select = msg.p2Select;
        if (msg.mapSelect != "") currentRoomStatus.mapSelect = msg.mapSelect;
    }
}
