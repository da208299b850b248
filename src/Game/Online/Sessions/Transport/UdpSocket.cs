using System.Net;
using System.Net.Sockets;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>A bound UDP socket, used without waiting.</summary>
public sealed class UdpSocket : IDatagramSocket
{
    private readonly Socket _socket;

    public UdpSocket(Socket socket)
    {
        _socket = socket;
        _socket.Blocking = false;
    }

    public int Receive(Span<byte> buffer, SocketAddress from)
    {
        while (true)
        {
            try
            {
                return _socket.ReceiveFrom(buffer, SocketFlags.None, from);
            }
            catch (SocketException none) when (none.SocketErrorCode == SocketError.WouldBlock)
            {
                return -1;
            }
            catch (SocketException)
            {
                // A datagram that is too long, or word that an earlier one of ours was not taken: the next one may be good.
                if (_socket.Available == 0) return -1;
            }
        }
    }

    public void Send(ReadOnlySpan<byte> datagram, SocketAddress to)
    {
        try
        {
            _socket.SendTo(datagram, SocketFlags.None, to);
        }
        catch (SocketException)
        {
            // No way there now, or a full buffer: whoever needs it sends it again.
        }
    }

    public void Dispose() => _socket.Dispose();
}
