using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Rooms;

/// <summary>Tells a player who asks how the room stands.</summary>
public sealed class ServerRequestLogic(ServerKCPService session, ServerRoomLogic room) : IServerLogic
{
    public void Init() => session.Messages.RegisterEvent(ProtocolIDEnum.MsgRequest, OnMsgRequest);

    public void Start() { }

    public void Stop() { }

    public void Update() { }

    public void Destroy() => session.Messages.RemoveEvent(ProtocolIDEnum.MsgRequest, OnMsgRequest);

    private void OnMsgRequest(ServerNetEventParam param)
    {
        if (((MsgRequest)param.msg).requestType == RequestType.RoomStatus) session.SendMsg(param.connId, room.getCurrentRoomStatus());
    }
}
