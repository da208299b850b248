using Yearlight.Fixtures;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform;

namespace Yearlight.Online;

public class SessionTests
{
    private readonly OnlineTable _table = new();

    [Fact]
    public void Players_get_the_lowest_free_number_and_keep_it_when_they_come_back()
    {
        OnlineTable.Seat first = _table.Join(), second = _table.Join();
        Assert.Equal((1, 2), (first.Session.Self.UserId, second.Session.Self.UserId));
        Assert.Equal([ClientNetEventType.CONNECTED, ClientNetEventType.CLIENT_INITED], second.Events);

        second.Events.Clear();
        _table.HostEvents.Clear();
        int before = second.Session.Self.ConnId;
        _table.Network.Cut(true);
        _table.RunUntil(() => second.Session.Status == ConnectStatus.ReConnectIng);
        _table.RunUntil(() => second.Session.IsConnect);
        Assert.Equal([ClientNetEventType.CONNECT_ERROR, ClientNetEventType.RE_CONNECTED, ClientNetEventType.CLIENT_RE_CONN_INITED], second.Events);
        Assert.Equal(2, second.Session.Self.UserId);
        Assert.NotEqual(before, second.Session.Self.ConnId);

        _table.Run(20);
        Assert.Equal(["ERROR", "CLIENT_RE_CONNECTED"], _table.HostEvents);
        Assert.Equal([1, 2], _table.Host.GetAllUserID());

        first.Session.DisConnect();
        _table.Run(6);
        Assert.Equal(1, _table.Join().Session.Self.UserId);
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(120, 120)]
    public void A_lost_player_is_gone_when_its_grace_is_over(float asked, float grace)
    {
        OnlineTable.Seat guest = _table.Join();
        if (asked > 0) _table.Host.SetPingTimeoutDelay(guest.Session.Self.ConnId, asked);
        guest.Session.DisConnect();
        _table.Run(grace - 0.5);
        Assert.Equal(["START", "CLIENT_CONNECTED"], _table.HostEvents);
        _table.Run(1);
        Assert.Equal("CLIENT_DISCONNECT 1", _table.HostEvents[^1]);
    }

    [Fact]
    public void Who_comes_back_too_late_is_refused_and_gives_up()
    {
        OnlineTable.Seat guest = _table.Join();
        guest.Session.reConnTimesTotal = 100;
        _table.Network.Cut(true);
        _table.RunUntil(() => guest.Session.Status == ConnectStatus.ReConnectIng);
        _table.Host.StopServer();                                              // it forgets whom it knew
        _table.Host.StartServer();
        _table.RunUntil(() => guest.Session.Status == ConnectStatus.UnConnect);
        Assert.Equal([ClientNetEventType.RE_CONNECTED, ClientNetEventType.DIS_CONNECT], guest.Events[^2..]);
    }

    [Fact]
    public void A_host_that_stays_away_is_tried_as_often_as_agreed()
    {
        OnlineTable.Seat guest = _table.Join();
        guest.Session.reConnTimesTotal = 2;
        guest.Events.Clear();
        _table.Network.Cut(true, new KcpSettings().Port);
        _table.RunUntil(() => guest.Session.Status == ConnectStatus.UnConnect, atMost: 40);
        Assert.Equal(
            [ClientNetEventType.CONNECT_ERROR, ClientNetEventType.CONNECT_ERROR, ClientNetEventType.CONNECT_ERROR, ClientNetEventType.DIS_CONNECT], guest.Events);
    }

    [Fact]
    public void A_host_that_has_ended_is_not_waited_for()
    {
        OnlineTable.Seat guest = _table.Join();
        guest.Session.reConnTimesTotal = 100;
        guest.Events.Clear();
        _table.Host.StopServer();
        _table.Run(0.5);
        Assert.Equal([ClientNetEventType.CONNECT_ERROR, ClientNetEventType.DIS_CONNECT], guest.Events);
    }

    [Fact]
    public void A_first_try_without_a_host_ends_with_one_error()
    {
        OnlineTable.Seat guest = _table.AddSeat();
        guest.Session.Connect("127.0.0.1");
        _table.Host.StartServer();
        _table.Host.StopServer();
        _table.Run(12);
        Assert.Equal([ClientNetEventType.CONNECT_ERROR], guest.Events);
    }

    [Fact]
    public void Who_never_registers_is_heard_by_nobody_and_closed_after_three_seconds()
    {
        _table.Host.StartServer();
        int heard = 0;
        _table.Host.Messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, _ => heard++);
        var silent = new KcpTransportClient(new(), new OnlineClock(_table.Time), _table.Network);
        silent.OnClientConnected += () => silent.ClientSend(MsgProtocalHelper.EncodeMsg(new ExitRoomReqMsg()));
        silent.ClientConnect("127.0.0.1", new KcpSettings().Port);
        _table.Run(2.5, Frame);
        Assert.True(silent.ClientConnected);
        _table.Run(1, Frame);
        Assert.False(silent.ClientConnected);
        Assert.Equal((0, "CLIENT_DISCONNECT 0"), (heard, _table.HostEvents[^1]));

        void Frame()
        {
            silent.ClientEarlyUpdate();
            silent.ClientLateUpdate();
        }
    }

    [Theory]
    [InlineData(true, true, 2)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void The_log_tells_the_length_of_each_sent_message_to_who_looks_for_it(bool isDebugging, bool tellsBytes, int lines)
    {
        OnlineTable.Seat guest = _table.Join();
        int told = 0;
        void Count(LogLevel level, string text) => told += text.EndsWith("SendByte : 8", StringComparison.Ordinal) ? 1 : 0;
        (OLLogger.logDebug, OLLogger.logDebugBytes) = (isDebugging, tellsBytes);
        Log.Written += Count;
        try
        {
            guest.Session.SendMsg(new MsgPlayerStateNtf());
            _table.Host.SendMsgToAll(new MsgPlayerStateNtf());
        }
        finally
        {
            Log.Written -= Count;
            (OLLogger.logDebug, OLLogger.logDebugBytes) = (false, true);
        }
        Assert.Equal(lines, told);
    }

    [Fact]
    public void The_host_knows_the_sender_whatever_the_message_says()
    {
        _table.Join();
        OnlineTable.Seat guest = _table.Join();
        List<ServerNetEventParam> heard = [];
        _table.Host.Messages.RegisterEvent(ProtocolIDEnum.MsgPlayerChat, heard.Add);
        int connId = guest.Session.Self.ConnId;
        (guest.Session.Self.ConnId, guest.Session.Self.UserId) = (99, 1);
        guest.Session.SendMsg(new MsgPlayerChat { message = "I am player 1" });
        _table.Run(0.2);
        var chat = (MsgPlayerChat)Assert.Single(heard).msg;
        Assert.Equal((connId, 2), (chat.ConnID, chat.UserID));
        Assert.Equal((connId, 2), (heard[0].connId, heard[0].userId));
    }

    [Fact]
    public void A_host_may_be_stopped_by_who_hears_that_it_stops()
    {
        _table.Join();
        _table.Host.serverHandler += (type, _) =>
        {
            if (type == ServEventType.STOP) _table.Host.StopServer();
        };
        _table.Host.StopServer();
        Assert.Single(_table.HostEvents, "STOP");
    }

    [Fact]
    public void A_taken_port_is_told_as_an_error()
    {
        using var taken = _table.Network.Listen(new());
        _table.Host.StartServer();
        Assert.Equal(["ERROR"], _table.HostEvents);
    }

    [Fact]
    public void A_handler_that_fails_or_leaves_keeps_nothing_from_the_others()
    {
        var messages = new ClientMsgEventManager();
        List<string> calls = [];
        messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, Fail);
        messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, LeaveAtOnce);
        messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, LeaveAtOnce);
        messages.RegisterEvent(ProtocolIDEnum.ExitRoomReq, Stay);
        messages.DispatchEvent(new ExitRoomReqMsg());
        messages.DispatchEvent(new ExitRoomReqMsg());
        Assert.Equal(["fail", "leave", "stay", "fail", "stay"], calls);

        void Fail(BaseProtocol msg)
        {
            calls.Add("fail");
            throw new InvalidOperationException();
        }

        void LeaveAtOnce(BaseProtocol msg)
        {
            calls.Add("leave");
            messages.RemoveEvent(ProtocolIDEnum.ExitRoomReq, LeaveAtOnce);
        }

        void Stay(BaseProtocol msg) => calls.Add("stay");
    }
}
