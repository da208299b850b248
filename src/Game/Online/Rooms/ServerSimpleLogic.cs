using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Rooms;

/// <summary>Passes the players' chat on to all, and waits longer for somebody who is about to watch a video.</summary>
public sealed class ServerSimpleLogic(ServerKCPService session, ServerRoomLogic room) : IServerLogic
{
    private const float GraceOfViewers = 120;

    public void Init()
    {
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgPlayerChat, OnMsgSimpleSync);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgSpecialReq, OnMsgSpecial);
    }

    public void Start() { }

    public void Stop() { }

    public void Update() { }

    public void Destroy()
    {
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgPlayerChat, OnMsgSimpleSync);
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgSpecialReq, OnMsgSpecial);
    }

    /// <summary>Only who is in the room is heard there.</summary>
    private void OnMsgSimpleSync(ServerNetEventParam param)
    {
        if (room.getRoomPlayer(param.userId) != null) session.SendMsgToAll(param.msg);
    }

    private void OnMsgSpecial(ServerNetEventParam param)
    {
        if (((MsgSpecialReq)param.msg).requestType != SpecialRequestType.WILL_SHOW_AD) return;
        session.SetPingTimeoutDelay(param.connId, GraceOfViewers);
        session.SendMsg(param.connId, new MsgSpecialNtf { requestType = SpecialRequestType.WILL_SHOW_AD, success = true });
    }
}
