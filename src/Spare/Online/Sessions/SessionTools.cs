using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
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

    extension<T>(MessageDispatcher<T> messages)
    {
        /// <summary>Nobody hears of these messages any more.</summary>
        public void RemoveAllEvents(ProtocolIDEnum id)
        {
            foreach (Action<T> handler in messages.HandlersOf(id)) messages.RemoveEvent(id, handler);
        }
    }
}
