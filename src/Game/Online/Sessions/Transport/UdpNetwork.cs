using System.Net;
using System.Net.Sockets;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>The machine's own network.</summary>
public sealed class UdpNetwork : IDatagramNetwork
{
    public IDatagramSocket Listen(KcpSettings settings)
    {
        bool isDual = settings.DualMode && Socket.OSSupportsIPv6;
        var socket = new Socket(isDual ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            if (isDual) socket.DualMode = true;
            socket.Bind(new IPEndPoint(isDual ? IPAddress.IPv6Any : IPAddress.Any, settings.Port));
            return new UdpSocket(Buffered(socket, settings));
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    public IDatagramSocket Call(AddressFamily family, KcpSettings settings)
    {
        var socket = new Socket(family, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(family == AddressFamily.InterNetworkV6 ? IPAddress.IPv6Any : IPAddress.Any, 0));
        return new UdpSocket(Buffered(socket, settings));
    }

    /// <summary>Large buffers hold what comes while a scene loads.</summary>
    private static Socket Buffered(Socket socket, KcpSettings settings)
    {
        socket.ReceiveBufferSize = settings.ReceiveBufferSize;
        socket.SendBufferSize = settings.SendBufferSize;
        return socket;
    }
}
