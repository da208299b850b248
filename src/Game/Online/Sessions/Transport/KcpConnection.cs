using System.Net;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>One open connection, seen from either side: a link, signs of life, and the reasons why it may end.</summary>
internal sealed class KcpConnection
{
    /// <summary>Milliseconds of silence after which something must be wrong.</summary>
    public const int Worrying = 2500;

    private const int AliveEvery = 500;

    /// <summary>Players send a few dozen messages a second. So many may wait after a long loading screen; then it is one each millisecond.</summary>
    private const int MostMessages = 5000;

    private readonly IDatagramSocket _socket;
    private readonly KcpLink _link;
    private readonly byte[] _packet = new byte[KcpSettings.Mtu];
    private uint _now;
    private uint _lastSent;
    private int _silentFor;
    private int _messages;
    private bool _hasBrokenRules;
    private ReadOnlyMemory<byte>? _loose;

    public KcpConnection(IDatagramSocket socket, SocketAddress peer, ulong token, KcpSettings settings, EarlyRoom room)
    {
        _socket = socket;
        Timeout = settings.Timeout;
        Peer = peer;
        Token = token;
        _link = new KcpLink((uint)token, settings, room, KcpPackets.Space, SendData);
    }

    public SocketAddress Peer { get; }

    public ulong Token { get; }

    /// <summary>So long the other side may be silent, ms.</summary>
    public int Timeout { get; set; }

    public int Srtt => _link.Srtt;

    public KcpStatistics Statistics => _link.Statistics;

    /// <summary>Milliseconds since the last sign of life; they come twice a second.</summary>
    public int SilentFor => _silentFor;

    /// <summary>The other side sends more than this one has time for.</summary>
    public bool IsFlooding => _messages > MostMessages;

    /// <summary>Why the connection can't go on; nothing while it can.</summary>
    public (TransportError Error, string Reason)? Failure
    {
        get
        {
            if (_hasBrokenRules) return (TransportError.InvalidReceive, "the other side does not keep to the protocol");
            if (IsFlooding) return (TransportError.InvalidReceive, "the other side sends too much");
            if (_silentFor >= Timeout) return (TransportError.Timeout, $"nothing heard for {Timeout} ms");
            if (_link.IsDead) return (TransportError.Timeout, "no answer to many tries");
            return _link.IsCongested ? (TransportError.Congestion, "the other side takes less than is sent") : null;
        }
    }

    /// <summary>False when the message is too long.</summary>
    public bool Send(ReadOnlySpan<byte> message, Channels channel)
    {
        if (channel == Channels.Reliable) return _link.Send(message);
        if (message.Length > KcpPackets.Space) return false;
        Say(KcpPacket.Loose, message);
        return true;
    }

    public bool TryReceive(out ReadOnlyMemory<byte> message, out Channels channel)
    {
        channel = _loose == null ? Channels.Reliable : Channels.Unreliable;
        message = _loose ?? default;
        if (_loose == null && !_link.TryReceive(out message)) return false;
        _loose = null;
        _messages++;
        return true;
    }

    /// <summary>Takes in a datagram that carries this connection's token.</summary>
    public void Input(ReadOnlySpan<byte> packet, uint now)
    {
        _silentFor = 0;
        ReadOnlySpan<byte> content = packet[KcpPackets.HeadSize..];
        if ((KcpPacket)packet[0] == KcpPacket.Data) _hasBrokenRules |= !_link.Input(content, now);
        else if ((KcpPacket)packet[0] == KcpPacket.Loose) _loose = content.ToArray();
    }

    /// <summary>Nothing more has come for now: so long this side has been listening since it last looked.</summary>
    public void CountSilence(int listened)
    {
        _silentFor += listened;
        _messages = Math.Max(0, _messages - listened);
    }

    public void Flush(uint now)
    {
        _now = now;
        _link.Flush(now);
        if (now - _lastSent >= AliveEvery) Say(KcpPacket.Alive);
    }

    /// <summary>The end, thrice, because nobody answers it.</summary>
    public void SayGoodbye(KcpPacket kind = KcpPacket.Goodbye)
    {
        _link.Close();
        for (int i = 0; i < 3; i++) Say(kind);
    }

    public void Say(KcpPacket kind, ReadOnlySpan<byte> content = default)
    {
        KcpPackets.WriteHead(_packet, kind, Token);
        content.CopyTo(_packet.AsSpan(KcpPackets.HeadSize));
        _socket.Send(_packet.AsSpan(0, KcpPackets.HeadSize + content.Length), Peer);
        _lastSent = _now;
    }

    private void SendData(ReadOnlyMemory<byte> datagram) => Say(KcpPacket.Data, datagram.Span);
}
