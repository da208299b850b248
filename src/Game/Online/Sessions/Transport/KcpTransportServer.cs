using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>The host's end of all connections. Events are raised from within its ticks, sends and closes.</summary>
public sealed class KcpTransportServer(KcpSettings settings, OnlineClock clock, IDatagramNetwork network)
{
    /// <summary>More than a host can register; beyond it, callers are not answered.</summary>
    private const int MaxConnections = 300;
    private const int MaxDatagramsPerTick = 10_000;

    private readonly OrderedDictionary<int, KcpConnection> _connections = [];
    private readonly Dictionary<SocketAddress, int> _ids = new(new SameAddress());
    private readonly EarlyRoom _room = new(settings.ReceiveWindow);
    private readonly byte[] _buffer = new byte[2048];
    private readonly byte[] _secret = RandomNumberGenerator.GetBytes(32);
    private readonly SocketAddress _from = new IPEndPoint(IPAddress.IPv6Any, 0).Serialize();
    private IDatagramSocket? _socket;
    private ListeningTime _listening;

    public event Action<int>? OnServerConnected;

    /// <summary>A whole message; its bytes are the listener's to keep.</summary>
    public event Action<int, ReadOnlyMemory<byte>, Channels>? OnServerDataReceived;

    /// <summary>A message is on its way; its bytes are the sender's, to be looked at only now.</summary>
    public event Action<int, ReadOnlySpan<byte>, Channels>? OnServerDataSent;

    /// <summary>The connection is about to end for this reason.</summary>
    public event Action<int, TransportError, string>? OnServerError;

    public event Action<int>? OnServerDisconnected;

    /// <summary>It listens for callers.</summary>
    public bool ServerActive => _socket != null;

    private uint Now => (uint)clock.UnixMs;

    /// <exception cref="SocketException">The port is taken.</exception>
    public void ServerStart() => _socket ??= network.Listen(settings);

    /// <summary>Tells everybody that the host has ended, and forgets them without a word to the listeners.</summary>
    public void ServerStop()
    {
        foreach (KcpConnection connection in _connections.Values) connection.SayGoodbye(KcpPacket.Closed);
        _connections.Clear();
        _ids.Clear();
        _socket?.Dispose();
        _socket = null;
    }

    /// <summary>A new list of the open connections, the oldest first.</summary>
    public List<int> GetAllConnectID() => [.. _connections.Keys];

    /// <summary>Of messages, in both directions.</summary>
    public long TotalBytes { get; private set; }

    /// <summary>How long a connection may be silent, ms; open ones mind it too.</summary>
    public int Timeout
    {
        get;
        set
        {
            field = value;
            foreach (KcpConnection connection in _connections.Values) connection.Timeout = value;
        }
    } = settings.Timeout;

    public bool IsOpen(int connectionId) => _connections.ContainsKey(connectionId);

    /// <summary>Milliseconds since the connection's last sign of life; 0 when it is gone.</summary>
    public int SilentFor(int connectionId) => _connections.GetValueOrDefault(connectionId)?.SilentFor ?? 0;

    /// <summary>Where the connection comes from; empty when it is gone.</summary>
    public string ServerGetClientAddress(int connectionId)
    {
        if (!_connections.TryGetValue(connectionId, out KcpConnection? connection)) return "";
        IPAddress anybody = connection.Peer.Family == AddressFamily.InterNetwork ? IPAddress.Any : IPAddress.IPv6Any;
        IPAddress address = ((IPEndPoint)new IPEndPoint(anybody, 0).Create(connection.Peer)).Address;
        return (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).ToString();
    }

    /// <summary>Queues a message; to a connection that is gone it is lost.</summary>
    public void ServerSend(int connectionId, ReadOnlySpan<byte> message, Channels channel = Channels.Reliable)
    {
        if (!_connections.TryGetValue(connectionId, out KcpConnection? connection)) return;
        TotalBytes += message.Length;
        if (connection.Send(message, channel)) OnServerDataSent?.Invoke(connectionId, message, channel);
        else OnServerError?.Invoke(connectionId, TransportError.InvalidSend, $"a message of {message.Length} bytes is longer than {KcpSettings.GetMaxPacketSize(channel)}");
    }

    public void ServerDisconnect(int connectionId)
    {
        if (!_connections.Remove(connectionId, out KcpConnection? connection)) return;
        _ids.Remove(connection.Peer);
        connection.SayGoodbye();
        OnServerDisconnected?.Invoke(connectionId);
    }

    /// <summary>Reads everything that has come, then looks who has been silent for too long.</summary>
    public void ServerEarlyUpdate()
    {
        uint now = Now;
        int listened = _listening.Step(now);
        foreach (KcpConnection connection in _connections.Values) connection.CountSilence(listened);
        for (int i = 0; i < MaxDatagramsPerTick && _socket != null; i++)
        {
            int length = _socket.Receive(_buffer, _from);
            if (length < 0) break;
            if (length >= KcpPackets.HeadSize) Take(_buffer.AsSpan(0, length), now);
        }
        foreach (int id in GetAllConnectID()) DropIfFailed(id);
    }

    /// <summary>Sends what was queued since the last frame.</summary>
    public void ServerLateUpdate()
    {
        uint now = Now;
        foreach (KcpConnection connection in _connections.Values) connection.Flush(now);
    }

    /// <summary>Writes down how busy the connections are, while there is a host.</summary>
    public void OnLogStatistics()
    {
        if (!ServerActive) return;
        KcpStatistics all = _connections.Values.Aggregate(default(KcpStatistics), static (sum, connection) => sum + connection.Statistics);
        int count = _connections.Count;
        Log.Info($"kcp SERVER @ time:\n  connections: {count}\n"
            + $"  MaxSendRate (avg): {Rate(settings.SendWindow)}/s\n  MaxRecvRate (avg): {Rate(settings.ReceiveWindow)}/s\n"
            + $"  SendQueue: {all.SendQueue}\n  ReceiveQueue: {all.ReceiveQueue}\n  SendBuffer: {all.SendBuffer}\n  ReceiveBuffer: {all.ReceiveBuffer}\n\n");

        // A window can be filled once in each interval; it is the same for all connections.
        string Rate(int window) => KcpStatistics.PrettyBytes(count == 0 ? 0 : (long)window * KcpSettings.Mtu * 1000 / settings.Interval);
    }

    private void Take(ReadOnlySpan<byte> packet, uint now)
    {
        var kind = (KcpPacket)packet[0];
        ulong number = KcpPackets.Number(packet);
        if (kind is KcpPacket.Call or KcpPacket.Join)
        {
            if (packet.Length != KcpPackets.GreetingSize) return;
            ulong token = TokenFor(number);
            if (kind == KcpPacket.Call) _socket!.Send(KcpPackets.Greeting(KcpPacket.Token, number, token), _from);
            else if (KcpPackets.Token(packet) == token) Join(token);
        }
        else if (_ids.TryGetValue(_from, out int id) && _connections[id].Token == number)
        {
            TakeFrom(id, kind, packet, now);
        }
    }

    /// <summary>Only who really receives at its address learns this number.</summary>
    private ulong TokenFor(ulong caller)
    {
        Span<byte> text = stackalloc byte[8 + _from.Size];
        BitConverter.TryWriteBytes(text, caller);
        _from.Buffer.Span[.._from.Size].CopyTo(text[8..]);
        return BitConverter.ToUInt64(HMACSHA256.HashData(_secret, text));
    }

    private void Join(ulong token)
    {
        if (_ids.TryGetValue(_from, out int known))
        {
            if (_connections[known].Token == token)
            {
                _connections[known].Say(KcpPacket.Joined);                      // its first answer was lost
                return;
            }
            ServerDisconnect(known);                                            // it has called anew
        }
        if (_socket == null || _connections.Count >= MaxConnections) return;

        var peer = new SocketAddress(_from.Family, _from.Size);
        _from.Buffer.Span[.._from.Size].CopyTo(peer.Buffer.Span);
        int id = NewId();
        var connection = new KcpConnection(_socket, peer, token, settings, _room) { Timeout = Timeout };
        _connections.Add(id, connection);
        _ids.Add(peer, id);
        connection.Say(KcpPacket.Joined);
        OnServerConnected?.Invoke(id);
    }

    /// <summary>A lost player claims its place by its old id: so nobody must be able to guess one.</summary>
    private int NewId()
    {
        int id;
        do id = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        while (_connections.ContainsKey(id));
        return id;
    }

    private void TakeFrom(int id, KcpPacket kind, ReadOnlySpan<byte> packet, uint now)
    {
        KcpConnection connection = _connections[id];
        if (kind == KcpPacket.Goodbye)
        {
            ServerDisconnect(id);
            return;
        }
        if (connection.IsFlooding) return;                                      // it goes when this tick ends
        connection.Input(packet, now);
        while (IsOpen(id) && !connection.IsFlooding && connection.TryReceive(out ReadOnlyMemory<byte> message, out Channels channel))
        {
            TotalBytes += message.Length;
            OnServerDataReceived?.Invoke(id, message, channel);
        }
    }

    private void DropIfFailed(int id)
    {
        if (!_connections.TryGetValue(id, out KcpConnection? connection) || connection.Failure is not { } failure) return;
        OnServerError?.Invoke(id, failure.Error, failure.Reason);
        ServerDisconnect(id);
    }
}
