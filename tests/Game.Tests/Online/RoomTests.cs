using Yearlight.Fixtures;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Online;

/// <summary>A host's room as its players see it.</summary>
public sealed class RoomTests
{
    private readonly OnlineTable _table = new();
    private readonly ServerRoomLogic _room;

    public RoomTests()
    {
        _table.Host.AddLogic(_room = new ServerRoomLogic(_table.Host));
        _table.Host.AddLogic(new ServerRequestLogic(_table.Host, _room));
        _table.Host.AddLogic(new ServerSimpleLogic(_table.Host, _room));
    }

    [Fact]
    public void Two_play_and_a_third_waits_until_one_is_gone()
    {
        Player host = Open(), guest = Enter("guest");
        Assert.Equal(("guest", PlayerUserType.CLIENT), (host.Last<JoinRoomMsg>().playerInfo!.name, host.Last<JoinRoomMsg>().playerInfo!.userType));

        Player third = Enter("third");
        Assert.Equal((false, "房间人数已满"), (third.Last<JoinRoomReplyMsg>().succ, third.Last<JoinRoomReplyMsg>().message));

        guest.Send(new ExitRoomReqMsg());
        guest.Session.DisConnect();
        _table.Run(1);
        Assert.Equal(guest.Session.Self.UserId, host.Last<ExitRoomMsg>().ExitUserId);
        third.Send(new JoinRoomMsg { playerInfo = new PlayerInfo { name = "third" } });
        Assert.True(third.Last<JoinRoomReplyMsg>().succ);
        Assert.Equal(["host", "third"], _room.getAllRoomPlayers().Select(player => player.name));
    }

    [Fact]
    public void Of_two_who_come_at_once_the_first_gets_the_seat()
    {
        Open();
        Player first = new(_table), second = new(_table);
        first.Send(new JoinRoomMsg());
        second.Send(new JoinRoomMsg());
        Assert.Equal((true, false), (first.Last<JoinRoomReplyMsg>().succ, second.Last<JoinRoomReplyMsg>().succ));
    }

    [Fact]
    public void A_lost_player_keeps_his_seat_until_he_is_given_up()
    {
        Open();
        Enter("guest").Session.DisConnect();
        Player third = Enter("third");
        Assert.False(third.Last<JoinRoomReplyMsg>().succ);
        _table.Run(6);
        third.Send(new JoinRoomMsg());
        Assert.True(third.Last<JoinRoomReplyMsg>().succ);
    }

    [Fact]
    public void Whoever_goes_to_choose_is_not_ready_and_does_not_undo_a_start()
    {
        Player host = Open(), guest = Enter("guest");
        guest.Send(new MsgRoomState { readyState = 1 });
        host.Send(new MsgRoomState { hpMode = StatusHPMode.P200 });
        Assert.Contains(guest.Last<MsgRoomState>().roomPlayerList, static player => player.isReady);
        guest.Send(new MsgRoomState { actionState = PlayerActionStatus.SELECTING });
        Assert.DoesNotContain(host.Last<MsgRoomState>().roomPlayerList, static player => player.isReady);

        host.Send(new MsgRoomState { startState = 1 });
        guest.Send(new MsgRoomState { actionState = PlayerActionStatus.SELECTING });
        guest.Send(new MsgRequest { requestType = RequestType.RoomStatus });
        Assert.Equal(1, guest.Last<MsgRoomState>().startState);
    }

    [Fact]
    public void Only_the_sender_is_told_the_number_that_gives_him_his_place_back()
    {
        Player host = Open(), guest = Enter("guest");
        guest.Send(new MsgPlayerChat { message = "hello" });
        Assert.Equal((0, guest.Session.Self.ConnId), (host.Last<MsgPlayerChat>().ConnID, guest.Last<MsgPlayerChat>().ConnID));
    }

    [Fact]
    public void Who_is_not_in_the_room_is_neither_heard_there_nor_missed()
    {
        Player host = Open(), guest = Enter("guest");
        guest.Send(new MsgPlayerChat { message = "hello" });
        guest.Send(new MsgRoomState { readyState = 1 });
        Player stranger = Enter("third");
        stranger.Send(new MsgPlayerChat { message = "me too" });
        stranger.Send(new MsgRoomState { readyState = 1 });
        Assert.Equal(("hello", 2), (host.Last<MsgPlayerChat>().message, guest.Last<MsgRoomState>().roomPlayerList.Count));
        stranger.Session.DisConnect();
        _table.Run(1);
        Assert.False(_room.IsPlayerSilent);
        _table.Network.Cut(true, 50_002);
        _table.Run(3);
        Assert.True(_room.IsPlayerSilent);
    }

    [Fact]
    public void A_new_guest_begins_without_the_last_ones_picks()
    {
        Player host = Open(), guest = Enter("guest");
        OLRoomModel hosts = new(() => host.Session.Self.UserId);
        guest.Send(new MsgRoomState { p2Select = new RoomSelectDto { fighterSelect = ["a"], fzSelect = "b" } });
        hosts.updateRoomStatus(host.Last<MsgRoomState>());
        Assert.NotNull(hosts.roomStatus.p2Select);
        guest.Send(new ExitRoomReqMsg());
        hosts.removeRoomPlayer(host.Last<ExitRoomMsg>().ExitUserId);
        Assert.Equal((null, null), (hosts.roomStatus.p2Select, _room.getCurrentRoomStatus().p2Select));
    }

    [Fact]
    public void What_a_player_does_reaches_all_and_who_comes_later_is_told_how_the_room_stands()
    {
        Player host = Open(), guest = Enter("guest");
        host.Send(new MsgRoomState { gameMode = StatusGameMode.SINGLE, hpMode = StatusHPMode.P300, mapSelect = "desert" });
        host.Send(new MsgRoomState { timeMode = StatusTimeMode.S99 });
        guest.Send(new MsgRoomState { readyState = 1 });
        Assert.True(host.Last<MsgRoomState>().roomPlayerList.Single(player => player.userType == PlayerUserType.CLIENT).isReady);

        guest.Send(new MsgRequest { requestType = RequestType.RoomStatus });
        MsgRoomState all = guest.Last<MsgRoomState>();
        Assert.Equal((StatusGameMode.SINGLE, StatusHPMode.P300, StatusTimeMode.S99, "desert"), (all.gameMode, all.hpMode, all.timeMode, all.mapSelect));
        Assert.Equal(2, all.roomPlayerList.Count);
    }

    [Fact]
    public void However_much_a_guest_picks_the_room_can_still_be_told()
    {
        Open();
        Player guest = Enter("guest");
        guest.Send(new MsgRoomState { p2Select = new RoomSelectDto { fighterSelect = [.. Enumerable.Repeat("fighter", 5000)], fzSelect = "b" } });
        guest.Send(new MsgRoomState { mapSelect = new string('m', 60_000) });
        guest.Send(new MsgRequest { requestType = RequestType.RoomStatus });
        Assert.Equal("b", guest.Last<MsgRoomState>().p2Select?.fzSelect);
    }

    [Fact]
    public void Who_was_tried_for_a_fight_is_not_picked_for_the_next_one()
    {
        Player host = Open(), guest = Enter("guest");
        guest.Send(new MsgRoomState { p2Select = new RoomSelectDto { fighterSelect = ["raskel", "ysra", "tavo"], tryFighterSelect = ["ysra"], fzSelect = "dub", fzIsTry = true } });
        OLRoomModel hosts = new(() => host.Session.Self.UserId);
        hosts.updateRoomStatus(host.Last<MsgRoomState>());
        Assert.True(hosts.roomStatus.p2Select!.isSelected(3));
        hosts.DropTried();
        _room.BeginFight();
        foreach (RoomSelectDto picks in new[] { hosts.roomStatus.p2Select, _room.getCurrentRoomStatus().p2Select! })
        {
            Assert.Equal(["raskel", "tavo"], picks.fighterSelect);
            Assert.False(picks.isSelected(2));
        }
    }

    [Fact]
    public void A_guest_neither_starts_the_game_nor_changes_the_settings_nor_takes_the_room()
    {
        Player host = Open(), guest = Enter("guest");
        guest.Send(new MsgRoomState
        {
            startState = 1, hpMode = StatusHPMode.P300,
            p1Select = new RoomSelectDto { fighterSelect = ["x"], fzSelect = "y" }, p2Select = new RoomSelectDto { fighterSelect = ["a"], fzSelect = "b" },
        });
        MsgRoomState told = host.Last<MsgRoomState>();
        Assert.Equal((0, (StatusHPMode)0, null, "b"), (told.startState, told.hpMode, told.p1Select, told.p2Select?.fzSelect));

        guest.Send(new CreateRoomMsg { playerInfo = new PlayerInfo { name = "guest" } });
        Assert.False(guest.Last<CreateRoomReplyMsg>().succ);
        Assert.Equal(PlayerUserType.HOST, _room.getRoomPlayer(host.Session.Self.UserId)!.userType);
    }

    [Fact]
    public void When_a_player_leaves_after_the_start_the_game_does_not_start_again()
    {
        Player host = Open(), guest = Enter("guest");
        host.Send(new MsgRoomState { startState = 1 });
        guest.Send(new ExitRoomReqMsg());
        host.Send(new MsgRequest { requestType = RequestType.RoomStatus });
        Assert.Equal((0, 1), (host.Last<MsgRoomState>().startState, host.Last<MsgRoomState>().roomPlayerList.Count));
    }

    [Fact]
    public void A_message_changes_only_what_it_says_and_unlocks_the_player()
    {
        OLRoomModel room = new(static () => 2);
        PlayerInfo ready = new() { userId = 2, userType = PlayerUserType.CLIENT, isReady = true };
        Assert.False(room.IsAllPlayerReady());
        room.updateRoomStatus(new MsgRoomState { roomPlayerList = [new PlayerInfo { userId = 1, userType = PlayerUserType.HOST }, ready] });
        Assert.Equal((StatusLock.READY, 2, true), (room.roomStatus.lockState, room.roomStatus.playerNum, room.IsAllPlayerReady()));

        room.updateRoomStatus(new MsgRoomState { hpMode = (StatusHPMode)4, timeMode = StatusTimeMode.S99 });
        Assert.Equal((StatusHPMode.P100, StatusTimeMode.S99, StatusLock.NONE), (room.roomStatus.hpMode, room.roomStatus.timeMode, room.roomStatus.lockState));
        room.updateRoomStatus(new MsgRoomState { startState = 1 });
        Assert.Equal(StatusLock.START, room.roomStatus.lockState);
    }

    private Player Open()
    {
        Player host = new(_table);
        host.Send(new CreateRoomMsg { playerInfo = new PlayerInfo { name = "host" } });
        Assert.True(host.Last<CreateRoomReplyMsg>().succ);
        return host;
    }

    private Player Enter(string name)
    {
        Player guest = new(_table);
        guest.Send(new JoinRoomMsg { playerInfo = new PlayerInfo { name = name } });
        return guest;
    }

    /// <summary>One who connects, speaks and remembers what it heard.</summary>
    private sealed class Player
    {
        private readonly OnlineTable _table;
        private readonly List<BaseProtocol> _heard = [];

        public Player(OnlineTable table)
        {
            _table = table;
            Session = table.Join().Session;
            foreach (ProtocolIDEnum id in Enum.GetValues<ProtocolIDEnum>())
                if (id != ProtocolIDEnum.MsgConnectIDRep) Session.Messages.RegisterEvent(id, _heard.Add);
        }

        public ClientKCPNetService Session { get; }

        public T Last<T>() => _heard.OfType<T>().Last();

        public void Send(BaseProtocol msg)
        {
            Session.SendMsg(msg);
            _table.Run(0.2);
        }
    }
}
