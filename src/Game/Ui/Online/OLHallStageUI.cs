using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Input.Menus;
using Yearlight.Online;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account;
using Yearlight.Player.Account.Requests;
using Yearlight.Ui.TopBar;

namespace Yearlight.Ui.Online;

/// <summary>The rooms of the chosen network: to join one, or to open one.</summary>
public sealed class OLHallStageUI : OLSubStageUI, IHallScreen
{
    private const float RefreshGap = 10, Left = 60, Width = 252, ButtonWidth = 236;
    private const int NoRefresh = 0, CountingDown = 1, InFlight = 2;

    private readonly OLHallHostList hostList;
    private readonly Text tipsText, nameText, _waiting;
    private readonly RoomEnergyBar energyBar;
    private readonly FocusBtnImg createRoomBtn;
    private OLHallCtrl? olHallCtrl;
    private int _refreshRoomFlag;
    private bool _hasFailed;
    private float _refreshRoomGap;

    public OLHallStageUI()
    {
        Add(new Backdrop("ground"));
        Add(new Image("panel").At(36, 92, 300, 560));
        nameText = Add(new Text("", "heading", "white") { MaxWidth = Width }.At(Left + 8, 128));
        tipsText = Add(new Text("", "fine", "mist") { UpAlign = 1 }.At(Left + 8, 148, Width - 10, 60));
        createRoomBtn = AddBtn(this, new FocusBtnImg("创建房间"), CreateRoom).At(Left, 584, ButtonWidth, 52);
        AddBtn(this, new FocusBtnImg("刷新", height: "s"), RefreshRooms).At(Left, 534, ButtonWidth, 40);
        HostSearcher search = Add(new OLVisible(OLMode.WAN)).Add(new HostSearcher(Buttons)).At(Left, 212);
        energyBar = Add(new OLVisible(OLMode.WAN)).Add(Buttons.Add(new RoomEnergyBar())).At(Left, 466);
        Add(new OLVisible(OLMode.LAN)).Add(new Text("正在寻找附近的灯火…", "note", "foam").At(Left + 8, 260));
        hostList = Add(new OLHallHostList(Buttons, search));
        _waiting = Add(new Text("", "label", "lamp").At(372, 616));
        Add(new GameTopUI(GameTopState.OL_HALL, "联机大厅") { backToMainMenu = false, backHandler = GoBack });
        Add(new KeyBar((MenuKey.Move, "选择"), (MenuKey.Confirm, "加入"), (MenuKey.Setting, "创建"), (MenuKey.Cancel, "返回")));
    }

    public override void Init()
    {
        if (ClientKCPNetCtrl.I is not { } client) return;
        client.gameState = NetGameState.NOT_IN_ROOM;
        olHallCtrl ??= new OLHallCtrl(this);
        if (!olHallCtrl.isInited) olHallCtrl.Init();
        createRoomBtn.Interactable = true;
        Buttons.Focus(createRoomBtn);
        energyBar.Init();
        Tell("");
        hostList.Refresh();
        _refreshRoomFlag = OLManager.OLMode == OLMode.WAN ? CountingDown : NoRefresh;
        if (OLManager.OLMode == OLMode.LAN) olHallCtrl.FindHost(hostList.putItem);
        else refreshRoom();
    }

    public override void UnInit()
    {
        olHallCtrl?.Destroy();
        olHallCtrl = null;
        _refreshRoomFlag = NoRefresh;
    }

    public override void GoBack()
    {
        ClientKCPNetCtrl.I?.StopFindHost();
        OLStageUI.I?.SetActiveUI(OLStageUI.I.serverStageUI);
    }

    /// <summary>Says which network the rooms belong to.</summary>
    public void SetServerInfo(ServerInfoDto? serverInfoDto)
    {
        if (serverInfoDto == null) return;
        tipsText.Content = string.IsNullOrEmpty(serverInfoDto.serverInfo) ? "联机功能测试中" : serverInfoDto.serverInfo;
        nameText.Content = serverInfoDto.serverName ?? "";
    }

    public void CreateRoom()
    {
        if (olHallCtrl == null || !createRoomBtn.Interactable) return;
        createRoomBtn.Interactable = false;
        olHallCtrl.CreateHostRoom((success, message) =>
        {
            createRoomBtn.Interactable = true;
            if (!success && !string.IsNullOrEmpty(message)) Log.Warning("create room failed: " + message);       // what failed has said why
        });
    }

    public void RefreshRooms()
    {
        hostList.Refresh();
        if (OLManager.OLMode == OLMode.LAN) ClientKCPNetCtrl.I?.FindHostNow();
        else refreshRoom();
    }

    public void AskRoomName(OLRoomNameParamVO offered) => OLRoomNameDialog.Ask(offered);

    public void EnterRoom() => OLStageUI.I?.SetActiveUI(OLStageUI.I.roomStageUI);

    public void Tell(string what) => _waiting.Content = what;

    protected override void ReadMoreKeys(MenuInput keys)
    {
        if (keys.Setting()) CreateRoom();
        else base.ReadMoreKeys(keys);
    }

    /// <summary>A server is asked again some time after each answer.</summary>
    protected override void DisplayFrame()
    {
        if (_refreshRoomFlag != CountingDown) return;
        _refreshRoomGap -= GameHost.I.Clock.DisplayDelta;
        if (_refreshRoomGap <= 0) refreshRoom();
    }

    private void refreshRoom()
    {
        if (_refreshRoomFlag != InFlight) LoadRooms().Report("Loading the list of rooms");
    }

    /// <summary>A request that failed is made again like any other, but told once. Who isn't logged in is asked once, too.</summary>
    private async Task LoadRooms()
    {
        _refreshRoomFlag = InFlight;
        _refreshRoomGap = RefreshGap;
        RequestAnswer<List<WANRoomDto>>? answer = await OLGameService.I.ServerRooms<WANRoomDto>(OLManager.ServerInfo?.serverCode ?? "");
        if (!Exists || _refreshRoomFlag != InFlight) return;
        _refreshRoomFlag = answer == null ? NoRefresh : CountingDown;
        if (answer is { success: false, message: { } told } && !_hasFailed) DialogManager.I?.Alert(told);
        _hasFailed = answer is { success: false };
        if (answer?.result is { Count: > 0 } rooms) hostList.setItems(rooms);
    }
}
