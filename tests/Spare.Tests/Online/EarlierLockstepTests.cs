using Yearlight.Fixtures;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Spare.Online.Early;

namespace Yearlight.Spare.Online;

public sealed class EarlierLockstepTests
{
    private readonly OnlineTable _table = new();

    [Fact]
    public void A_frame_goes_out_as_soon_as_everybody_has_sent_his_keys()
    {
        ServerRoomLogic room = new(_table.Host);
        _table.Host.AddLogic(room);
        _table.Host.AddLogic(new ServerGameLogicNew(_table.Host, room));
        OnlineTable.Seat host = _table.Join(), guest = _table.Join();
        List<BaseProtocol> heard = [];
        host.Session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputNtf, heard.Add);
        host.Session.Messages.RegisterEvent(ProtocolIDEnum.MsgGameStatus, heard.Add);
        Send(host, new CreateRoomMsg());
        Send(guest, new JoinRoomMsg());
        Send(host, new GameStatusMsg { gameStatus = NetGameState.ROUND_START });
        Send(guest, new GameStatusMsg { gameStatus = NetGameState.ROUND_START });
        Assert.Equal(NetGameState.ROUND_START, Assert.IsType<GameStatusMsg>(Assert.Single(heard)).gameStatus);

        Send(host, new MsgPlayerInputReq { gameFrame = 5, keyDown = 1 });
        Assert.Single(heard);
        Send(guest, new MsgPlayerInputReq { gameFrame = 5, keyDown = 2 });
        Assert.Equal([new(1, 1), new(2, 2)], Assert.IsType<MsgPlayerInputNtf>(heard[1]).frameInputDict[5].inputDict);
    }

    [Fact]
    public void The_ring_gives_whole_frames_and_forgets_old_ones()
    {
        FrameInputBuffer ring = new([1, 2], startFrameId: 10);
        ring.AddPlayerInput(1, new MsgPlayerInputReq { gameFrame = 12, keyDown = 8 });
        Assert.False(ring.TryGetFrameInput(12, out _));
        ring.AddPlayerInput(1, new MsgPlayerInputReq { gameFrame = 12, keyDown = 9 });
        ring.AddPlayerInput(2, new MsgPlayerInputReq { gameFrame = 12 });
        Assert.True(ring.TryGetFrameInput(12, out MsgPlayerInputNtf? frame));
        Assert.Equal([new(1, 8), new(2, 0)], frame!.frameInputDict[12].inputDict);
        ring.AddPlayerInput(1, new MsgPlayerInputReq { gameFrame = 72 });
        Assert.False(ring.TryGetFrameInput(12, out _));
    }

    [Fact]
    public void The_last_answer_alone_sets_the_clock()
    {
        ClientTimeSyncManagerBak clock = new(_table.Join().Session);
        clock.UpdateWithTimeSync(new MsgTimeSync { clientSendTime = 1, serverRecvTime = 5000, serverSendTime = 5010, clientRecvTime = 0 });
        Assert.Equal(_table.Seats[0].Session.Clock.Seconds, clock.GetServerTimestamp() / 1000.0, 2);
        clock.UpdateWithTimeSync(new MsgTimeSync { clientSendTime = 1, serverRecvTime = 5000, serverSendTime = 5010, clientRecvTime = 101 });
        _table.Run(1);
        Assert.InRange(clock.GetServerTimestamp(), 6000, 6030);
    }

    private void Send(OnlineTable.Seat seat, BaseProtocol msg)
    {
        seat.Session.SendMsg(msg);
        _table.Run(0.2);
    }
}
