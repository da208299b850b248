using System.Net;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>Sends and receives datagrams without waiting. What can't be sent is lost, as datagrams may be.</summary>
public interface IDatagramSocket : IDisposable
{
    /// <summary>Takes the next datagram that has come; its length, or -1 when there is none.</summary>
    int Receive(Span<byte> buffer, SocketAddress from);

    void Send(ReadOnlySpan<byte> datagram, SocketAddress to);
}
