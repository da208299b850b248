using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Yearlight.Online.Sessions.Transport;

namespace Yearlight.Online.Discovery;

/// <summary>Fills the answer that a host gives to those who look for rooms.</summary>
public delegate void ProcessRequestHandler(DiscoveryResponse answer);

/// <summary>Shows a room to the local network, or looks for rooms there. It works while <see cref="Update"/> is called.</summary>
/// <param name="hostPort">The port of fights, which the answers name.</param>
public sealed class PlayerDiscovery(DiscoverySettings settings, ushort hostPort, TimeProvider? time = null)
{
    private const string Scheme = "kcp";

    /// <summary>What a flood of answers may take.</summary>
    private const int MostAnswers = 500;
    private const int MostDatagramsPerFrame = 50;

    private readonly TimeProvider _time = time ?? TimeProvider.System;
    private readonly long _serverId = BitConverter.ToInt64(RandomNumberGenerator.GetBytes(8));
    private readonly byte[] _buffer = new byte[8192];
    private readonly SocketAddress _from = new(AddressFamily.InterNetwork);
    private ProcessRequestHandler? onProcessRequest;
    private UdpSocket? _answering;
    private UdpSocket? _searching;
    private long _lastTurn;
    private bool _hasComplained;

    /// <summary>Raised for each answer, a known host's too.</summary>
    public event Action<DiscoveryResponse>? FoundHost;

    /// <summary>Every answer since the search began, the oldest first.</summary>
    public List<DiscoveryResponse> playerList { get; } = [];

    public bool IsSearching => _searching != null;

    /// <summary>Those who look for rooms are heard; not while another program has the port.</summary>
    public bool IsAnswering => _answering != null;

    /// <summary>Answers those who look for rooms from now on, or as soon as the port is free.</summary>
    public void DiscoveryServer(ProcessRequestHandler onProcessRequest)
    {
        log("启动发现服务");
        Stop();
        this.onProcessRequest = onProcessRequest;
        Listen();
    }

    /// <summary>Begins a new search: asks at once, and again and again.</summary>
    public void Discovery()
    {
        Stop();
        playerList.Clear();
        _searching = Open(0);
        AskNow();
    }

    public void AskNow()
    {
        if (_searching == null) return;
        log("寻找中...");
        _lastTurn = _time.GetTimestamp();
        byte[] question = DiscoveryCodec.Write(settings.Handshake, new DiscoveryRequest(), DiscoveryRequest.Fields);
        _searching.Send(question, new IPEndPoint(settings.BroadcastAddress, settings.Port).Serialize());
        // Without a network, a room in another window is still there.
        if (!IPAddress.IsLoopback(settings.BroadcastAddress)) _searching.Send(question, new IPEndPoint(IPAddress.Loopback, settings.Port).Serialize());
    }

    /// <summary>Ends answering and searching.</summary>
    public void Stop()
    {
        onProcessRequest = null;
        _answering?.Dispose();
        _searching?.Dispose();
        _answering = _searching = null;
        _hasComplained = false;
    }

    /// <summary>Once a display frame.</summary>
    public void Update()
    {
        if (_time.GetElapsedTime(_lastTurn) >= settings.Interval)
        {
            if (IsSearching) AskNow();
            else if (onProcessRequest != null && !IsAnswering) Listen();
        }
        for (int i = 0; i < MostDatagramsPerFrame && (_answering ?? _searching) is { } socket; i++)
        {
            int length = socket.Receive(_buffer, _from);
            if (length < 0) return;
            Take(_buffer.AsSpan(0, length), _from);
        }
    }

    private static void log(string msg) => Log.Info("[PlayerDiscovery] " + msg);

    private static void logError(string msg) => Log.Error("[PlayerDiscovery] " + msg);

    private void Listen()
    {
        _lastTurn = _time.GetTimestamp();
        _answering = Open(settings.Port);
    }

    private UdpSocket? Open(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { EnableBroadcast = true };
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Any, port));
            return new UdpSocket(socket);
        }
        catch (SocketException taken)
        {
            socket.Dispose();
            Complain($"port {port}: {taken.Message}");
            return null;
        }
    }

    private void Take(ReadOnlySpan<byte> datagram, SocketAddress from)
    {
        try
        {
            if (_answering != null) ProcessRequest(datagram, from);
            else ProcessResponse(datagram, (IPEndPoint)new IPEndPoint(IPAddress.Any, 0).Create(from));
        }
        catch (InvalidDataException foreign)
        {
            Complain(foreign.Message);
        }
    }

    /// <summary>Once: what goes wrong here goes wrong again and again.</summary>
    private void Complain(string msg)
    {
        if (!_hasComplained) logError(msg);
        _hasComplained = true;
    }

    private void ProcessRequest(ReadOnlySpan<byte> datagram, SocketAddress from)
    {
        if (DiscoveryCodec.Read<DiscoveryRequest>(settings.Handshake, datagram, DiscoveryRequest.Fields) == null) return;
        var answer = new DiscoveryResponse { serverId = _serverId, uri = new UriBuilder(Scheme, "localhost", hostPort).Uri };
        onProcessRequest?.Invoke(answer);
        _answering?.Send(DiscoveryCodec.Write(settings.Handshake, answer, DiscoveryResponse.Fields), from);
    }

    private void ProcessResponse(ReadOnlySpan<byte> datagram, IPEndPoint from)
    {
        DiscoveryResponse? answer = DiscoveryCodec.Read<DiscoveryResponse>(settings.Handshake, datagram, DiscoveryResponse.Fields);
        if (answer?.uri == null) throw new InvalidDataException("An answer without an address");
        answer.EndPoint = from;
        answer.uri = new UriBuilder(Scheme, from.Address.ToString(), answer.uri.Port).Uri;
        if (playerList.Count < MostAnswers) playerList.Add(answer);
        log($"发现玩家：{answer.playerInfo?.name ?? answer.uri.ToString()}({from})");
        FoundHost?.Invoke(answer);
    }
}
