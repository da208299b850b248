using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>A player's end of its connection to a host. Events are raised from within its ticks, sends and closes.</summary>
public sealed class KcpTransportClient(KcpSettings settings, OnlineClock clock, IDatagramNetwork network)
{
    private const int CallEvery = 200;

    private readonly byte[] _buffer = new byte[2048];
    private readonly SocketAddress _from = new IPEndPoint(IPAddress.IPv6Any, 0).Serialize();
    private Task<IPAddress[]>? _lookup;
    private int _port;
    private IDatagramSocket? _socket;
    private SocketAddress? _host;
    private ulong _number;
    private ulong _token;
    private uint _lastCall;
    private int _calledFor;
    private KcpConnection? _connection;
    private ListeningTime _listening;

    public event Action? OnClientConnected;

    /// <summary>A whole message; its bytes are the listener's to keep.</summary>
    public event Action<ReadOnlyMemory<byte>, Channels>? OnClientDataReceived;

    /// <summary>A message is on its way; its bytes are the sender's, to be looked at only now.</summary>
    public event Action<ReadOnlySpan<byte>, Channels>? OnClientDataSent;

    /// <summary>The connection, or the try to get one, is about to end for this reason.</summary>
    public event Action<TransportError, string>? OnClientError;

    public event Action? OnClientDisconnected;

    public bool ClientConnected => _connection != null;

    /// <summary>Smoothed round trip in ms; 0 without a connection.</summary>
    public int Srtt => _connection?.Srtt ?? 0;

    /// <summary>Milliseconds since the host's last sign of life; 0 without a connection.</summary>
    public int SilentFor => _connection?.SilentFor ?? 0;

    /// <summary>Of messages, in both directions.</summary>
    public long TotalBytes { get; private set; }

    /// <summary>How long the host may be silent, ms; it counts for an open connection too.</summary>
    public int Timeout
    {
        get;
        set
        {
            field = value;
            _connection?.Timeout = value;
        }
    } = settings.Timeout;

    private bool IsIdle => _socket == null && _lookup == null;

    private uint Now => (uint)clock.UnixMs;

    /// <summary>Calls a host by its address or name. A connection that is still open is dropped without a word to the listeners.</summary>
    public void ClientConnect(string address, int port)
    {
        Forget();
        _port = port;
        _listening = default;
        _calledFor = 0;
        if (IPAddress.TryParse(address, out IPAddress? known)) Call(known);
        else _lookup = Dns.GetHostAddressesAsync(address);
    }

    /// <summary>Queues a message; without a connection it is lost.</summary>
    public void ClientSend(ReadOnlySpan<byte> message, Channels channel = Channels.Reliable)
    {
        if (_connection == null) return;
        TotalBytes += message.Length;
        if (_connection.Send(message, channel)) OnClientDataSent?.Invoke(message, channel);
        else OnClientError?.Invoke(TransportError.InvalidSend, $"a message of {message.Length} bytes is longer than {KcpSettings.GetMaxPacketSize(channel)}");
    }

    public void ClientDisconnect()
    {
        if (IsIdle) return;
        Forget();
        OnClientDisconnected?.Invoke();
    }

    public void ClientEarlyUpdate()
    {
        if (_lookup is { IsCompleted: true }) FinishLookup(_lookup);
        if (_socket == null) return;

        uint now = Now;
        int listened = _listening.Step(now);
        _calledFor += listened;
        _connection?.CountSilence(listened);
        Read(now);
        if (_connection?.Failure is { } failure) Fail(failure.Error, failure.Reason);
        else if (_connection == null && _socket != null && _calledFor >= Timeout) Fail(TransportError.Timeout, "the host does not answer");
    }

    public void ClientLateUpdate()
    {
        uint now = Now;
        _connection?.Flush(now);
        if (_connection == null && _socket != null && now - _lastCall >= CallEvery) Knock(now);
    }

    private void FinishLookup(Task<IPAddress[]> lookup)
    {
        _lookup = null;
        IPAddress? found = lookup.IsCompletedSuccessfully
            ? Array.Find(lookup.Result, static one => one.AddressFamily == AddressFamily.InterNetwork) ?? lookup.Result.FirstOrDefault()
            : null;
        if (found != null)
        {
            Call(found);
            return;
        }
        OnClientError?.Invoke(TransportError.DnsResolve, lookup.Exception?.InnerException?.Message ?? "no such host");
        OnClientDisconnected?.Invoke();
    }

    private void Call(IPAddress address)
    {
        _host = new IPEndPoint(address, _port).Serialize();
        _socket = network.Call(address.AddressFamily, settings);
        _number = BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(8));
        _token = 0;
        Knock(Now);
    }

    private void Knock(uint now)
    {
        _lastCall = now;
        _socket!.Send(KcpPackets.Greeting(_token == 0 ? KcpPacket.Call : KcpPacket.Join, _number, _token), _host!);
    }

    private void Read(uint now)
    {
        IDatagramSocket? reading = _socket;
        while (reading != null && _socket == reading)                           // a listener may close it, or call somebody else
        {
            int length = reading.Receive(_buffer, _from);
            if (length < 0) break;
            if (length >= KcpPackets.HeadSize) Take(_buffer.AsSpan(0, length), now);
        }
    }

    private void Take(ReadOnlySpan<byte> packet, uint now)
    {
        var kind = (KcpPacket)packet[0];
        ulong number = KcpPackets.Number(packet);
        if (kind == KcpPacket.Token)
        {
            if (number != _number || _token != 0 || packet.Length != KcpPackets.GreetingSize) return;
            _token = KcpPackets.Token(packet);
            Knock(now);
        }
        else if (_token != 0 && number == _token)
        {
            TakeFromHost(kind, packet, now);
        }
    }

    private void TakeFromHost(KcpPacket kind, ReadOnlySpan<byte> packet, uint now)
    {
        if (kind == KcpPacket.Closed)
        {
            Fail(TransportError.ConnectionClosed, "the host has ended");
            return;
        }
        if (kind == KcpPacket.Goodbye)
        {
            ClientDisconnect();
            return;
        }
        if (_connection == null)
        {
            _connection = new KcpConnection(_socket!, _host!, _token, settings, new EarlyRoom(settings.ReceiveWindow)) { Timeout = Timeout };
            OnClientConnected?.Invoke();
        }
        KcpConnection? connection = _connection;
        connection?.Input(packet, now);
        while (connection != null && _connection == connection && connection.TryReceive(out ReadOnlyMemory<byte> message, out Channels channel))
        {
            TotalBytes += message.Length;
            OnClientDataReceived?.Invoke(message, channel);
        }
    }

    private void Fail(TransportError error, string reason)
    {
        OnClientError?.Invoke(error, reason);
        ClientDisconnect();
    }

    private void Forget()
    {
        _connection?.SayGoodbye();
        _connection = null;
        _socket?.Dispose();
        _socket = null;
        _lookup = null;
    }
}
