using Yearlight.Online.Chat;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Rooms;

/// <summary>This machine's picture of its room. The host decides; every machine, the host's too, takes over what it is sent.</summary>
/// <param name="ownUserId">The number of this machine's player.</param>
public sealed class OLRoomModel(Func<byte> ownUserId)
{
    /// <summary>What the chat shows; older lines are forgotten.</summary>
    public const int MostChatLines = 200;

    private readonly OrderedDictionary<byte, PlayerInfo> roomPlayerDict = [];

    public static OLRoomModel I => GameHost.I.Own(static () => new OLRoomModel(static () => ClientKCPNetCtrl.I?.Self.UserId ?? 0));

    public string roomName { get; set => field = ShownName.Of(value); } = "";

    /// <summary>Empty: the room is open.</summary>
    public string roomPass { get; set => field = ShownName.Of(value); } = "";

    /// <summary>What was said since the player came in.</summary>
    public List<ChatMsgDto> chatMsgList { get; } = [];

    public OLRoomDto roomStatus { get; private set; } = new();

    /// <summary>Stores a card under its user id, in place of an earlier one.</summary>
    public void addRoomPlayer(PlayerInfo player)
    {
        Log.Info($"[OLRoomModel] addRoomPlayer {player.userId},{player.userType}");
        roomPlayerDict[player.userId] = player;
        roomStatus.playerNum = roomPlayerDict.Count;
    }

    /// <summary>The card that was removed, if there was one. A guest takes his picks with him.</summary>
    public PlayerInfo? removeRoomPlayer(byte userId)
    {
        Log.Info($"[OLRoomModel] removeRoomPlayer {userId}");
        roomPlayerDict.Remove(userId, out PlayerInfo? player);
        if (player?.userType == PlayerUserType.CLIENT) roomStatus.p2Select = null;
        roomStatus.playerNum = roomPlayerDict.Count;
        return player;
    }

    public void updateRoomStatus(MsgRoomState msg)
    {
        roomStatus.UpdateByMsg(msg, ownUserId());
        if (msg.roomPlayerList.Count == 0) return;
        roomPlayerDict.Clear();
        msg.roomPlayerList.ForEach(addRoomPlayer);
    }

    /// <summary>A fight is over: whoever tried somebody for it picks anew.</summary>
    public void DropTried()
    {
        roomStatus.p1Select?.DropTried();
        roomStatus.p2Select?.DropTried();
    }

    public void updatePlayerRtt(MsgRoomRtt msg)
    {
        foreach (PlayerInfo player in roomPlayerDict.Values)
            if (msg.playerRtt.TryGetValue(player.userId, out int rtt)) player.rtt = rtt;
    }

    public PlayerInfo? getPlayerInfo(byte userId) => roomPlayerDict.GetValueOrDefault(userId);

    public List<PlayerInfo> getAllPlayerInfos() => [.. roomPlayerDict.Values];

    /// <summary>The first of that kind.</summary>
    public PlayerInfo? getPlayerByUserType(PlayerUserType userType)
    {
        PlayerInfo? player = roomPlayerDict.Values.FirstOrDefault(other => other.IsUserType(userType));
        if (player == null) Log.Info($"[OLRoomModel] getPlayerByUserType fail : {roomPlayerDict.Count}");
        return player;
    }

    /// <summary>There are guests, and all of them are ready; the host always is.</summary>
    public bool IsAllPlayerReady()
    {
        IEnumerable<PlayerInfo> guests = roomPlayerDict.Values.Where(static player => player.IsUserType(PlayerUserType.CLIENT));
        return guests.Any() && guests.All(static guest => guest.isReady);
    }

    public void addChatMsg(ChatMsgDto line)
    {
        chatMsgList.Add(line);
        if (chatMsgList.Count > MostChatLines) chatMsgList.RemoveAt(0);
    }

    public List<ChatMsgDto> getChatMsgList() => chatMsgList;

    /// <summary>The room is left.</summary>
    public void ClearAll()
    {
        roomName = roomPass = "";
        roomPlayerDict.Clear();
        chatMsgList.Clear();
        roomStatus = new OLRoomDto();
    }
}
