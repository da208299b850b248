using Yearlight.Battle.Scenes;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;
using Yearlight.Player.Locks;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Online.Rooms;

/// <summary>Sends the player from its room to choose fighters, and comes back with them once the host knows them.</summary>
public sealed class RoomPicks(ClientKCPNetCtrl client, OLRoomModel room) : IOnlineSelection
{
    private const int MostTimes = 10;

    private MsgRoomState? _sendingSelectMsg;
    private int _sendingSelectTimes;

    public OLSelectType selectingType { get; private set; }

    public int FightersToPick => selectingType switch { OLSelectType.FIGHTER_TEAM => 3, OLSelectType.FIGHTER_SINGLE => 1, _ => 0 };

    private static FighterGoupVO Group => GameRunModel.I.fightModeData.playerGroup;

    public void GoSelect(OLSelectType type)
    {
        Forget();
        selectingType = type;
        client.Messages.RegisterEvent(ProtocolIDEnum.MsgRoomStatus, onSelectReply);
        client.SendMsg(new MsgRoomState { actionState = PlayerActionStatus.SELECTING });
        GameRunModel.I.gameMode = GameConst.GameMode.SINGLE_VS_OL;
        GlobalCtrl.I.LoadScene(SceneNames.Selection);
    }

    public bool SelectSuccess()
    {
        if (selectingType == OLSelectType.NONE) return false;
        if (FightersToPick == 0 || _sendingSelectMsg != null) return true;
        RoomSelectDto picks = TakePicks();
        bool isHost = room.getPlayerInfo(client.Self.UserId)?.userType == PlayerUserType.HOST;
        _sendingSelectMsg = new MsgRoomState
        {
            actionState = PlayerActionStatus.NORMAL, p1Select = isHost ? picks : null, p2Select = isHost ? null : picks,
        };
        _sendingSelectTimes = 1;
        client.SendMsg(_sendingSelectMsg);
        return true;
    }

    public void GoBack()
    {
        client.SendMsg(new MsgRoomState { actionState = PlayerActionStatus.NORMAL });
        ReturnToRoom();
    }

    /// <summary>The connection is back: what was on its way may be lost.</summary>
    public void SendAgain()
    {
        if (_sendingSelectMsg != null) client.SendMsg(_sendingSelectMsg);
    }

    /// <summary>The player no longer chooses, because his room is gone or somebody has left it.</summary>
    public void Forget()
    {
        if (selectingType == OLSelectType.NONE) return;
        selectingType = OLSelectType.NONE;
        _sendingSelectMsg = null;
        Group.ClearSelects();
        client.Messages.RemoveEvent(ProtocolIDEnum.MsgRoomStatus, onSelectReply);
    }

    /// <summary>Fighters that the player only tries are named, and don't stay chosen here.</summary>
    private static RoomSelectDto TakePicks()
    {
        string? assist = Group.assisterSelect?.id;
        List<string> fighters = Group.GetFighterSelectIds();
        List<string> tried = fighters.FindAll(static id => LockFighterService.I.IsFighterLock(id, FighterType.FIGHTER, includeTemp: false));
        tried.ForEach(Group.RemoveFighterSelectId);
        return new RoomSelectDto
        {
            fighterSelect = fighters,
            tryFighterSelect = tried,
            fzSelect = assist ?? "",
            fzIsTry = assist != null && LockFighterService.I.IsFighterLock(assist, FighterType.FUZHU, includeTemp: false),
        };
    }

    /// <summary>
    /// Any word of the host about the room: if it doesn't hold the picks, they are sent once more. A fight that begins calls the
    /// player back, wherever he is with his choice.
    /// </summary>
    private void onSelectReply(BaseProtocol received)
    {
        var msg = (MsgRoomState)received;
        if (msg.startState == 0 && _sendingSelectMsg == null) return;
        if (msg.startState == 0 && _sendingSelectMsg is { } sent && _sendingSelectTimes <= MostTimes && !Holds(msg.p1Select, sent.p1Select) && !Holds(msg.p2Select, sent.p2Select))
        {
            _sendingSelectTimes++;
            client.SendMsg(sent);
            return;
        }
        room.updateRoomStatus(msg);
        ReturnToRoom();
    }

    private void ReturnToRoom()
    {
        Forget();
        GlobalCtrl.I.LoadScene(SceneNames.Online);
    }

    private static bool Holds(RoomSelectDto? told, RoomSelectDto? sent) => sent != null && sent.Equals(told);
}
