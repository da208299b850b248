using Yearlight.Fixtures;
using Yearlight.Input;
using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Online;

/// <summary>How keys become frames, without a fight.</summary>
public sealed class LockstepTests
{
    private readonly OnlineTable _table = new();
    private readonly ServerGameLogic _host;
    private readonly List<(string Who, uint Frame, string Keys)> _frames = [];
    private readonly List<GameStatusMsg> _confirmed = [];

    public LockstepTests()
    {
        ServerRoomLogic room = new(_table.Host);
        _table.Host.AddLogic(room);
        _table.Host.AddLogic(_host = new ServerGameLogic(_table.Host, room));
    }

    [Fact]
    public void Both_players_get_the_same_keys_in_the_same_frames()
    {
        _table.Network.Loss = 0.1;
        _table.Network.Delay = 0.06;
        (ClientGameLogic host, ClientGameLogic guest) = (Join(new CreateRoomMsg()), Join(new JoinRoomMsg()));
        short hostKeys = 1, guestKeys = 2;
        Start(host, () => hostKeys);
        Start(guest, () => guestKeys);
        _table.Run(10, () =>
        {
            (hostKeys, guestKeys) = ((short)(hostKeys * 7 % 1024), (short)(guestKeys + 1));
            Step("host", host);
            Step("guest", guest);
        });
        var hostFrames = _frames.Where(frame => frame.Who == "host").Select(frame => frame.Keys).ToList();
        var guestFrames = _frames.Where(frame => frame.Who == "guest").Select(frame => frame.Keys).ToList();
        int both = Math.Min(hostFrames.Count, guestFrames.Count);
        Assert.InRange(both, 250, 310);                                   // about 30 a second
        Assert.Equal(hostFrames[..both], guestFrames[..both]);
        Assert.Equal(["", "", ""], hostFrames[..3]);                      // nobody can have pressed anything so early
        Assert.True(hostFrames.Distinct().Count() > 50);
    }

    [Fact]
    public void Nonsense_neither_stops_the_host_nor_changes_what_was_sent()
    {
        (ClientGameLogic host, ClientGameLogic guest) = (Join(new CreateRoomMsg()), Join(new JoinRoomMsg()));
        ClientKCPNetService stranger = _table.Join().Session;
        Start(host, static () => 0);
        Start(guest, static () => 0);
        _table.Run(1, () => Step("host", host));
        foreach (ClientKCPNetService sender in new[] { _table.Seats[1].Session, stranger })
        {
            sender.SendMsg(new MsgPlayerInputReq { gameFrame = uint.MaxValue - 3, futureFrameNum = 255, keyDown = 4 });
            sender.SendMsg(new MsgPlayerInputReq { gameFrame = 0, futureFrameNum = 3, keyDown = 4 });
            sender.SendMsg(new MsgLostFrameReq { fromFrameId = uint.MaxValue - 600, toFrameId = uint.MaxValue });
            sender.SendMsg(new GameStatusMsg { gameStatus = (NetGameState)99 });
        }
        stranger.SendMsg(new GameStatusMsg { gameStatus = NetGameState.ROUND_FIN });
        _table.Run(1, () => Step("host", host));
        Assert.True(_host.IsFrameSyncOn);
        Assert.InRange(_frames.Count, 50, 62);
        Assert.DoesNotContain(_frames, frame => frame.Keys.Contains("=4"));
    }

    [Fact]
    public void A_round_goes_on_only_when_all_are_there_and_whoever_missed_it_is_told_again()
    {
        Join(new CreateRoomMsg());
        Join(new JoinRoomMsg());
        (ClientKCPNetService host, ClientKCPNetService guest) = (_table.Seats[0].Session, _table.Seats[1].Session);
        Report(host, NetGameState.ROUND_START);
        Report(host, NetGameState.ROUND_START);
        Assert.Empty(_confirmed);
        Report(guest, NetGameState.ROUND_START);
        Assert.Equal(2, _confirmed.Count);

        Report(guest, NetGameState.ROUND_START);                          // its confirmation was lost
        Assert.Equal(3, _confirmed.Count);

        guest.SendMsg(new GameStatusMsg { gameStatus = NetGameState.ROUND_FIN, p1Status = new PlayerGameStatus { hp = 7 } });
        _table.Run(0.2);
        host.SendMsg(new GameStatusMsg { gameStatus = NetGameState.ROUND_FIN, p1Status = new PlayerGameStatus { hp = 9 } });
        _table.Run(0.2);
        Assert.Equal((5, 7), (_confirmed.Count, _confirmed[^1].p1Status!.hp));      // who saw the end first is right
    }

    [Fact]
    public void Missing_frames_are_sent_in_notices_that_stand_alone()
    {
        FrameInputBufferSimple table = new();
        table.AddPlayerInput(2, new MsgPlayerInputReq { gameFrame = 3, futureFrameNum = 1, keyDown = 8 });
        table.ReadFrameInput(0, 3, isPatient: false);
        table.AddPlayerInput(2, new MsgPlayerInputReq { gameFrame = 3, futureFrameNum = 2, keyDown = 1 });     // frame 3 was sent
        MsgPlayerInputNtf notice = table.GetFrameInput(2, 5);
        Assert.Equal(["False", "False 2=8", "False 2=1", "True"],
            notice.frameInputDict.Values.Select(frame => $"{frame.sameAsPrev} {Text(frame.inputDict)}".Trim()));
        Assert.Null(table.ReadFrameInput(6, 7, isPatient: true));

        PlayerInputRecorderSimple received = new();
        received.AddInput(notice.frameInputDict);
        Assert.Null(received.GetCurrentInput(2));                          // the beginning is missing
        Assert.Equal((0u, 5u), received.GetLostFrames());
        received.AddInput(table.GetFrameInput(0, 1).frameInputDict);
        Assert.Equal((5u, "2=1"), (received.GetMaxFrameId(), Text(received.GetCurrentInput(5)!)));
    }

    [Fact]
    public void Clocks_are_compared_by_the_way_there_and_back()
    {
        ClientTimeSyncManager clock = new(_table.AddSeat().Session);
        clock.UpdateWithTimeSync(new MsgTimeSync { clientSendTime = 1000, serverRecvTime = 1040, serverSendTime = 1042, clientRecvTime = 1090 });
        Assert.Equal(-4, clock.Offset);
        clock.UpdateWithTimeSync(new MsgTimeSync { clientSendTime = 1000, serverRecvTime = 1050, serverSendTime = 1052, clientRecvTime = 1090 });
        Assert.Equal(-1, clock.Offset);                                    // it follows slowly

        ServerTimeSyncUtil start = new(playerCount: 2);
        Assert.False(start.onReceiveTimeSync(1, new MsgTimeSync { clientRecvTime = 600 }, 5000, out _));
        Assert.True(start.onReceiveTimeSync(2, new MsgTimeSync(), 5000, out long assumed));
        start.onReceiveTimeSync(1, new MsgTimeSync { clientRecvTime = 80 }, 5000, out _);
        start.onReceiveTimeSync(2, new MsgTimeSync { clientRecvTime = 120 }, 5000, out long measured);
        Assert.Equal((5200, 5160), (assumed, measured));
    }

    [Fact]
    public void A_key_pressed_for_a_moment_is_still_sent()
    {
        PlayerInputQueue queue = new(new OnlineClock(_table.Time));
        short After(double seconds, short? push)
        {
            _table.Time.Now += TimeSpan.FromSeconds(seconds);
            if (push is { } keys) queue.Push(keys);
            return queue.GetMergedInput();
        }
        Assert.Equal([5, 5, 0, 0], new[] { After(1, 5), After(0.03, 0), After(0.03, null), After(1, null) });
        Assert.Equal(48, new PlayerInputStateDto(new InputKeyState { J = true, K = true, P = true }).Mask);
    }

    [Theory]
    [InlineData(1.2f, 105, 10, false)]
    [InlineData(1.25f, 100, 0, true)]
    [InlineData(1, 106, 0, true)]
    [InlineData(1, 100, 11, true)]
    public void Reports_differ_beyond_what_the_time_between_them_explains(float x, ushort hp, ushort qi, bool isDifferent)
    {
        GameStatusMsg one = new() { p1Status = new PlayerGameStatus { x = 1, hp = 100 } };
        GameStatusMsg other = new() { p1Status = new PlayerGameStatus { x = x, hp = hp, qi = qi, dead = true }, p2Status = new PlayerGameStatus() };
        Assert.Equal(isDifferent, GameStatusUtils.IsGameStatusDiff([one, other]));
    }

    private static string Text(OrderedDictionary<byte, short> keys) => string.Join(' ', keys.OrderBy(key => key.Key).Select(key => $"{key.Key}={key.Value}"));

    private static void Start(ClientGameLogic player, GetCurrentInputState keys) => player.StartSendInput(keys, static () => new GameStatusMsg());

    private ClientGameLogic Join(MsgBase request)
    {
        ClientKCPNetService session = _table.Join().Session;
        ClientGameLogic logic = new(session);
        session.AddLogic(logic);
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgGameStatus, OnStatus);
        session.SendMsg(request);
        _table.Run(0.3);
        return logic;
    }

    private void OnStatus(BaseProtocol msg)
    {
        if (msg is GameStatusMsg { isSync: true } status) _confirmed.Add(status);
    }

    private void Report(ClientKCPNetService player, NetGameState state)
    {
        player.SendMsg(new GameStatusMsg { gameStatus = state });
        _table.Run(0.2);
    }

    private void Step(string who, ClientGameLogic player)
    {
        uint frame = player.clientFrameId;
        if (player.RenderInput(out OrderedDictionary<byte, short> keys, out _)) _frames.Add((who, frame, Text(keys)));
    }
}
