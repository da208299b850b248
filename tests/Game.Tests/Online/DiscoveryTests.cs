using System.Net;
using System.Net.Sockets;
using Yearlight.Fixtures;
using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol.Records;
using Yearlight.Platform.Headless;

namespace Yearlight.Online;

public class DiscoveryTests
{
    private const long Handshake = 1;

    [Theory]
    [InlineData(0, "00")]
    [InlineData(-1, "01")]
    [InlineData(30, "3C")]
    [InlineData(120, "F0")]
    [InlineData(121, "F102")]
    [InlineData(300, "F268")]
    [InlineData(1143, "F8FE")]
    [InlineData(1144, "F90000")]
    [InlineData(7777, "F933D2")]
    [InlineData(33911, "F9FFFE")]
    [InlineData(33912, "FAF00801")]
    [InlineData(int.MaxValue, "FBFEFFFFFF")]
    [InlineData(long.MinValue, "FFFFFFFFFFFFFFFFFF")]
    public void Numbers_take_as_few_bytes_as_they_need(long number, string bytes)
    {
        byte[] datagram = DiscoveryCodec.Write(Handshake, new Box { Number = number }, Box.Fields);
        Assert.Equal("0100000000000000" + "01" + bytes, Convert.ToHexString(datagram));
        Assert.Equal(number, DiscoveryCodec.Read<Box>(Handshake, datagram, Box.Fields)!.Number);
    }

    [Fact]
    public void A_question_is_the_same_for_every_version()
    {
        using var listener = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = 60_000 };
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        var searcher = new PlayerDiscovery(Settings(((IPEndPoint)listener.LocalEndPoint!).Port), 7777);
        searcher.Discovery();
        byte[] datagram = new byte[100];
        int length = listener.Receive(datagram);
        searcher.Stop();
        Assert.Equal("0100000000000000" + "01070074657374" + "6572", Convert.ToHexString(datagram.AsSpan(0, length)));
    }

    [Fact]
    public void A_searcher_finds_the_host_with_its_card_and_room_and_survives_foreign_datagrams()
    {
        DiscoverySettings settings = Settings(FreePort.Udp());
        var host = new PlayerDiscovery(settings, 7777);
        var searcher = new PlayerDiscovery(settings, 7777);
        var stranger = new PlayerDiscovery(settings with { Handshake = 2 }, 7777);
        host.DiscoveryServer(answer =>
        {
            answer.gameVersion = "V1.3";
            answer.playerInfo = new PlayerInfo { name = "灯", level = 300 };
            answer.roomInfo = new RoomInfo { gameMode = StatusGameMode.TEAM, playerNum = 1, maxPlayerNum = 2, roomName = "海峡" };
        });
        stranger.Discovery();
        searcher.Discovery();
        List<DiscoveryResponse> found = [];
        searcher.FoundHost += found.Add;
        for (int i = 0; i < 5000 && found.Count < 2; i++)
        {
            host.Update();
            searcher.Update();
            stranger.Update();
            if (found.Count == 1) searcher.AskNow();
            Thread.Sleep(5);
        }
        foreach (PlayerDiscovery one in new[] { host, searcher, stranger }) one.Stop();

        Assert.Equal(found[0], found[1]);
        Assert.Equal(("V1.3", "灯", 300), (found[0].gameVersion, found[0].playerInfo!.name, found[0].playerInfo!.level));
        Assert.Equal((StatusGameMode.TEAM, "海峡"), (found[0].roomInfo!.gameMode, found[0].roomInfo!.roomName));
        Assert.Equal("kcp://127.0.0.1:7777/", found[0].uri!.ToString());
        Assert.Empty(stranger.playerList);
    }

    [Fact]
    public void A_room_whose_port_was_taken_can_be_found_as_soon_as_it_is_free()
    {
        ManualTime time = new(default);
        DiscoverySettings settings = Settings(FreePort.Udp());
        PlayerDiscovery other = new(settings, 7777), host = new(settings, 7778, time);
        other.DiscoveryServer(static _ => { });
        host.DiscoveryServer(static _ => { });
        host.Update();
        Assert.Equal((true, false), (other.IsAnswering, host.IsAnswering));

        other.Stop();
        time.Now += settings.Interval;
        host.Update();
        Assert.True(host.IsAnswering);
        host.Stop();
    }

    private static DiscoverySettings Settings(int port) => new() { Port = (ushort)port, BroadcastAddress = IPAddress.Loopback, Handshake = Handshake };

    private sealed class Box
    {
        public long Number;

        public static void Fields(DiscoveryCodec codec, Box box) => box.Number = codec.Long(box.Number);
    }
}
