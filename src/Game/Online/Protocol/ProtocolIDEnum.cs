namespace Yearlight.Online.Protocol;

/// <summary>The third byte of every online message: what it is. Players of different versions rely on these numbers.</summary>
public enum ProtocolIDEnum : byte
{
    None = 0,
    MsgConnectIDReq = 1,
    MsgConnectIDRep = 2,
    MsgAllClientNtf = 3,
    MsgRequest = 8,
    MsgTimeSync = 9,
    MsgPlayerChat = 10,
    CreateRoom = 11,
    CreateRoomReply = 12,
    JoinRoom = 13,
    JoinRoomReply = 14,
    ExitRoom = 15,
    MsgRoomStatus = 16,
    RoomList = 17,
    RoomListReply = 18,
    MsgRoomName = 19,
    MsgGameStatus = 20,
    MsgKeyInputNtf = 21,
    MsgKeyInputReq = 22,
    MsgLostFrameReq = 23,
    MsgPlayerStateNtf = 31,
    MsgSpecialReq = 40,
    MsgSpecialNtf = 41,
    MsgPlayerInfo = 60,
    ExitRoomReq = 150,
    MsgRoomRtt = 160,
    Test = 255,
}
