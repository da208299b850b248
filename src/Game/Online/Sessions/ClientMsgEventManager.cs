using Yearlight.Online.Protocol;

namespace Yearlight.Online.Sessions;

/// <summary>Who on a player's side listens for which message of the host.</summary>
public sealed class ClientMsgEventManager() : MessageDispatcher<BaseProtocol>(ClientKCPNetCtrl.log)
{
    public void DispatchEvent(BaseProtocol msg) => Dispatch(msg.ProtocolID, msg);

    protected override void OnUnheard(ProtocolIDEnum id) => ClientKCPNetCtrl.log.LogWarning($"未找到事件监听器: {id}");
}
