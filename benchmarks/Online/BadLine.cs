using System.Net;
using System.Net.Sockets;

namespace Yearlight.Benchmarks.Online;

/// <summary>A line on this machine that loses, doubles, delays and reorders the datagrams between a host and whoever calls it.</summary>
internal sealed class BadLine : IDisposable
{
    private readonly OnlineOptions _options;
    private readonly Random _weather;
    private readonly IPEndPoint _host;
    private readonly Socket _entrance;
    private readonly Dictionary<EndPoint, Socket> _callers = [];
    private volatile bool _isSilent, _isClosed;

    public BadLine(OnlineOptions options, int hostPort, int seed)
    {
        (_options, _weather) = (options, new Random(seed));
        _host = new IPEndPoint(IPAddress.Loopback, hostPort);
        _entrance = Open();
        _ = CarryToHost();
        if (options.Silence > 0) _ = FallSilent();
    }

    /// <summary>Where callers reach the line.</summary>
    public int Port => PortOf(_entrance);

    /// <summary>Seconds in which nothing got through, at most.</summary>
    public double LongestSilence { get; private set; }

    public void Dispose()
    {
        _isClosed = true;
        _entrance.Dispose();
        lock (_callers)
            foreach (Socket caller in _callers.Values) caller.Dispose();
    }

    private static int PortOf(Socket socket) => ((IPEndPoint)socket.LocalEndPoint!).Port;

    private static Socket Open()
    {
        Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveBufferSize = 1 << 20, SendBufferSize = 1 << 20 };
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    private async Task CarryToHost()
    {
        byte[] buffer = new byte[2048];
        while (!_isClosed)
        {
            SocketReceiveFromResult came = await _entrance.ReceiveFromAsync(buffer, new IPEndPoint(IPAddress.Any, 0));
            Carry(buffer.AsSpan(0, came.ReceivedBytes), WayOf(came.RemoteEndPoint), _host);
        }
    }

    /// <summary>To the host each caller has an address of his own.</summary>
    private Socket WayOf(EndPoint caller)
    {
        lock (_callers)
        {
            if (_callers.TryGetValue(caller, out Socket? way)) return way;
            _callers.Add(caller, way = Open());
            _ = CarryBack(way, caller);
            return way;
        }
    }

    private async Task CarryBack(Socket way, EndPoint caller)
    {
        byte[] buffer = new byte[2048];
        while (!_isClosed)
        {
            SocketReceiveFromResult came = await way.ReceiveFromAsync(buffer, _host);
            Carry(buffer.AsSpan(0, came.ReceivedBytes), _entrance, caller);
        }
    }

    private void Carry(ReadOnlySpan<byte> datagram, Socket from, EndPoint to)
    {
        if (_isSilent) return;
        lock (_weather)
        {
            for (int copies = _weather.NextDouble() < _options.Doubling ? 2 : 1; copies > 0; copies--)
            {
                if (_weather.NextDouble() < _options.Loss) continue;
                double way = _options.ShortestWay + _weather.NextDouble() * (_options.LongestWay - _options.ShortestWay);
                _ = Deliver(datagram.ToArray(), way / _options.Speed, from, to);
            }
        }
    }

    private static async Task Deliver(byte[] datagram, double seconds, Socket from, EndPoint to)
    {
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        try
        {
            await from.SendToAsync(datagram, to);
        }
        catch (Exception gone) when (gone is SocketException or ObjectDisposedException)
        {
            // The one who listened there has ended.
        }
    }

    private async Task FallSilent()
    {
        while (!_isClosed)
        {
            await Task.Delay(TimeSpan.FromSeconds((10 + Random.Shared.NextDouble() * 30) / _options.Speed));
            double seconds = Random.Shared.NextDouble() * _options.Silence;
            LongestSilence = Math.Max(LongestSilence, seconds);
            _isSilent = true;
            await Task.Delay(TimeSpan.FromSeconds(seconds / _options.Speed));
            _isSilent = false;
        }
    }
}
