using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Rooms;

/// <summary>What a tool may want of a room, and the game does not.</summary>
public static class RoomTools
{
    extension(OLRoomModel room)
    {
        public bool IsActive() => room.roomStatus.playerNum > 0;

        /// <summary>Forgets everybody, but not how many they were.</summary>
        public void resetRoomPlayer()
        {
            int count = room.roomStatus.playerNum;
            foreach (PlayerInfo player in room.getAllPlayerInfos()) room.removeRoomPlayer(player.userId);
            room.roomStatus.playerNum = count;
        }

        public void clearChatMsg() => room.getChatMsgList().Clear();
    }

    extension(OLRoomUtils)
    {
        public static bool SelfIsHost() => OLRoomUtils.IsHost(ClientKCPNetCtrl.I?.Self.UserId ?? 0);

        public static bool IsHost(byte userId)
        {
            if (OLRoomModel.I.getPlayerInfo(userId) is not { } player) return false;
            Log.Info($"IsHost {userId} : {player.userType}");
            return player.userType == PlayerUserType.HOST;
        }
    }
}
