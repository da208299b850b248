using System.Net;
using System.Net.Sockets;
using Yearlight.Fixtures;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform.Headless;

namespace Yearlight.Online;

public class TransportTests
{
    private static readonly KcpSettings Settings = new();
    private readonly ManualTime _time = new(DateTimeOffset.UnixEpoch);
    private readonly BadNetwork _network;
    private readonly KcpTransportServer _server;
    private readonly KcpTransportClient _client;
    private readonly List<int> _connected = [];
    private readonly List<string> _ends = [];

    public TransportTests()
    {
        _network = new BadNetwork(_time);
        _server = new KcpTransportServer(Settings, new OnlineClock(_time), _network);
        _client = new KcpTransportClient(Settings, new OnlineClock(_time), _network);
        _server.OnServerConnected += _connected.Add;
        _server.OnServerError += (_, error, _) => _ends.Add($"server {error}");
        _server.OnServerDisconnected += _ => _ends.Add("server gone");
        _client.OnClientError += (error, _) => _ends.Add($"client {error}");
        _client.OnClientDisconnected += () => _ends.Add("client gone");
        _server.ServerStart();
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.2, 0.2, 0.1)]
    [InlineData(0.4, 0, 0.3)]
    public void Messages_of_every_length_arrive_once_and_in_order(double loss, double doubling, double delay)
    {
        (_network.Loss, _network.Doubling, _network.Delay) = (loss, doubling, delay);
        var random = new Random(3);
        List<byte[]> sent = [.. Enumerable.Range(0, 600).Select(i => Message(random, i % 50 == 0 ? 65_538 : random.Next(3000)))];
        List<byte[]> there = [], back = [];
        _server.OnServerDataReceived += (id, message, _) =>
        {
            there.Add(message.ToArray());
            _server.ServerSend(id, message.Span);
        };
        _client.OnClientDataReceived += (message, _) => back.Add(message.ToArray());

        Connect();
        for (int i = 0; i < 4000 && back.Count < sent.Count; i++)
        {
            if (i < sent.Count) _client.ClientSend(sent[i]);
            Frame();
        }

        Assert.Empty(_ends);
        Assert.Equal(sent, there);
        Assert.Equal(sent, back);
        Assert.Equal(delay > 0, _client.Srtt > 40);
    }

    [Theory]
    [InlineData("127.0.0.1", true)]
    [InlineData("localhost", true)]
    [InlineData("127.0.0.1", false)]
    public void Real_sockets_carry_messages_both_ways_and_a_port_has_one_host(string address, bool dualMode)
    {
        KcpSettings settings = Settings with { Port = FreePort.Udp(), DualMode = dualMode };
        var server = new KcpTransportServer(settings, new OnlineClock(), new UdpNetwork());
        var client = new KcpTransportClient(settings, new OnlineClock(), new UdpNetwork());
        server.OnServerDataReceived += (id, message, _) => server.ServerSend(id, message.Span);
        byte[]? echo = null;
        client.OnClientConnected += () => client.ClientSend(Message(new Random(1), 65_538));
        client.OnClientDataReceived += (message, _) => echo = message.ToArray();
        server.ServerStart();
        Assert.ThrowsAny<SocketException>(() => new KcpTransportServer(settings, new OnlineClock(), new UdpNetwork()).ServerStart());

        client.ClientConnect(address, settings.Port);
        for (int i = 0; i < 10_000 && echo == null; i++)
        {
            server.ServerEarlyUpdate();
            client.ClientEarlyUpdate();
            server.ServerLateUpdate();
            client.ClientLateUpdate();
            Thread.Sleep(2);
        }
        client.ClientDisconnect();
        server.ServerStop();
        Assert.Equal(Message(new Random(1), 65_538), echo);
    }

    [Fact]
    public void Beside_the_link_a_message_travels_once_and_must_fit_into_a_datagram()
    {
        List<(int, Channels)> sent = [], heard = [];
        _client.OnClientDataSent += (message, channel) => sent.Add((message.Length, channel));
        _server.OnServerDataReceived += (_, message, channel) => heard.Add((message.Length, channel));
        Connect();
        _network.Loss = 1;
        _client.ClientSend([1], Channels.Unreliable);
        _network.Loss = 0;
        _client.ClientSend(new byte[5], Channels.Unreliable);
        _client.ClientSend(new byte[6]);
        _client.ClientSend(new byte[1200], Channels.Unreliable);
        Run(1);
        Assert.Equal([(1, Channels.Unreliable), (5, Channels.Unreliable), (6, Channels.Reliable)], sent);
        Assert.Equal([(5, Channels.Unreliable), (6, Channels.Reliable)], heard);
        Assert.Equal(["client InvalidSend"], _ends);
        Assert.Equal(("127.0.0.1", ""), (_server.ServerGetClientAddress(_connected[0]), _server.ServerGetClientAddress(0)));
    }

    [Fact]
    public void A_cut_connection_ends_on_both_sides_after_the_time_out()
    {
        Connect();
        _network.Cut(true);
        Run(9);
        Assert.Empty(_ends);
        Run(2);
        Assert.Equal(["server Timeout", "server gone", "client Timeout", "client gone"], _ends);
    }

    [Fact]
    public void A_long_loading_screen_loses_nobody()
    {
        Connect();
        _time.Now += TimeSpan.FromSeconds(30);
        Run(1);
        Assert.Empty(_ends);
    }

    [Fact]
    public void A_flood_of_messages_ends_the_connection()
    {
        Connect();
        for (int i = 0; i < 9000; i++) _client.ClientSend([1]);
        Run(0.2);
        Assert.Equal(["server InvalidReceive", "server gone", "client gone"], _ends);
    }

    [Fact]
    public void A_host_that_stops_says_so()
    {
        Connect();
        _server.ServerStop();
        Frame();
        Assert.Equal(["client ConnectionClosed", "client gone"], _ends);
    }

    [Fact]
    public void A_new_call_drops_the_old_connection_without_a_word()
    {
        Connect();
        Connect();
        Run(1);
        Assert.Equal(["server gone"], _ends);
        Assert.True(_client.ClientConnected);
        Assert.Single(_server.GetAllConnectID());
    }

    [Fact]
    public void Strangers_and_broken_datagrams_neither_open_nor_disturb_connections()
    {
        Connect();
        var random = new Random(5);
        using IDatagramSocket stranger = _network.Call(AddressFamily.InterNetwork, Settings);
        SocketAddress host = new IPEndPoint(IPAddress.Loopback, Settings.Port).Serialize();
        for (int i = 0; i < 20_000; i++)
        {
            byte[] datagram = Message(random, random.Next(60));
            if (datagram.Length > 0) datagram[0] = (byte)random.Next(9);
            stranger.Send(datagram, host);
            if (i % 1000 == 0) Frame();
        }
        Run(0.5);
        Assert.Single(_connected);
        Assert.Empty(_ends);
    }

    [Fact]
    public void Nobody_waits_for_a_message_that_was_lost_once()
    {
        (_network.Loss, _network.Delay) = (0.25, 0.35);
        Queue<double> sent = [];
        double now = 0, longest = 0;
        _client.OnClientDataReceived += (_, _) => longest = Math.Max(longest, now - sent.Dequeue());
        Connect();
        for (int frame = 0; frame < 60 * 200; frame++, now += 1 / 60.0)
        {
            if (frame % 4 == 0 && frame < 60 * 190)
            {
                sent.Enqueue(now);
                _server.ServerSend(_connected[0], new byte[40]);
            }
            Frame();
        }
        Assert.Empty(sent);
        Assert.InRange(longest, 0.3, 0.9);
    }

    [Fact]
    public void What_strangers_send_too_early_is_kept_for_all_together_only()
    {
        EarlyRoom room = new(shared: 100);
        List<KcpLink> strangers = [.. Enumerable.Range(0, 50).Select(_ => new KcpLink(1, Settings, room, 1000, _ => { }))];
        long before = GC.GetTotalMemory(true);
        foreach (KcpLink stranger in strangers)
            for (uint number = 1; number < 1000; number++) Assert.True(stranger.Input(Segment(number: number, length: 900, data: 900), 0));
        Assert.True(GC.GetTotalMemory(true) - before < 2_000_000);             // what earlier tests left may go meanwhile

        KcpLink player = new(1, Settings, room, 1000, _ => { });
        for (uint number = 10; number-- > 0;) player.Input(Segment(number: number, length: 900, data: 900), 0);
        for (int i = 0; i < 10; i++) Assert.True(player.TryReceive(out _));
        strangers.ForEach(static stranger => stranger.Close());
        Assert.True(room.TryTake(kept: 99));
    }

    [Fact]
    public void A_guest_that_breaks_the_rules_is_dropped()
    {
        var link = new KcpLink(1, Settings, new EarlyRoom(10), 1000, _ => { });
        Assert.False(link.Input(new byte[23], 0));                                                       // half a head
        Assert.False(link.Input(Segment(conversation: 2), 0));                                           // another link's
        Assert.False(link.Input(Segment(length: 100), 0));                                               // longer than it is
        Assert.False(link.Input(Segment(receivedUpTo: 5), 0));                                           // never sent
        Assert.False(link.Input(Segment(fragments: 200), 0));                                            // no message is that long
        Assert.True(link.Input(Segment(number: 1_000_000), 0));                                          // far ahead: not kept, not answered
        Assert.False(link.TryReceive(out _));
    }

    private static byte[] Segment(uint conversation = 1, byte fragments = 0, uint number = 0, uint receivedUpTo = 0, uint length = 0, int data = 0)
    {
        byte[] segment = new byte[24 + data];
        BitConverter.TryWriteBytes(segment, conversation);
        (segment[4], segment[5]) = (81, fragments);
        BitConverter.TryWriteBytes(segment.AsSpan(12), number);
        BitConverter.TryWriteBytes(segment.AsSpan(16), receivedUpTo);
        BitConverter.TryWriteBytes(segment.AsSpan(20), length);
        return segment;
    }

    private static byte[] Message(Random random, int length)
    {
        byte[] message = new byte[length];
        random.NextBytes(message);
        return message;
    }

    private void Connect()
    {
        _client.ClientConnect("127.0.0.1", Settings.Port);
        for (int i = 0; i < 1000 && !_client.ClientConnected; i++) Frame();
    }

    private void Run(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) Frame();
    }

    private void Frame()
    {
        _time.Now += TimeSpan.FromSeconds(1 / 60.0);
        _server.ServerEarlyUpdate();
        _client.ClientEarlyUpdate();
        _server.ServerLateUpdate();
        _client.ClientLateUpdate();
    }
}
