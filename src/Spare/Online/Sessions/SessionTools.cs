using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Spare.Online.Sessions;

/// <summary>What a tool may want of a running session, and the game does not.</summary>
public static class SessionTools
{
    /// <summary>So many frames a player's keys cover.</summary>
    private const int SendWindow = 30;

    extension(ServerKCPNetCtrl host)
    {
        /// <summary>Bytes of messages, in both directions.</summary>
        public long totalByteNum => host.serverService?.Transport.TotalBytes ?? 0;

        public void SendByteToClient(int connId, byte[] bytes) => host.serverService?.Transport.ServerSend(connId, bytes);

        public void SendMsgToClient(int connId, BaseProtocol msg) => host.serverService?.SendMsg(connId, msg);

        public List<int>? GetAllClientConnID() => host.serverService?.GetAllConnectID();
    }

    extension(ServerKCPService session)
    {
        /// <summary>Only the time-out can change while connections are open.</summary>
        public void UpdateConfig(KcpSettings settings) => session.Transport.Timeout = settings.Timeout;
    }

    /// <summary>Other transports are shut down after they were stopped; these have nothing left to do then.</summary>
    extension(KcpTransportServer transport)
    {
        public void Shutdown() { }
    }

    extension(KcpTransportClient transport)
    {
        public void Shutdown() { }
    }

    extension(ClientKCPNetCtrl client)
    {
        /// <summary>Bytes of messages, in both directions.</summary>
        public long totalByteNum => client.service?.Transport.TotalBytes ?? 0;
    }

    extension(ClientKCPNetService session)
    {
        public bool HasLogic<T>() where T : class => session.GetLogic<T>() != null;

        /// <summary>Only the time-out can change while the connection is open.</summary>
        public void UpdateConfig(KcpSettings settings) => session.Transport.Timeout = settings.Timeout;
    }

    extension(ClientGameLogic)
    {
        public static int getNextSendFrameAmount() => SendWindow;
    }

    extension(FrameInputBufferSimple table)
    {
        /// <summary>The last frame that holds everybody's keys; 0 before any.</summary>
        public uint maxCompleteFrameId(int players) =>
            table.GetFrameInput(0, uint.MaxValue).frameInputDict.Where(frame => frame.Value.inputDict.Count >= players).Select(static frame => frame.Key).DefaultIfEmpty().Max();
    }

    extension(MsgPlayerInputNtf notice)
    {
        /// <summary>The lowest and the highest frame in it; zeros when it holds none.</summary>
        public (uint lowest, uint highest) getFrameRange() =>
            notice.frameInputDict.Count == 0 ? (0, 0) : (notice.frameInputDict.Keys.Min(), notice.frameInputDict.Keys.Max());
    }

    extension(ServerNetEventManager messages)
    {
        /// <summary>Nobody on the host hears of these messages any more.</summary>
        public void RemoveEventAll(ProtocolIDEnum id)
        {
            if (Silence(messages, id)) ServerKCPNetCtrl.log.LogDebug($"成功删除所有事件: {id}");
            else ServerKCPNetCtrl.log.LogWarning($"删除失败: 未找到事件 {id}");
        }
    }

    extension(ClientMsgEventManager messages)
    {
        /// <summary>Nobody on the player's side hears of these messages any more.</summary>
        public void RemoveAllEvents(ProtocolIDEnum id)
        {
            if (Silence(messages, id)) ClientKCPNetCtrl.log.LogDebug($"成功删除所有事件: {id}");
            else ClientKCPNetCtrl.log.LogWarning($"删除事件失败: 未找到事件 {id}");
        }
    }

    private static bool Silence<T>(MessageDispatcher<T> messages, ProtocolIDEnum id)
    {
        Action<T>[] handlers = messages.HandlersOf(id);
        foreach (Action<T> handler in handlers) messages.RemoveEvent(id, handler);
        return handlers.Length > 0;
    }
}
