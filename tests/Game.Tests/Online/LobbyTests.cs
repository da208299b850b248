using System.Net;
using Yearlight.App;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Run;
using Yearlight.Fixtures;
using Yearlight.Online.Discovery;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Ui;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Ui.Online;

namespace Yearlight.Online;

public sealed class LobbyTests : IDisposable
{
    private readonly LobbyFixture _lobby = new();

    private static OLStageUI Stage => OLStageUI.I!;

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void The_menu_lets_players_online_from_level_10_on()
    {
        long exp = PlayerCtrl.I.playerModel.exp;
        PlayerCtrl.I.playerModel.exp = 0;
        Assert.False(OnlineGate.beforeOL());
        Assert.Equal("等级达到10级后解锁联机模式", _lobby.Message);
        PlayerCtrl.I.playerModel.exp = 20_000;
        Assert.True(OnlineGate.beforeOL());
        PlayerCtrl.I.playerModel.exp = exp;
    }

    [Fact]
    public void The_host_may_start_once_his_guest_is_ready_and_whoever_has_not_picked_gets_somebody()
    {
        OpenRoom();
        Assert.True(Stage.roomStageUI.IsActive);
        ClientKCPNetService guest = _lobby.Friend("阿汐");
        Assert.Equal(2, OLRoomModel.I.roomStatus.playerNum);
        FocusBtnImg start = Button("开战");
        start.CallSelect();
        Assert.False(start.Interactable);

        guest.SendMsg(new MsgRoomState { readyState = 1 });
        _lobby.Wait(0.5);
        Assert.True(start.Interactable);
        start.CallSelect();
        _lobby.WaitForScene(SceneNames.Order);
        FightModeData fight = GameRunModel.I.fightModeData;
        foreach (FighterGoupVO side in new[] { fight.playerGroup, fight.enemyGroup })
            Assert.Equal((3, true), (side.GetFighterSelectIds().Distinct().Count(), side.assisterSelect != null));
        Assert.NotNull(fight.mapSelect);
    }

    [Fact]
    public void Of_two_players_with_the_same_name_each_sees_which_one_he_is()
    {
        OpenRoom();
        _lobby.Friend(ClientKCPNetCtrl.I!.playerInfo.name);
        Assert.Equal((true, false), (Reads("我", Stage.roomStageUI.GetSelectGroup(TEAMID.P1)), Reads("我", Stage.roomStageUI.GetSelectGroup(TEAMID.P2))));
    }

    [Fact]
    public void A_guest_who_leaves_the_room_takes_his_picks_and_his_word_with_him()
    {
        OpenRoom();
        ClientKCPNetService guest = _lobby.Friend("阿汐");
        guest.SendMsg(new MsgRoomState { readyState = 1, p2Select = new RoomSelectDto { fighterSelect = ["f1", "f2", "f3"], fzSelect = "a1" } });
        _lobby.Wait(0.5);
        OLRoomSelectGroup side = Stage.roomStageUI.GetSelectGroup(TEAMID.P2)!;
        Assert.Equal((true, true), (Button("开战").Interactable, side.people != null));
        guest.SendMsg(new ExitRoomReqMsg());
        _lobby.Wait(0.5);
        Assert.Equal((false, null), (Button("开战").Interactable, side.people));
    }

    [Fact]
    public void A_start_that_crosses_the_guests_goodbye_leads_nobody_into_a_fight_alone()
    {
        OpenRoom();
        ClientKCPNetService guest = _lobby.Friend("阿汐");
        guest.SendMsg(new MsgRoomState { readyState = 1 });
        _lobby.Wait(0.5);
        guest.SendMsg(new ExitRoomReqMsg());
        guest.onLateUpdate();
        Button("开战").CallSelect();
        _lobby.Wait(6);
        Assert.Equal((SceneNames.Online, StatusLock.NONE), (_lobby.Scene, OLRoomModel.I.roomStatus.lockState));
        Assert.True(Button("选择人物").Interactable);
    }

    [Fact]
    public void A_guest_who_leaves_while_the_fight_is_loading_takes_it_with_him()
    {
        OpenRoom();
        ClientKCPNetService guest = _lobby.Friend("阿汐");
        guest.SendMsg(new MsgRoomState { readyState = 1 });
        _lobby.Wait(0.5);
        Button("开战").CallSelect();
        _lobby.Wait(1);
        guest.SendMsg(new ExitRoomReqMsg());
        _lobby.Wait(6);
        Assert.Equal((SceneNames.Online, StatusLock.NONE), (_lobby.Scene, OLRoomModel.I.roomStatus.lockState));
        Assert.True(Button("选择人物").Interactable);
    }

    [Fact]
    public void A_fight_that_begins_calls_back_who_is_choosing()
    {
        _lobby.OtherHost();
        ClientKCPNetService host = _lobby.Friend("灯塔看守");
        host.SendMsg(new CreateRoomMsg());
        _lobby.Press(Key.J);
        Join("V1.3");
        Button("选择人物").CallSelect();
        _lobby.WaitForScene(SceneNames.Selection);
        RoomSelectDto picks = new() { fighterSelect = ["f1", "f2", "f3"], fzSelect = "a1" };
        host.SendMsg(new MsgRoomState { startState = 1, p1Select = picks, p2Select = picks, mapSelect = "s0" });
        _lobby.WaitForScene(SceneNames.Order);
        Assert.True(ClientKCPNetCtrl.I!.service!.IsConnect);
    }

    [Fact]
    public void Whoever_changes_his_mind_about_choosing_is_back_in_his_room()
    {
        OpenRoom();
        Button("选择人物").CallSelect();
        _lobby.WaitForScene(SceneNames.Selection);
        _lobby.Wait(1);
        _lobby.Press(Key.Escape);
        _lobby.WaitForScene(SceneNames.Online);
        Assert.True(Stage.roomStageUI.IsActive);
        Assert.Equal((1, OLSelectType.NONE), (OLRoomModel.I.roomStatus.playerNum, OLManager.I!.Picks.selectingType));
    }

    [Fact]
    public void Whoever_loses_his_guest_while_he_chooses_is_in_his_room_again_until_the_next_fight()
    {
        OpenRoom();
        ClientKCPNetService guest = _lobby.Friend("阿汐");
        Button("选择人物").CallSelect();
        _lobby.WaitForScene(SceneNames.Selection);
        guest.SendMsg(new ExitRoomReqMsg());
        _lobby.WaitForScene(SceneNames.Online);
        _lobby.Wait(1);
        guest.SendMsg(new JoinRoomMsg());
        guest.SendMsg(new MsgRoomState { readyState = 1 });
        _lobby.Wait(0.5);
        OLStageUI room = Stage;
        Button("开战").CallSelect();
        _lobby.Wait(1);
        Assert.Same(room, Stage);
        _lobby.WaitForScene(SceneNames.Order);
    }

    [Theory]
    [InlineData(true, "灯塔看守退出战斗，房间已关闭")]
    [InlineData(false, "主机连接断开")]
    public void Whoever_is_away_from_his_room_when_the_host_ends_it_is_told_and_comes_to_the_menu(bool saysGoodbye, string told)
    {
        ServerKCPService machine = _lobby.OtherHost();
        ClientKCPNetService host = _lobby.Friend("灯塔看守");
        host.SendMsg(new CreateRoomMsg { playerInfo = new PlayerInfo { name = "灯塔看守" } });
        _lobby.Press(Key.J);
        Join("V1.3");
        Button("选择人物").CallSelect();
        _lobby.WaitForScene(SceneNames.Selection);
        DialogManager.I!.Confirm("立即解锁人物？", static () => Assert.Fail("nobody asked any more"));
        if (saysGoodbye) host.SendMsg(new ExitRoomReqMsg());
        else machine.StopServer();
        _lobby.WaitForScene(SceneNames.Menu);
        Assert.Equal((told, false), (_lobby.Message, DialogManager.I.IsAsking));
    }

    [Fact]
    public void A_room_that_cannot_open_is_told_once_and_leaves_the_hall_as_it_was()
    {
        using var taken = _lobby.Network.Listen(new());
        OpenRoom();
        Assert.Equal("创建房间失败：端口 7777 被其他程序占用", _lobby.Message);
        Assert.True(Stage.hallStageUI.IsActive && Button("创建房间").Interactable);
        Assert.Null(ServerKCPNetCtrl.I!.serverService);

        taken.Dispose();
        _lobby.Press(Key.J);
        _lobby.Wait(0.5);
        _lobby.Press(Key.O);
        _lobby.Wait(1);
        Assert.True(Stage.roomStageUI.IsActive);
    }

    [Fact]
    public void Whoever_goes_back_while_he_joins_comes_into_no_room()
    {
        ServerKCPService host = _lobby.OtherHost();
        _lobby.Press(Key.J);
        OLHallCtrl.I!.JoinRoom(new DiscoveryResponse { gameVersion = "V1.3", EndPoint = new IPEndPoint(IPAddress.Loopback, 1) });
        Stage.hallStageUI.GoBack();
        _lobby.Wait(1);
        Assert.True(Stage.serverStageUI.IsActive);
        Assert.Equal(0, host.GetLogic<ServerRoomLogic>()!.PlayerCount);
    }

    [Fact]
    public void A_full_room_and_another_version_are_told_and_the_seat_that_comes_free_can_be_taken()
    {
        _lobby.OtherHost();
        _lobby.Friend("灯塔看守");
        ClientKCPNetService leaving = _lobby.Friend("阿汐");
        _lobby.Press(Key.J);
        Join("V1.2");
        Assert.Equal("游戏版本不一致，无法联机，请升级游戏版本", _lobby.Message);
        CloseMessage();
        Join("V1.3");
        Assert.Equal("房间人数已满", _lobby.Message);
        Assert.False(ClientKCPNetCtrl.I!.service!.IsConnect);
        CloseMessage();

        leaving.DisConnect();
        _lobby.Wait(6);
        Join("V1.3");
        Assert.True(Stage.roomStageUI.IsActive);
    }

    [Theory]
    [InlineData("other", false)]
    [InlineData("same", true)]
    [InlineData(null, true)]                    // a version that doesn't tell
    public void Only_who_fights_with_the_same_data_comes_into_the_room(string? data, bool isLetIn)
    {
        _lobby.OtherHost();
        ClientKCPNetService host = _lobby.Friend("灯塔看守");
        host.SendMsg(new CreateRoomMsg { playerInfo = new PlayerInfo { fightData = "same" } });
        _lobby.Press(Key.J);
        ClientKCPNetCtrl.I!.playerInfo.fightData = data;
        Join("V1.3");
        Assert.Equal((isLetIn, isLetIn ? null : ServerRoomLogic.OtherVersion), (Stage.roomStageUI.IsActive, _lobby.Message));
    }

    [Fact]
    public void What_is_typed_in_the_chat_presses_no_button_and_arrives_as_it_was_written()
    {
        OpenRoom();
        ClientKCPNetService guest = _lobby.Friend("<size=900>");
        List<string> heard = [];
        guest.Messages.RegisterEvent(ProtocolIDEnum.MsgPlayerChat, msg => heard.Add(((MsgPlayerChat)msg).message));
        TextField field = ChatBoxUI.I!.Find<TextField>()!;
        field.HasFocus = true;
        FocusBtnBase? focused = Focused;
        _lobby.Wait(0.1);
        _lobby.Devices.Text.Enter("wasd<b>");
        _lobby.Press(Key.W, Key.S, Key.A, Key.D, Key.J, Key.K, Key.O);
        Assert.Equal((SceneNames.Online, focused, "wasd<b>"), (_lobby.Scene, Focused, field.Content));
        Assert.True(Reads("输入完成"));                                         // the way back to the buttons is named
        _lobby.Devices.Text.Press(Key.Enter);
        _lobby.Wait(0.5);

        Assert.Equal(["wasd<b>"], heard);
        Assert.Equal("", field.Content);
        guest.SendMsg(new MsgPlayerChat { message = "a\n系统消息: b", sender = new() { name = "<size=900>" } });
        _lobby.Wait(0.5);
        List<string> lines = ChatBoxUI.I.FindAll<Text>().ConvertAll(static text => text.Content);
        Assert.Contains("<size=900>: a 系统消息: b", lines);
        _lobby.Press(Key.Escape);
        _lobby.Wait(0.1);
        Assert.Equal((false, false), (field.HasFocus, Reads("输入完成")));
        Assert.False(DialogManager.I!.IsShowingDialog());
    }

    [Fact]
    public void Rooms_of_a_server_come_with_the_login_and_ask_for_their_password()
    {
        GameHost.I.MainThread.Install();                                       // answers arrive between frames, as for players
        using var service = new GameService();
        GameHost.I.Provide(new OLGameService(service.Address));
        ServerKCPService host = _lobby.OtherHost();
        JoinRoomMsg? asked = null;
        host.Messages.RegisterEvent(ProtocolIDEnum.JoinRoom, param => asked = (JoinRoomMsg)param.msg);
        Stage.serverStageUI.LoadList();
        Assert.Single(SelectionFixture.FindAll<ServerItemUI>());              // the local network needs no account
        DialogManager.I!.CloseTopDialog();
        OLGameService.I.login(new LoginDto("Ann", "p-1")).Report("");
        _lobby.WaitUntil(() => SelectionFixture.FindAll<ServerItemUI>().Count == 2);
        int requests = service.Asked.Count;
        Stage.serverStageUI.LoadList();
        _lobby.Wait(0.2);
        Assert.Equal(requests, service.Asked.Count);

        SelectionFixture.FindAll<ServerItemUI>()[0].CallSelect();
        _lobby.WaitUntil(() => SelectionFixture.FindAll<OLHallHostItem>().Count == 1);
        SelectionFixture.FindAll<OLHallHostItem>()[0].CallFocus();
        Stage.hallStageUI.RefreshRooms();                                      // as after a wrong password
        _lobby.WaitUntil(() => Focused is OLHallHostItem);
        SelectionFixture.FindAll<OLHallHostItem>()[0].CallSelect();
        _lobby.Wait(0.5);
        SelectionFixture.Find<PromptDialog>().Find<TextField>()!.Content = "2580";
        _lobby.Press(Key.Enter);
        _lobby.WaitUntil(() => asked != null && Stage.roomStageUI.IsActive);
        Assert.Equal((5, "2580"), (asked?.roomId, asked?.roomPass));
        Assert.True(Stage.roomStageUI.IsActive);
    }

    private static FocusBtnBase? Focused => SelectionFixture.FindAll<FocusBtnBase>().Find(static btn => btn.HasFocus);

    /// <summary>Whether a text is seen in the room, or in a part of it.</summary>
    private static bool Reads(string text, UiNode? where = null) =>
        (where ?? Stage.roomStageUI).FindAll<Text>().Exists(line => line.Content == text && line.IsActive);

    private static FocusBtnImg Button(string label) => SelectionFixture.FindAll<FocusBtnImg>().First(btn => btn.GetData()?.label == label);

    /// <summary>Into the local network's hall, and from there into a room of one's own.</summary>
    private void OpenRoom()
    {
        _lobby.Press(Key.J, Key.O);
        _lobby.Wait(1);
    }

    private void Join(string version)
    {
        OLHallCtrl.I!.JoinRoom(new DiscoveryResponse { gameVersion = version, EndPoint = new IPEndPoint(IPAddress.Loopback, 1) });
        _lobby.Wait(1);
    }

    private void CloseMessage()
    {
        _lobby.Press(Key.J);
        _lobby.Wait(0.5);
    }
}
