using System.Net;
using System.Net.Sockets;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Fixtures.Machines;

/// <summary>The plug of a machine: what is meant for itself arrives at once, everything else goes out.</summary>
/// <param name="send">Address, port there, port here, datagram.</param>
/// <param name="beforeHearing">Called before each look at what has come.</param>
public sealed class Cable(Action<string, int, int, byte[]> send, Action beforeHearing) : IDatagramNetwork
{
    private readonly Dictionary<int, Socket> _sockets = [];
    private int _lastPort = 50_000;

    public IDatagramSocket Listen(KcpSettings settings) => _sockets[settings.Port] = new Socket(this, settings.Port);

    public IDatagramSocket Call(AddressFamily family, KcpSettings settings) => _sockets[++_lastPort] = new Socket(this, _lastPort);

    public void Deliver(int port, string fromAddress, int fromPort, byte[] datagram)
    {
        if (_sockets.TryGetValue(port, out Socket? socket))
            socket.Arrived.Enqueue((new IPEndPoint(IPAddress.Parse(fromAddress), fromPort), datagram));
    }

    private sealed class Socket(Cable cable, int port) : IDatagramSocket
    {
        public Queue<(IPEndPoint From, byte[] Datagram)> Arrived { get; } = [];

        public int Receive(Span<byte> buffer, SocketAddress from)
        {
            cable.BeforeHearing();
            if (!Arrived.TryDequeue(out (IPEndPoint From, byte[] Datagram) next)) return -1;
            SocketAddress address = next.From.Serialize();
            from.Size = address.Size;
            address.Buffer.Span[..address.Size].CopyTo(from.Buffer.Span);
            next.Datagram.CopyTo(buffer);
            return next.Datagram.Length;
        }

        public void Send(ReadOnlySpan<byte> datagram, SocketAddress to)
        {
            var target = (IPEndPoint)new IPEndPoint(IPAddress.Any, 0).Create(to);
            if (IPAddress.IsLoopback(target.Address)) cable.Deliver(target.Port, "127.0.0.1", port, datagram.ToArray());
            else cable.Send(target, port, datagram);
        }

        public void Dispose() => cable._sockets.Remove(port);
    }

    private void BeforeHearing() => beforeHearing();

    private void Send(IPEndPoint target, int port, ReadOnlySpan<byte> datagram) =>
        send(target.Address.ToString(), target.Port, port, datagram.ToArray());
}
