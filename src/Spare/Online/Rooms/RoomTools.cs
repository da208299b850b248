using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;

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
}
