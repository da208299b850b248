namespace Yearlight.Online.Sessions;

/// <summary>Who on the host listens for which message. What nobody listens for is dropped in silence.</summary>
public sealed class ServerNetEventManager() : MessageDispatcher<ServerNetEventParam>(ServerKCPNetCtrl.log)
{
    public void DispatchEvent(ServerNetEventParam param) => Dispatch(param.msg.ProtocolID, param);
}
