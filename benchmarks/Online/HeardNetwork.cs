using System.Net;
using System.Net.Sockets;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Benchmarks.Online;

/// <summary>The machine's own network, with word before each look at what has come.</summary>
internal sealed class HeardNetwork(Action beforeHearing) : IDatagramNetwork
{
    private readonly UdpNetwork _network = new();

    public IDatagramSocket Listen(KcpSettings settings) => new Ear(_network.Listen(settings), beforeHearing);

    public IDatagramSocket Call(AddressFamily family, KcpSettings settings) => new Ear(_network.Call(family, settings), beforeHearing);

    private sealed class Ear(IDatagramSocket socket, Action beforeHearing) : IDatagramSocket
    {
        public int Receive(Span<byte> buffer, SocketAddress from)
        {
            beforeHearing();
            return socket.Receive(buffer, from);
        }

        public void Send(ReadOnlySpan<byte> datagram, SocketAddress to) => socket.Send(datagram, to);

        public void Dispose() => socket.Dispose();
    }
}
