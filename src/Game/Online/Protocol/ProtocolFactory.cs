using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Protocol;

/// <summary>Makes the empty message that belongs to an id.</summary>
public static class ProtocolFactory
{
    private static readonly Dictionary<ProtocolIDEnum, Func<BaseProtocol>> Makers = new Func<BaseProtocol>[]
    {
        static () => new MsgConnectIDReq(), static () => new MsgConnectIDRep(), static () => new MsgAllClientNtf(),
        static () => new MsgRequest(), static () => new MsgTimeSync(), static () => new MsgPlayerChat(),
        static () => new CreateRoomMsg(), static () => new CreateRoomReplyMsg(), static () => new JoinRoomMsg(),
        static () => new JoinRoomReplyMsg(), static () => new ExitRoomMsg(), static () => new MsgRoomState(),
        static () => new MsgRoomName(), static () => new GameStatusMsg(), static () => new MsgPlayerInputNtf(),
        static () => new MsgPlayerInputReq(), static () => new MsgLostFrameReq(), static () => new MsgPlayerStateNtf(),
        static () => new MsgSpecialReq(), static () => new MsgSpecialNtf(), static () => new MsgPlayerInfo(),
        static () => new ExitRoomReqMsg(), static () => new MsgRoomRtt(), static () => new TestProtocol(),
    }.ToDictionary(static make => make().ProtocolID);

    /// <summary>A new message, or nothing for an id that this game doesn't know.</summary>
    public static BaseProtocol? CreateMsgProtocol(byte protocolID)
    {
        if (Makers.TryGetValue((ProtocolIDEnum)protocolID, out Func<BaseProtocol>? make)) return make();
        Log.Error("未找到协议类型对应的Msg : " + protocolID);
        return null;
    }
}
