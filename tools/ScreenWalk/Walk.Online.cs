using System.Net;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Online;
using Yearlight.Online.Discovery;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Platform.Input;
using Yearlight.Player;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Profile;
using Yearlight.Ui.Online;

namespace Yearlight.ScreenWalk;

internal sealed partial class Walk
{
    private static OLStageUI Lobby => OLStageUI.I!;

    private async Task Online()
    {
        await GoOnline();
        await visitor.Look("online");
        await Servers();
        await GoOnline();
        await visitor.Press(Key.J);
        await visitor.Wait(1);
        await visitor.Look("online-hall");
        ShowHosts(Lobby.hallStageUI.Find<OLHallHostList>()!);
        await visitor.Press(Key.D);
        await visitor.Look("online-hall-rooms");
        await visitor.Press(Key.O);
        await visitor.Wait(3);
        await visitor.Look("room");
        await ReceiveGuest();
        await BeGuest();
    }

    /// <summary>What a game service with room servers adds.</summary>
    private async Task Servers()
    {
        ServerInfoDto[] servers = [.. new[] { "海峡一区", "海峡二区", "渡鸦崖" }.Select(static (name, i) => new ServerInfoDto { serverName = name, serverInfo = "延迟低，适合附近的渡客", sort = i })];
        Lobby.serverStageUI.initServerList([.. servers]);
        await visitor.Look("online-servers");
        Lobby.serverStageUI.onServerSelect(isLocal: false, servers[0]);
        await visitor.Wait(1);
        await CloseAll();
        Lobby.hallStageUI.Find<OLHallHostList>()!.setItems([.. Enumerable.Range(1, 5).Select(static i => new WANRoomDto
        {
            roomId = i, roomName = $"灯下见 {i}", roomPass = i == 2 ? "*" : "", gameMode = StatusGameMode.TEAM, playerCount = i == 3 ? 2 : 1,
            playerList = [new PlayerInfo { name = "阿汐", level = 20 + i, faceFighterId = "nerin", gameVersionLabel = GlobalModel.VersionLabel, deviceType = 2, inputType = 1, rtt = 12 * i }],
        })]);
        await visitor.Look("online-hall-server");
    }

    private static void ShowHosts(OLHallHostList list)
    {
        (string Name, string Face, int Delay, int Players)[] hosts = [("阿汐", "nerin", 12, 1), ("灯塔看守", "morv", 38, 1), ("一个名字很长很长的渡客", "ysra", 74, 2), ("小满", "tikka", 140, 1)];
        for (int i = 0; i < hosts.Length; i++)
            list.putItem(new DiscoveryResponse
            {
                serverId = i + 1, gameVersion = GlobalModel.Version, gameVersionLabel = GlobalModel.VersionLabel,
                playerInfo = new PlayerInfo { name = hosts[i].Name, level = 12, faceFighterId = hosts[i].Face, rtt = hosts[i].Delay },
                roomInfo = new RoomInfo { roomName = OLHallCtrl.genRoomName(), gameMode = (StatusGameMode)(i % 2 + 1), playerNum = hosts[i].Players, maxPlayerNum = 2 },
            });
    }

    private async Task ReceiveGuest()
    {
        using Friend guest = new();
        guest.Call();
        await visitor.Until(() => guest.IsConnected, "the guest's connection");
        guest.Join();
        await visitor.Until(static () => OLRoomModel.I.roomStatus.playerNum == 2, "the guest");
        guest.GetReady();
        await visitor.Until(static () => OLRoomModel.I.IsAllPlayerReady(), "the guest's word");
        await visitor.Wait(1);
        await visitor.Look("room-host");
        OLManager.OLMode = OLMode.WAN;
        Lobby.roomStageUI.UpdateStatusUI();
        await visitor.Look("room-server");
        OLManager.OLMode = OLMode.LAN;
        Lobby.roomStageUI.UpdateStatusUI();
        PlayerModel player = PlayerCtrl.I.playerModel;
        player.exp = 0;                         // some fighters are still locked
        await visitor.Click("选择人物");
        await visitor.Arrive(SceneNames.Selection);
        await visitor.Press(Key.S, Key.D, Key.D);
        await visitor.Look("room-select");
        await visitor.Press(Key.J, Key.J);
        await visitor.Wait(0.6);
        await visitor.Look("unlock");
        await CloseAll();
        player.exp = Experience;
        await visitor.Press(Key.K);
        await visitor.Press(Key.Escape);
        await visitor.Arrive(SceneNames.Online);
    }

    /// <summary>In another player's room.</summary>
    private async Task BeGuest()
    {
        await ToMenu();
        await visitor.Wait(2);                  // until the own room has closed
        using Friend host = new();
        host.Host();
        host.Call();
        await visitor.Until(() => host.IsConnected, "the host");
        host.OpenRoom();
        await GoOnline();
        await visitor.Press(Key.J);
        await visitor.Wait(1);
        OLHallCtrl.I!.JoinRoom(new DiscoveryResponse
        {
            gameVersion = GlobalModel.Version, roomInfo = new RoomInfo { roomName = "今晚点灯" }, EndPoint = new IPEndPoint(IPAddress.Loopback, 1),
        });
        await visitor.Until(static () => OLRoomModel.I.roomStatus.playerNum == 2, "the room");
        host.Say("来得正好。");
        await visitor.Wait(1);
        await visitor.Look("room-guest");
        await visitor.Click("准备");
        await visitor.Wait(1);
        await visitor.Look("room-guest-ready");
        await ToMenu();
    }

    private async Task GoOnline()
    {
        GlobalCtrl.I.LoadScene(SceneNames.Online);
        await visitor.Arrive(SceneNames.Online);
        await CloseAll();
    }
}
