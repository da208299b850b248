using System.Net;
using System.Net.Sockets;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform.Headless;

namespace Yearlight.Fixtures;

/// <summary>A network in memory that loses, doubles, delays and reorders datagrams as a test wants; equal in every run.</summary>
public sealed class BadNetwork(ManualTime time) : IDatagramNetwork
{
    private readonly Random _random = new(7);
    private readonly Dictionary<int, Socket> _sockets = [];
    private int _lastPort = 50_000;

    /// <summary>Share of datagrams, 0 to 1.</summary>
    public double Loss { get; set; }

    public double Doubling { get; set; }

    /// <summary>Longest way in seconds; each datagram takes its own time.</summary>
    public double Delay { get; set; }

    public IDatagramSocket Listen(KcpSettings settings) => Open(settings.Port);

    public IDatagramSocket Call(AddressFamily family, KcpSettings settings) => Open(++_lastPort);

    /// <summary>Cuts or mends the cable of the one who called last, or of that port.</summary>
    public void Cut(bool isCut, int port = 0) => _sockets[port == 0 ? _lastPort : port].IsCut = isCut;

    private Socket Open(int port)
    {
        if (_sockets.ContainsKey(port)) throw new SocketException((int)SocketError.AddressAlreadyInUse);
        return _sockets[port] = new Socket(this, port);
    }

    private void Carry(ReadOnlySpan<byte> datagram, int from, int to)
    {
        if (!_sockets.TryGetValue(to, out Socket? receiver) || _sockets[from].IsCut || receiver.IsCut) return;
        for (int copies = _random.NextDouble() < Doubling ? 2 : 1; copies > 0; copies--)
        {
            if (_random.NextDouble() < Loss) continue;
            long arrives = time.GetTimestamp() + (long)(_random.NextDouble() * Delay * TimeSpan.TicksPerSecond);
            receiver.OnTheWay.Enqueue((from, datagram.ToArray()), arrives);
        }
    }

    private sealed class Socket(BadNetwork network, int port) : IDatagramSocket
    {
        public PriorityQueue<(int From, byte[] Datagram), long> OnTheWay { get; } = new();

        public bool IsCut { get; set; }

        public int Receive(Span<byte> buffer, SocketAddress from)
        {
            if (!OnTheWay.TryPeek(out _, out long arrives) || arrives > network.Now) return -1;
            (int sender, byte[] datagram) = OnTheWay.Dequeue();
            SocketAddress address = new IPEndPoint(IPAddress.Loopback, sender).Serialize();
            from.Size = address.Size;
            address.Buffer.Span[..address.Size].CopyTo(from.Buffer.Span);
            datagram.CopyTo(buffer);
            return datagram.Length;
        }

        public void Send(ReadOnlySpan<byte> datagram, SocketAddress to) =>
            network.Carry(datagram, port, ((IPEndPoint)new IPEndPoint(IPAddress.Any, 0).Create(to)).Port);

        public void Dispose() => network._sockets.Remove(port);
    }

    private long Now => time.GetTimestamp();
}
