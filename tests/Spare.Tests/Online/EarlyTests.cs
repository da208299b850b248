using System.Net;
using Yearlight.Fixtures;
using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Spare.Online.Early;

namespace Yearlight.Spare.Online;

public sealed class EarlyTests : IDisposable
{
    private readonly HeadlessGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1024, "1.00 KB")]
    [InlineData((1L << 20) - 1, "1024.00 KB")]
    [InlineData(1L << 20, "1.00 MB")]
    [InlineData(1L << 30, "1.00 GB")]
    public void Byte_counts_change_their_unit_at_each_1024(long bytes, string text) => Assert.Equal(text, GameNetUtils.PrettyBytes(bytes));

    [Fact]
    public void Frames_wait_for_everybodys_keys()
    {
        var table = new OnlineTable();
        GameNetUtils loops = Add(new GameNetUtils());
        table.Host.AddLogic(new ServerSyncLogic(table.Host, loops, playerCount: 2));
        int started = 0;
        GlobalServerEvent.OnGameEvent += (_, _) => started++;
        OnlineTable.Seat first = table.Join(), second = table.Join();
        List<MsgPlayerInputNtf> heard = [];
        first.Session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputNtf, msg => heard.Add((MsgPlayerInputNtf)msg));

        first.Session.SendMsg(new MsgPlayerInputReq { keyDown = 8 });
        table.Run(0.5, () => _game.RunFrames(1));
        Assert.Empty(heard);
        Assert.Equal(1, started);

        second.Session.SendMsg(new MsgPlayerInputReq { keyDown = 16 });
        table.Run(0.5, () => _game.RunFrames(1));
        Assert.Equal([new(1, 8), new(2, 16)], Assert.Single(heard).frameInputDict[1].inputDict);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_host_can_be_tried(bool isThere)
    {
        var settings = new OnlineSettings { Network = new BadNetwork(_game.Wall) };
        if (isThere) Add(new ConnectManager(settings)).startHost();
        List<bool> answers = [];
        Add(new ConnectManager(settings)).requestConn(new DiscoveryResponse { EndPoint = new IPEndPoint(IPAddress.Loopback, 1) }, answers.Add);
        _game.RunFrames(700);
        Assert.Equal([isThere], answers);
    }

    private T Add<T>(T component) where T : Component
    {
        var owner = new SceneObject("Online");
        owner.Add(component);
        _game.Host.World.Add(owner);
        return component;
    }
}
